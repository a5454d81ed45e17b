import type { ReactNode } from 'react';
import { streamersWords } from './textParts';
import './StreamersWords.css';

/** In `useFittedText` a word goes to the next line as a whole before it parts where its words meet. */
export const StreamersWords = ({ text }: { text: string }) => wordsWithSeams(streamersWords(text));

/** For a text that has these places already. */
export const wordsWithSeams = (words: string): ReactNode[] =>
  words
    // Splitting by a pattern with one group puts the found words at the odd positions.
    .split(/(\S*\u200b\S*)/)
    .map((piece, at) =>
      at % 2 ? (
        <span key={at} className="tx-word">
          {piece}
        </span>
      ) : (
        piece
      ),
    );
