import '@/core/browser/olderBrowsers';
import { untilLoaded } from '@/core/browser/untilLoaded';
import { loadOverlayLanguage } from '@/core/language/translator';

// The program comes after the dictionary: some of its tables hold translated texts from the start.
await loadOverlayLanguage();
const { startOverlay } = await untilLoaded(() => import('./page/startOverlay'));
startOverlay();
