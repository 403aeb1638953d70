package velmora

import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * Creates the client that sends the app's requests. React Native's own client sends a write again if the connection
 * breaks before the answer, and the customer would pay twice. This one sends it once, and the app learns that the
 * answer was lost.
 */
private fun createClient(): OkHttpClient {
  val connections = ConnectionPool()
  // Without a context, the builder adds no cache, which would keep private answers on the disk after the sign-out.
  return OkHttpClientProvider.createClientBuilder()
    .connectionPool(connections)
    // Notices within half a minute that an HTTP/2 connection is lost. Otherwise requests could fail for many minutes.
    .pingInterval(15, TimeUnit.SECONDS)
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
