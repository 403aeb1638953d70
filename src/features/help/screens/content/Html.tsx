import { useEffect, useState, type ComponentType } from 'react';

import { ListState } from '@/kit';

export interface HtmlProps {
  html: string;
  onPressLink: (url: string) => void;
}

interface Renderer {
  HtmlDocument: ComponentType<HtmlProps>;
}

let loaded: Renderer | undefined;

/** Draws HTML from outside. The renderer is heavy, so it comes only when there is something to draw. */
export function Html(props: HtmlProps) {
  const [renderer, setRenderer] = useState<Renderer | 'loading' | 'failed'>(loaded ?? 'loading');

  useEffect(() => {
    if (renderer !== 'loading') return;
    import('./HtmlDocument').then(
      module => setRenderer((loaded = module)),
      () => setRenderer('failed'),
    );
  }, [renderer]);

  if (typeof renderer === 'object') return <renderer.HtmlDocument {...props} />;
  return (
    <ListState
      compact
      status={renderer}
      placeholders={{ count: 3, height: 14 }}
      onRetry={() => setRenderer('loading')}
    />
  );
}
