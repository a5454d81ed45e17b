import '@/core/olderBrowsers';
import { loadOverlayLanguage } from '@/core/translator';
import { untilLoaded } from '@/core/untilLoaded';

// The program comes after the dictionary: some of its tables hold translated texts from the start.
await loadOverlayLanguage();
const { startOverlay } = await untilLoaded(() => import('./page/startOverlay'));
startOverlay();
