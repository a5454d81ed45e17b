import { loadOverlayLanguage } from '@/core/translator';

// The program comes after the dictionary: some of its tables hold translated texts from the start.
await loadOverlayLanguage();
const { startOverlay } = await import('./page/startOverlay');
startOverlay();
