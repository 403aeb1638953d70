package velmora

import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.OkHttpClient
import okhttp3.Protocol
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * Creates the client that sends the app's requests. React Native's own client sends a write again if the connection
 * breaks before the answer, and the customer would pay twice. This one sends it once, and the app learns that the
 * answer was lost.
 */
private fun createClient(): OkHttpClient {
  // The client closes idle connections after 30 seconds, since the phone may have moved to another network.
  val connections = ConnectionPool(5, 30, TimeUnit.SECONDS)
  // Without a context, the builder adds no cache, which would keep private answers on the disk after the sign-out.
  return OkHttpClientProvider.createClientBuilder()
    .connectionPool(connections)
    // With HTTP/2 all requests would share one connection, and only a ping would notice when it is lost. On a slow
    // network the ping would wait behind a photo, and the upload would break off.
    .protocols(listOf(Protocol.HTTP_1_1))
    // The requests for pictures have no other time limit, and five that hang would hold up the rest.
    .readTimeout(5, TimeUnit.MINUTES)
    .addInterceptor { chain ->
      val request = chain.request()
      val body = request.body
      if (body == null) {
        chain.proceed(request)
      } else {
        // The server may have closed an idle connection meanwhile. A write on it would fail, so use a new one. This
        // doesn't touch connections on which a request is running.
        connections.evictAll()
        chain.proceed(request.newBuilder().method(request.method, SentOnce(body)).build())
      }
    }
    .build()
}

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}

/** Call this before React Native loads, since its modules create their clients only once. */
fun setNetworkClient() = OkHttpClientProvider.setOkHttpClientFactory { createClient() }
