import { useEffect, useEffectEvent, useState } from 'react';

export interface WebPageProps {
  /** Must have passed `isWebAddress`. */
  url: string;
  title: string;
  /** An iPhone would keep the page's session past the sign-out. On Android the app's own requests share it, and end it. */
  isForgotten?: boolean;
  /** Asked about each address to which the page leads on. A browser's frame can't ask. */
  mayLeadTo?: (url: string) => boolean;
  /** Gets an address that was refused. The page stays where it is. */
  onLeave?: (url: string) => void;
  /** A browser's frame can't know where it has ended, and tells the address that it was given. */
  onLoad: (loadedUrl: string) => void;
  onError: (failure: unknown) => void;
}

/** A web page that can reach nothing of the app. */
export function WebPage({ url, title, onLoad, onError }: WebPageProps) {
  const [answeredUrl, setAnsweredUrl] = useState<string>();
  const fail = useEffectEvent(onError);

  // A frame never says that it failed, so a plain request finds out whether anybody answers.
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
        // Without "allow-same-origin" even a page of the app's own host is a stranger to its storage.
        sandbox="allow-scripts allow-forms allow-popups"
        referrerPolicy="no-referrer"
        onLoad={() => onLoad(url)}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
    )
  );
}
