import { setTimeout as wait } from 'node:timers/promises';
import type { BrowserWindow } from 'electron';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { callCard } from './card';

/** Longer than the card ever takes: a start must not hang on its decoration. */
const longestFillMs = 8000;

export interface LoadingCard {
  progress: (percent: number, label?: string) => void;
  /** Once the bar is full and the card fades. */
  filled: () => Promise<void>;
}

/** Shows how the start goes. The host begins meanwhile, so what it reports waits until the page is there. */
export function showLoadingCard(window: BrowserWindow, page: string): LoadingCard {
  const { code: lang, dir } = currentLanguage();
  const status = translate('מפעיל את TAVRO');
  const steps = [translate('מפעיל שרת מקומי'), translate('טוען את הנתונים שלך'), translate('מכין את הממשק')];
  const shown = window.loadFile(page).then(() => callCard(window, 'setTexts', { lang, dir, status, steps }));
  const progress = (percent: number, label?: string) =>
    shown.then(() => callCard(window, 'setProgress', percent, label)).catch(() => {});

  return {
    progress: (percent, label) => void progress(percent, label),
    async filled() {
      await Promise.race([progress(100), wait(longestFillMs, undefined, { ref: false })]);
    },
  };
}
