import { type CSSProperties, useState } from 'react';
import { displayLetters, letters, normalizeWord, type WordLang } from '@/core/model/games/words/letters';
import type { WordleRowRecord } from '@/core/model/games/words/wordStates';
import { useStillAt } from '@/core/time/motion';
import { NameLine } from '@/overlay/text/NameLine';

interface WordleRowProps {
  row: WordleRowRecord;
  length: number;
  lang: WordLang;
  /** It solved the round. */
  win: boolean;
  /** Whether its guesser stands beside it. */
  named: boolean;
}

const tileMs = 560;
const nextTileMs = 95;

/** A guess. Its tiles turn one after another; one that is drawn late joins in, or stands still. */
export function WordleRow({ row, length, lang, win, named }: WordleRowProps) {
  const isStill = useStillAt() !== null;
  // Reckoned when it comes, or each later drawing would begin the turn anew.
  const [age] = useState(() => Date.now() - row.at);
  const isFresh = !isStill && age < tileMs + nextTileMs * length;
  const word = normalizeWord(row.word, lang);
  const shown = word ? displayLetters(word, lang) : letters(row.word);
  return (
    <div className="wl-row" data-win={win || undefined}>
      {Array.from({ length }, (_, place) => (
        <span
          key={place}
          className="wl-tile"
          data-mark={row.marks[place]}
          data-own-color=""
          data-turns={isFresh || undefined}
          style={isFresh ? ({ '--wl-wait': `${nextTileMs * place - age}ms` } as CSSProperties) : undefined}
        >
          {shown[place]}
        </span>
      ))}
      {named && <NameLine className="wl-by" name={row.by.name} />}
    </div>
  );
}
