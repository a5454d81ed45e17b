import type { WordLang } from '@/core/model/games/words/letters';

/** Boards speak the language of their round, whatever the dashboard speaks; so their texts aren't translated. */
export const byLang = (
  lang: WordLang,
  hebrew: string,
  english: string,
  ...values: readonly (string | number | undefined)[]
): string =>
  (lang === 'he' ? hebrew : english).replace(/\{(\d)\}/g, (_place, index) =>
    String(values[Number(index)] ?? ''),
  );

/** The time left: plain seconds below a minute. */
export function shortClock(ms: number): string {
  const seconds = Math.max(0, Math.ceil(ms / 1000));
  return seconds < 60
    ? String(seconds)
    : `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
