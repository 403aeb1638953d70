import { useEffect, useRef, useState } from 'react';

import { showOverlay } from '../overlay';
import { Panel } from './Panel';

interface Rehearsal {
  title: string;
  /** The frame's name for screen readers. */
  label: string;
  /** The path of the page on the local platform. */
  path: string;
}

const pages = {
  captcha: { title: 'Security check', label: 'Captcha', path: '/captcha' },
  cardForm: { title: 'Card or PayPal', label: 'Card form', path: '/card-form' },
  gateway: { title: 'Payment gateway', label: 'Payment gateway', path: '/gateway' },
} satisfies Record<string, Rehearsal>;

/** The frame's height until the page has loaded and can be measured, in pixels. */
const FIRST_HEIGHT = 290;

function RehearsalPanel({ title, label, path, close }: Rehearsal & { close: (answer: unknown) => void }) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [height, setHeight] = useState(FIRST_HEIGHT);

  useEffect(() => {
    function onMessage({ origin, source, data }: MessageEvent<unknown>) {
      if (origin === location.origin && source === frame.current?.contentWindow && data) close(data);
    }
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, [close]);

  // Leave it to the page's own Cancel button: if the tester has just pressed another button, that answer counts.
  function pressCancel() {
    const cancel = frame.current?.contentDocument?.getElementById('cancel');
    if (cancel) cancel.click();
    else close(undefined);
  }

  return (
    <Panel title={title} buttons={[]} onPress={close} onDismiss={pressCancel}>
      <iframe
        ref={frame}
        title={label}
        src={path}
        onLoad={() => setHeight(frame.current?.contentDocument?.body.offsetHeight || FIRST_HEIGHT)}
        style={{ width: '100%', height, maxHeight: 'calc(100vh - 150px)', border: 0, borderRadius: 10 }}
      />
    </Panel>
  );
}

/**
 * Shows a page of the local platform in place of a vendor's screen. Returns what that page posts, or undefined if the
 * tester closes it before it has loaded.
 */
export async function rehearse(name: keyof typeof pages, query?: Record<string, string>) {
  // Read the variable right here, so that the bundler leaves the rest of this file out of the "prod" build.
  if (process.env.EXPO_PUBLIC_ENVIRONMENT === 'prod') throw new Error('"prod" rehearses nothing');
  const page = pages[name];
  const path = query ? `${page.path}?${new URLSearchParams(query)}` : page.path;
  return showOverlay<unknown>(close => <RehearsalPanel {...page} path={path} close={close} />);
}
