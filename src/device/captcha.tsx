import { useEffect, useRef } from 'react';

import { orElse } from './outcomes';
import { showOverlay } from './overlay';
import { Panel } from './Panel';
import { recordCall } from './preview';

export interface CaptchaRequest {
  siteKey: string;
  /** The address for which the site key was issued. */
  baseUrl?: string;
  language: string;
}

export interface Captcha {
  /** Answers "cancel", "expired", "error", or else the token. Never fails. */
  show: (request: CaptchaRequest) => Promise<string>;
}

const frameStyle = { width: '100%', height: 290, maxHeight: '60vh', border: 0 };

function CaptchaPanel({ language, close }: { language: string; close: (answer: string) => void }) {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    function onMessage({ origin, source, data }: MessageEvent<unknown>) {
      const isOurs = origin === location.origin && source === frame.current?.contentWindow;
      if (isOurs && data && typeof data === 'string') close(data);
    }
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, [close]);

  return (
    <Panel title="Security check" buttons={[]} onPress={close} onDismiss={() => close('cancel')}>
      <iframe
        ref={frame}
        title="Captcha"
        src={`/captcha?language=${encodeURIComponent(language)}`}
        style={frameStyle}
      />
    </Panel>
  );
}

export const captcha: Captcha = {
  show: request =>
    orElse('error', () =>
      recordCall('captcha.show', [request], () =>
        showOverlay<string>(close => <CaptchaPanel language={request.language} close={close} />),
      ),
    ),
};
