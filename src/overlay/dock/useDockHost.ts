import { useEffect, useState } from 'react';

declare global {
  interface Window {
    /** What OBS offers the pages that it shows as sources. */
    obsstudio?: { getControlLevel?: (answer: (level: number) => void) => void };
  }
}

/** A panel that the streamer reads, or a source that the audience sees. */
export type DockHost = 'dock' | 'source';

const longestWaitMs = 1500;

/** The address may say what the page is; else OBS is asked, which answers its sources alone. */
export function useDockHost(): DockHost {
  const [stated] = useState(statedHost);
  const [host, setHost] = useState<DockHost>(stated ?? 'dock');
  useEffect(() => {
    if (stated) return;
    let waiting = true;
    const giveUp = () => {
      waiting = false;
    };
    const timer = setTimeout(giveUp, longestWaitMs);
    window.obsstudio?.getControlLevel?.(() => {
      if (waiting) setHost('source');
    });
    return () => {
      clearTimeout(timer);
      giveUp();
    };
  }, [stated]);
  return host;
}

function statedHost(): DockHost | null {
  const query = new URLSearchParams(location.search);
  if (query.get('transparent') === '1') return 'source';
  return query.get('dock') === '1' ? 'dock' : null;
}
