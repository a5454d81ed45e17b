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
