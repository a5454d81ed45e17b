import { createRoot, type Root } from 'react-dom/client';
import { dashboardHello } from '@/core/dashboardHello';
import { watchAway } from '@/core/desktop';
import { keepEmojisWhole } from '@/core/forms/keepEmojisWhole';
import '@/core/kit/base.css';
import { LiveClient } from '@/core/liveClient';
import { attachPageAudio } from '@/core/pageAudio';
import { AppShell } from './AppShell';
import { loadPage } from './pages/pageCode';
import { installIndicators } from './pagewide/indicators';
import { trackPointerGlow } from './pagewide/pointerGlow';
import { installTooltips } from './pagewide/tooltips';
import { readRoute } from './useRoute';

declare global {
  interface Window {
    /** Kept here, so that a second start draws into the same place. */
    __tavroRoot?: Root;
  }
}

export function startDashboard(): void {
  watchAway();
  installTooltips();
  trackPointerGlow();
  installIndicators();
  keepEmojisWhole();

  const client = new LiveClient(dashboardHello());
  attachPageAudio(client);
  // The page's code comes while its data is on the way. A failure is told where the page is drawn.
  loadPage(readRoute()).catch(() => {});

  const place = document.getElementById('root');
  if (!place) return;
  window.__tavroRoot ??= createRoot(place);
  window.__tavroRoot.render(<AppShell client={client} />);
}
