import { useEffect, useEffectEvent, useState } from 'react';

export interface WebPageProps {
  /** Must have passed `isWebAddress`. */
  url: string;
  title: string;
  /**
   * True if the page must not keep its session after the sign-out, as it would on an iPhone. On Android the page shares
   * the session of the app's own requests, which end it.
   */
  forgetsSession?: boolean;
  /** Whether the page may lead to an address. A browser's frame can't ask this. */
  mayLeadTo?: (url: string) => boolean;
  /** Called with an address that `mayLeadTo` has refused. The page stays where it is. */
  onLeave?: (url: string) => void;
  /** Called with the address of the loaded page. A browser's frame doesn't know that address, so it passes `url`. */
  onLoad: (loadedUrl: string) => void;
  onError: (failure: unknown) => void;
}

/** Shows a web page that has no access to the app. */
export function WebPage({ url, title, onLoad, onError }: WebPageProps) {
  const [answeredUrl, setAnsweredUrl] = useState<string>();
  const fail = useEffectEvent(onError);

  // A frame doesn't report a failure, so first send a plain request to learn whether the server answers.
  useEffect(() => {
    const request = new AbortController();
    fetch(url, { mode: 'no-cors', credentials: 'omit', signal: request.signal }).then(
      () => setAnsweredUrl(url),
      failure => request.signal.aborted || fail(failure),
    );
    return () => request.abort();
  }, [url]);

  return (
    answeredUrl === url && (
      <iframe
        src={url}
        title={title}
        // Without "allow-same-origin", not even a page from the app's own host can read the app's storage.
        sandbox="allow-scripts allow-forms allow-popups"
        referrerPolicy="no-referrer"
        onLoad={() => onLoad(url)}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
    )
  );
}
