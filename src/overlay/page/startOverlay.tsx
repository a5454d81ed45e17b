/*
 * Starts an overlay page: the address makes one live client, which sound, the off-air watch and
 * the animation rest are tied to before the first render. The same client then feeds either the
 * dock or the scene, as the address says.
 */
import { lazy, Suspense } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { Failsafe } from '@/core/browser/Failsafe';
import { untilLoaded } from '@/core/browser/untilLoaded';
import { LiveClient } from '@/core/live/liveClient';
import { watchOffAir } from '@/core/sound/offAir';
import { attachPageAudio } from '@/core/sound/pageAudio';
import { overlayHello, readAddress } from './address';
import { installAnimationRest } from './installAnimationRest';
import { OverlayScene } from './OverlayScene';

declare global {
  interface Window {
    /** The page's one root, also after this code has been loaded anew while someone works on it. */
    __tavroRoot?: Root;
  }
}

/**
 * The import runs when the dock is first rendered, so a scene doesn't fetch the dock's code.
 */
const DockPage = lazy(() => untilLoaded(() => import('@/overlay/dock/DockPage')));

export function startOverlay(): void {
  const address = readAddress(location);
  const client = new LiveClient(overlayHello(address));
  attachPageAudio(client);
  // With another scene, another source is heard.
  watchOffAir(() => client.greetAgain());
  installAnimationRest(client);
  // The element `root` has to be in the page by now.
  window.__tavroRoot ??= createRoot(document.getElementById('root')!);
  window.__tavroRoot.render(
    <Failsafe retryOn={client}>
      {address.dock ? (
        <Suspense fallback={null}>
          <DockPage client={client} />
        </Suspense>
      ) : (
        <OverlayScene client={client} address={address} />
      )}
    </Failsafe>,
  );
}
