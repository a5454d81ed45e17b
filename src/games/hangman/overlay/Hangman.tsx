/*
 * Draws a hangman round on the overlay: a card with the slots of the word, the wrong guesses, a
 * picture that advances with the mistakes and a banner at the end. The outer component picks the
 * round and the memoized inner one derives numbers from it, such as lives left, stage and
 * progress. Those go to the card as style variables and attributes and to one of three drawings,
 * chosen by the theme. Nothing is kept in state here, so the picture follows from the round and
 * the settings.
 */
import { memo } from 'react';
import type { HangmanState } from '@/core/model/games/words/wordStates';
import { loadFont } from '@/overlay/fonts';
import { useStable } from '@/overlay/stage/useStable';
import { NameLine } from '@/overlay/text/NameLine';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { byLang } from '@/overlay/words/byLang';
import { useWordRound } from '@/overlay/words/useWordRound';
import { WordBanner } from '@/overlay/words/WordBanner';
import { WordCard } from '@/overlay/words/WordCard';
import { WordFooter } from '@/overlay/words/WordFooter';
import { boolSetting, wordFrame } from '@/overlay/words/wordFrame';
import { hangmanDemo } from '../demo';
import { HangmanCells } from './HangmanCells';
import { HangmanMisses } from './HangmanMisses';
import { IceArt } from './IceArt';
import { RingArt } from './RingArt';
import { RocketArt } from './RocketArt';
import { hangmanStage, hangmanStages } from './stages';
import './hangman.css';

// Runs once, when this module is first loaded, and nothing waits for the fonts.
for (const font of ['orbitron', 'russo']) void loadFont(font);

export default function Hangman(view: WidgetViewProps) {
  // Without a round nothing is drawn.
  const round = useStable(useWordRound(view.games.words?.hangman, view, hangmanDemo));
  return round && <HangmanView widget={view.widget} round={round} />;
}

interface HangmanViewProps {
  widget: WidgetViewProps['widget'];
  round: HangmanState;
}

/**
 * Memo compares the two props by identity, so a round passed as a new object with the same content
 * would draw the whole card again.
 */
const HangmanView = memo(function HangmanView({ widget, round }: HangmanViewProps) {
  const { settings } = widget;
  const { lang, phase, cells, misses, lives, category, found, answer, winner } = round;
  const isOver = phase === 'solved' || phase === 'failed';
  const missed = misses.length;
  // Stays at 0 if there are more misses than lives.
  const left = Math.max(0, lives - missed);
  // A lost round takes the full 8 at once. While playing, 2 misses of 6 lives give ceil(16 / 6) =
  // 3, and 5 misses give 7.
  const stage = phase === 'failed' ? hangmanStages : hangmanStage(missed, lives, hangmanStages);
  // The same 2 of 6 give 0.333. The check on lives avoids dividing by zero.
  const progress = phase === 'failed' ? 1 : lives > 0 ? Math.min(1, missed / lives) : 0;
  // Holds the finder, not a yes or no: a letter opened by a hint or without a known finder names
  // nobody.
  const finder = boolSetting(settings, 'showNames', true) && phase === 'playing' && !found?.hint && found?.by;
  // A miss without text still costs a life but has nothing to list, so a list of such misses alone
  // is left out.
  const listsMisses = boolSetting(settings, 'showMisses', true) && misses.some(({ text }) => text);
  const frame = wordFrame('hangman', widget, ['איש תלוי', 'HANGMAN'], lang);
  return (
    <WordCard
      kind="hangman"
      usual={0.756}
      {...{ frame, lang, phase, round }}
      vars={{ '--progress': progress.toFixed(3), '--stage': stage }}
      attrs={{
        'data-stage': stage,
        'data-found': finder ? '' : undefined,
        'data-missed': listsMisses ? '' : undefined,
      }}
      meta={
        <>
          {boolSetting(settings, 'showCategory', true) && category && (
            <span className="wd-chip">{category}</span>
          )}
          {phase !== 'idle' && (
            <span className="hgm-lives" data-low={left <= 1 || undefined}>
              <i>♥</i> <span className="wd-num">{left}</span>
            </span>
          )}
        </>
      }
      footer={
        <WordFooter
          {...{ round, settings }}
          how={byLang(lang, 'אות, או את כל המילה', 'a letter, or the whole word')}
        />
      }
      overlay={
        <WordBanner
          show={isOver}
          tone={phase === 'solved' ? 'win' : 'lose'}
          label={
            phase === 'solved'
              ? byLang(lang, 'נפתר!', 'SOLVED')
              : byLang(lang, 'התשובה', cells.includes(' ') ? 'THE PHRASE' : 'THE WORD')
          }
          word={answer}
          who={phase === 'solved' ? winner : undefined}
          {...{ settings, lang }}
        />
      }
    >
      {frame.theme === 'ice' ? (
        <IceArt stage={stage} />
      ) : frame.theme === 'ring' ? (
        <RingArt lives={lives} lost={Math.min(missed, lives)} />
      ) : (
        <RocketArt stage={isOver ? hangmanStages : stage} />
      )}
      <HangmanCells cells={cells} round={round.round} />
      {finder && (
        <p key={found.at} className="hgm-found">
          <NameLine className="wd-name" name={finder.name} /> <b>{found.letter}</b>
        </p>
      )}
      {listsMisses && <HangmanMisses {...{ misses, lang }} />}
    </WordCard>
  );
});
