/*
 * Draws the shared round on the stream: a grid of guesses, an optional keyboard coloured by the
 * marks so far, and a banner once the round is solved or lost. `Wordle` picks the round, live or
 * demo, and passes it to the memoized `WordleView`, which draws nothing of its own state. Colours
 * chosen by the streamer reach the stylesheet as CSS variables from `markColors`.
 */
import { type CSSProperties, memo, useMemo } from 'react';
import {
  caseFor,
  keyboardMarks,
  letters,
  normalizeWord,
  type WordLang,
} from '@/core/model/games/words/letters';
import type { WordleState } from '@/core/model/games/words/wordStates';
import { hexColor, inkOn } from '@/core/model/text/format';
import { loadFont } from '@/overlay/fonts';
import { useStable } from '@/overlay/stage/useStable';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { byLang } from '@/overlay/words/byLang';
import { useWordRound } from '@/overlay/words/useWordRound';
import { WordBanner } from '@/overlay/words/WordBanner';
import { WordCard } from '@/overlay/words/WordCard';
import { WordFooter } from '@/overlay/words/WordFooter';
import { boolSetting, wordFrame } from '@/overlay/words/wordFrame';
import { wordleDemo } from '../demo';
import { WordleRow } from './WordleRow';
import './wordle.css';

// Runs once when the module loads, without holding up the first drawing.
for (const font of ['bebas', 'orbitron', 'rubikmono', 'cinzel']) void loadFont(font);

/** Together the rows hold every letter of the language once. */
// untranslated: letters
const keyRows: Record<WordLang, readonly string[]> = {
  he: ['קראטופ', 'שדגכעיחל', 'זסבהנמצת'],
  en: ['qwertyuiop', 'asdfghjkl', 'zxcvbnm'],
};

export default function Wordle(view: WidgetViewProps) {
  // The memo on `WordleView` helps only if `round` stays the same object from one drawing to the
  // next. Without a round nothing is drawn.
  const round = useStable(useWordRound(view.games.words?.wordle, view, wordleDemo));
  return round && <WordleView widget={view.widget} round={round} />;
}

interface WordleViewProps {
  widget: WidgetViewProps['widget'];
  round: WordleState;
}

const WordleView = memo(function WordleView({ widget, round }: WordleViewProps) {
  const { settings } = widget;
  const { lang, phase, length, rows, maxRows, hints, answer, winner } = round;
  const named = boolSetting(settings, 'showNames', false);
  const isOver = phase === 'solved' || phase === 'failed';
  // An idle card has no guesses to mark, so the keys stay away whatever the setting says.
  const showsKeys = boolSetting(settings, 'showKeys', true) && phase !== 'idle';
  const frame = wordFrame('wordle', widget, ['וורדל', 'WORDLE'], lang);
  return (
    <WordCard
      kind="wordle"
      usual={0.6291}
      {...{ frame, lang, phase, round }}
      vars={markColors(settings)}
      attrs={{ 'data-keys': showsKeys ? '' : undefined }}
      meta={phase === 'playing' && <Left count={Math.max(0, maxRows - rows.length)} lang={lang} />}
      footer={
        <WordFooter
          {...{ round, settings }}
          how={byLang(lang, 'מילה בת {0} אותיות בצ׳אט', 'a {0}-letter word in chat', length)}
        />
      }
      overlay={
        <WordBanner
          show={isOver}
          tone={phase === 'solved' ? 'win' : 'lose'}
          label={phase === 'solved' ? byLang(lang, 'נפתר!', 'SOLVED') : byLang(lang, 'התשובה', 'ANSWER')}
          word={answer}
          {...(phase === 'solved' && {
            who: winner,
            sub: byLang(
              lang,
              rows.length === 1 ? 'בניסיון הראשון' : 'ב-{0} ניסיונות',
              'in {0} of {1}',
              rows.length,
              maxRows,
            ),
          })}
          {...{ settings, lang }}
        />
      }
    >
      <div className="wl-grid">
        {Array.from({ length: maxRows }, (_, place) => {
          // With 2 guesses of 6 rows, places 0 and 1 are guesses, place 2 is the next row with the
          // hints, and 3 to 5 are blank. The keys hold the round number and differ for blank rows,
          // so each new guess mounts a fresh `WordleRow`, which reckons its age only then.
          const row = rows[place];
          return row ? (
            <WordleRow
              key={`${round.round} ${place}`}
              {...{ row, length, lang, named }}
              win={phase === 'solved' && place === rows.length - 1}
            />
          ) : (
            <EmptyRow
              key={`${round.round} ${place} empty`}
              {...{ length, named }}
              next={phase === 'playing' && place === rows.length}
              hints={hints}
            />
          );
        })}
      </div>
      {showsKeys && <Keyboard rows={rows} lang={lang} />}
    </WordCard>
  );
});

