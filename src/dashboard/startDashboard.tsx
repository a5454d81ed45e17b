import { createRoot, type Root } from 'react-dom/client';
import { watchAway } from '@/core/desktop/desktop';
import { keepEmojisWhole } from '@/core/forms/keepEmojisWhole';
import { dashboardHello } from '@/core/live/dashboardHello';
import '@/core/kit/base.css';
import { LiveClient } from '@/core/live/liveClient';
import { carryProfileEdits } from '@/core/saving/profileSaver';
import { attachPageAudio } from '@/core/sound/pageAudio';
import { AppShell } from './AppShell';
import { loadPage } from './pages/pageCode';
import { pressEnterOnce } from './pagewide/heldEnter';
import { installIndicators } from './pagewide/indicators';
import { keepKeyboardPlace } from './pagewide/keptKeyboard';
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
  pressEnterOnce();
  keepKeyboardPlace();

  const client = new LiveClient(dashboardHello());
  attachPageAudio(client);
  carryProfileEdits(client);
  // The page's code comes while its data is on the way. A failure is told where the page is drawn.
  loadPage(readRoute()).catch(() => {});

  const place = document.getElementById('root');
  if (!place) return;
  window.__tavroRoot ??= createRoot(place);
  window.__tavroRoot.render(<AppShell client={client} />);
}
