import '@/core/browser/olderBrowsers';
import { untilLoaded } from '@/core/browser/untilLoaded';
import { loadDashboardLanguage } from '@/core/language/translator';

// The program comes after the dictionary: some of its tables hold translated texts from the start.
await loadDashboardLanguage();
const { startDashboard } = await untilLoaded(() => import('./startDashboard'));
startDashboard();