const Left = ({ count, lang }: { count: number; lang: WordLang }) => (
  <span>{byLang(lang, 'נשארו {0}', '{0} left', count)}</span>
);

/**
 * A row without a guess. It keeps an empty place for the name when names are shown, as the guessed
 * rows have one.
 */
function EmptyRow({
  length,
  next,
  hints,
  named,
}: Pick<WordleState, 'length' | 'hints'> & { next: boolean; named: boolean }) {
  return (
    <div className="wl-row" data-next={next || undefined}>
      {Array.from({ length }, (_, place) => {
        // Hints stand only in the row to be filled next; in other rows this is false and the tile
        // stays blank.
        const hint = next && hints.find(({ index }) => index === place);
        return (
          <span
            key={place}
            className="wl-tile"
            data-mark={hint ? 'hint' : undefined}
            data-own-color=""
            style={next ? ({ '--wl-column': place } as CSSProperties) : undefined}
          >
            {hint ? hint.letter : ''}
          </span>
        );
      })}
      {named && <span className="wl-by" />}
    </div>
  );
}

/**
 * Keys without a mark belong to letters not guessed yet.
 */
function Keyboard({ rows, lang }: Pick<WordleState, 'rows' | 'lang'>) {
  // Rows carry words as displayed, such as CRANE, while `keyRows` lists plain letters like c.
  // Without normalizing, the marks would be stored under letters that no key looks up.
  const marks = useMemo(
    () => keyboardMarks(rows.map(({ word, marks }) => ({ word: normalizeWord(word, lang) ?? '', marks }))),
    [rows, lang],
  );
  return (
    <div className="wl-keys" data-own-color="">
      {keyRows[lang].map(row => (
        <div key={row}>
          {letters(row).map(letter => (
            <span key={letter} data-mark={marks.get(letter)}>
              {caseFor(letter, lang)}
            </span>
          ))}
        </div>
      ))}
    </div>
  );
}

/** The colours that the streamer has chosen for the marks, and those of letters on them. */
function markColors(settings: WidgetViewProps['widget']['settings']): Record<`--${string}`, string> {
  // Holds only what the streamer has validly set; a variable left out falls to the stylesheet.
  const colors: Record<`--${string}`, string> = {};
  for (const [key, name] of [
    ['hitColor', 'hit'],
    ['nearColor', 'near'],
    ['missColor', 'miss'],
  ] as const) {
    const color = settings[key];
    // Settings may hold any type of value, and `inkOn` should only be given a proper hex colour.
    if (typeof color !== 'string' || !hexColor.test(color)) continue;
    colors[`--wd-${name}`] = color;
    colors[`--wl-${name}-ink`] = inkOn(color);
  }
  // The word of success is written in the colour itself, unless that can't be read on the banner's ground.
  const hit = colors['--wd-hit'];
  // Without a valid hit colour, neither of the two variables for the word of success is set.
  if (hit) {
    // A colour counts as light when the ink that suits it differs from the ink that suits black.
    // Only the variable for the ground on which the colour would be hard to read is set; on the
    // other ground it keeps its own colour.
    const isLight = inkOn(hit) !== inkOn('#000000');
    colors[isLight ? '--wl-solved-on-light' : '--wl-solved-on-dark'] = inkOn(hit);
  }
  return colors;
}
