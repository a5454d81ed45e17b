import { letters, type WordLang } from '@/core/model/games/words/letters';
import type { HangmanState } from '@/core/model/games/words/wordStates';
import { byLang } from '@/overlay/words/byLang';

/** Wrong letters and wrong solutions, so that everybody sees where the lives went. */
export function HangmanMisses({ misses, lang }: Pick<HangmanState, 'misses'> & { lang: WordLang }) {
  const shown = misses.filter(({ text }) => text);
  return (
    <ul className="hgm-misses" aria-label={byLang(lang, 'טעויות', 'Missed')}>
      {shown.map(({ text }) => (
        <li key={text} data-word={letters(text).length > 1 || undefined} data-own-color="">
          {text}
        </li>
      ))}
    </ul>
  );
}
