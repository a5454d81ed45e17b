/*
 * Draws a scramble round on the stream. The outer component picks the round, live or from the
 * demo, and the inner one derives from its phase and end time what to show: clock, hint and tries
 * during play, a banner afterwards. When the round is over, the tiles move from their jumbled
 * order into that of the answer. All texts follow the language of the round.
 */
import { memo } from 'react';
import { displayLetters, type WordLang } from '@/core/model/games/words/letters';
import type { ScrambleState } from '@/core/model/games/words/wordStates';
import { useTicker } from '@/core/time/useTicker';
import { loadFont } from '@/overlay/fonts';
import { useStable } from '@/overlay/stage/useStable';
import { clockText } from '@/overlay/time/clockText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { byLang } from '@/overlay/words/byLang';
import { TimeRail } from '@/overlay/words/TimeRail';
import { useWordRound } from '@/overlay/words/useWordRound';
import { WordBanner } from '@/overlay/words/WordBanner';
import { WordCard } from '@/overlay/words/WordCard';
import { WordFooter } from '@/overlay/words/WordFooter';
import { boolSetting, wordFrame } from '@/overlay/words/wordFrame';
import { scrambleDemo } from '../demo';
import { ScrambleTiles } from './ScrambleTiles';
import { scrambleTileOrder } from './tileOrder';
import './scramble.css';

// Starts on import, and the view doesn't wait for the fonts.
for (const font of ['orbitron', 'righteous']) void loadFont(font);

const urgentMs = 10_000;

/**
 * Renders nothing while there is no round.
 */
export default function Scramble(view: WidgetViewProps) {
  const round = useStable(useWordRound(view.games.words?.scramble, view, scrambleDemo));
  return round && <ScrambleView widget={view.widget} round={round} />;
}

interface ScrambleViewProps {
  widget: WidgetViewProps['widget'];
  round: ScrambleState;
}

/**
 * `memo` compares by identity, so a render is spared only while `widget` and `round` remain the
 * same objects; the round passes through `useStable` for that.
 */
const ScrambleView = memo(function ScrambleView({ widget, round }: ScrambleViewProps) {
  const { settings } = widget;
  const { lang, phase, tiles, category, endsAt, startedAt, hints, tries, answerTiles, winner, solveMs } =
    round;
  const isOver = phase === 'solved' || phase === 'timeout';
  // An `endsAt` of 0 means no time limit, so it mustn't be read as a time that has passed.
  const isTimed = phase === 'playing' && endsAt > 0;
  // The ticker is called on every render, as hooks must be, and is merely switched off without a
  // clock. The floor of 0 keeps a late tick from showing negative time.
  const left = Math.max(0, endsAt - useTicker(isTimed, endsAt));
  // `left` is also 0 in a round without a clock, hence the check of `isTimed`. The urgent look
  // doesn't depend on the timer's setting.
  const isUrgent = isTimed && left <= urgentMs;
  const showsClock = isTimed && boolSetting(settings, 'showTimer', true);
  // The tiles can only be put in order when there is one in the answer for each on the table.
  // Otherwise they stay as they lie and no solved letters are passed on.
  const lands = isOver && answerTiles?.length === tiles.length;
  const frame = wordFrame('scramble', widget, ['מילה מבולגנת', 'SCRAMBLE'], lang);
  return (
    <WordCard
      kind="scramble"
      usual={0.6571}
      {...{ frame, lang, phase, round }}
      attrs={{ 'data-urgent': isUrgent ? '' : undefined }}
      meta={
        <>
          {boolSetting(settings, 'showCategory', true) && category && (
            <span className="wd-chip">{category}</span>
          )}
          {showsClock && <span className="sc-clock wd-num">{clockText(left)}</span>}
        </>
      }
      footer={
        <WordFooter
          {...{ round, settings }}
          how={byLang(lang, 'סדרו את {0} האותיות למילה', 'unscramble the {0} letters', tiles.length)}
        />
      }
      overlay={
        <WordBanner
          show={isOver}
          tone={phase === 'solved' ? 'win' : 'lose'}
          label={
            phase === 'solved'
              ? byLang(lang, 'נפתר!', 'FIRST TO SOLVE')
              : byLang(lang, 'אף אחד לא הצליח', 'NOBODY GOT IT')
          }
          {...(phase === 'solved' && {
            who: boolSetting(settings, 'showNames', true) ? winner : undefined,
            sub: solveMs === undefined ? undefined : solvedIn(solveMs, lang),
          })}
          {...{ settings, lang }}
        />
      }
    >
      <ScrambleTiles
        tiles={tiles}
        order={lands ? scrambleTileOrder(tiles, answerTiles) : [...tiles.keys()]}
        landed={lands ? displayLetters(answerTiles.join(''), lang) : null}
        {...{ round: round.round, lang }}
      />
      {showsClock && <TimeRail round={round.round} {...{ startedAt, endsAt }} />}
      {phase === 'playing' && hints.first && <p className="sc-hint">{hintLine(hints, lang)}</p>}
      {phase === 'playing' && tries > 0 && (
        <p className="wd-small">
          {tries === 1
            ? byLang(lang, 'ניסיון אחד', '1 try')
            : byLang(lang, '{0} ניסיונות', '{0} tries', tries)}
        </p>
      )}
    </WordCard>
  );
});

/**
 * One decimal: 5200 ms reads as 5.2 seconds.
 */
const solvedIn = (ms: number, lang: WordLang): string => {
  const seconds = (ms / 1000).toFixed(1);
  return byLang(lang, 'תוך {0} שניות', 'in {0}s', seconds);
};

/**
 * Expects `first` to be there, which the caller checks; `last` comes only with the second hint.
 */
const hintLine = ({ first, last }: ScrambleState['hints'], lang: WordLang): string =>
  last
    ? byLang(lang, 'מתחילה ב-{0} ונגמרת ב-{1}', 'Starts with {0}, ends with {1}', first, last)
    : byLang(lang, 'מתחילה ב-{0}…', 'Starts with {0}…', first);
