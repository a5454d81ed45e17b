import { useMemo } from 'react';
import type { WordLang } from '@/core/model/games/words/letters';
import type { WordGameState } from '@/core/model/games/words/wordStates';
import { currentLanguage } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';
import type { WidgetViewProps } from '@/overlay/widgetContract';

/** A sample round as it stands so long after its beginning, which was at `base`. */
export type WordDemo<State> = (lang: WordLang, elapsed: number, base: number) => State;

const demoMs = 11_000;
const stepMs = 200;
/** What editors show: far enough for something to be on the board, and its effects long over. */
const stillMs = 4200;
const longAgoMs = 60_000;

/**
 * The round to draw: a sample that was asked for, the live one, or in editors a still sample; null for nothing.
 * `demo` must stay the same function from drawing to drawing.
 */
export function useWordRound<State extends WordGameState>(
  live: State | undefined,
  { preview, demoAt, stopAt = 0 }: Pick<WidgetViewProps, 'preview' | 'demoAt' | 'stopAt'>,
  demo: WordDemo<State>,
): State | null {
  const asked = demoAt !== undefined && demoAt > stopAt ? demoAt : null;
  const plays = asked !== null && Date.now() - asked < demoMs;
  const now = useNow(plays, stepMs);
  const lang = live?.lang ?? (currentLanguage().code === 'he' ? 'he' : 'en');
  const still = useMemo(
    () => (preview ? demo(lang, stillMs, Date.now() - longAgoMs - stillMs) : null),
    [preview, demo, lang],
  );
  if (plays) return demo(lang, Math.max(0, now - asked), asked);
  return live && live.phase !== 'idle' ? live : (still ?? live ?? null);
}
