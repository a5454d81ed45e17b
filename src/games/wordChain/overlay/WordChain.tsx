/*
 * Draws the word chain's board: the newest word, the letter that the next one needs, a hint if
 * there is one, and the earlier words fading below. WordChain turns the game state into a round,
 * and the memoized WordChainView lays it out, with Newest and statusLine for two of its parts. The
 * marks for a rescue and a milestone come from times in the round, compared with the clock at each
 * render; the view keeps no state of its own.
 */
import { memo } from 'react';
import { letters, type WordLang } from '@/core/model/games/words/letters';
import type { ChainLink, WordChainState } from '@/core/model/games/words/wordStates';
import { loadFont } from '@/overlay/fonts';
import { useStable } from '@/overlay/stage/useStable';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { byLang } from '@/overlay/words/byLang';
import { useWordRound } from '@/overlay/words/useWordRound';
import { WordBanner } from '@/overlay/words/WordBanner';
import { WordCard } from '@/overlay/words/WordCard';
import { HowToPlay, TopPlayers } from '@/overlay/words/WordFooter';
import { boolSetting, wordFrame } from '@/overlay/words/wordFrame';
import { wordChainDemo } from '../demo';
import { chainSettings } from '../settings';
import './wordChain.css';

// Asked for once, when the module loads, and not waited for, so the board can be drawn before the
// fonts are there.
for (const font of ['cinzel', 'russo']) void loadFont(font);

/** So many words are a milestone. */
const milestoneWords = 25;
/**
 * How long a rescue or a milestone word counts as fresh.
 */
const effectMs = 3000;

export default function WordChain(view: WidgetViewProps) {
  // The view below is memoized and compares its props by reference, so it can skip a render only
  // while the round stays the same object.
  const round = useStable(useWordRound(view.games.words?.wordChain, view, wordChainDemo));
  return round && <WordChainView widget={view.widget} round={round} />;
}

interface WordChainViewProps {
  widget: WidgetViewProps['widget'];
  round: WordChainState;
}

const WordChainView = memo(function WordChainView({ widget, round }: WordChainViewProps) {
  const { settings } = widget;
  const { lang, phase, command, board, count, best, next, links, options, rescuedAt, hint } = round;
  // The engine lists links newest first. With an empty list current is undefined, so each use of
  // it below has to check.
  const [current, ...earlier] = links;
  // The engine keeps at most nine links, which leaves eight for this list. Each stands 0.13
  // fainter than the one before: the first at opacity 1, an eighth at 0.09.
  const previous = earlier.slice(0, chainSettings.links.read(settings.links));
  const named = boolSetting(settings, 'showNames', true);
  const now = Date.now();
  // The engine leaves rescuedAt out until a chain has been rescued, so undefined means that there
  // was none.
  const isRescued = rescuedAt !== undefined && now - rescuedAt < effectMs;
  // True for a short while at 25, 50, 75 words and so on. The count stays at 25 until somebody
  // adds a word, so the age of the newest link is what ends the effect; count > 0 keeps an empty
  // chain out, as 0 % 25 is 0 too.
  const isMilestone =
    count > 0 && count % milestoneWords === 0 && current !== undefined && now - current.at < effectMs;
  // A starving chain still takes words, so it keeps its next letter and its instructions.
  const goesOn = phase !== 'complete' && phase !== 'idle';
  const frame = wordFrame('wordChain', widget, ['שרשרת מילים', 'WORD CHAIN'], lang);
  // The progress starts over at each milestone: 30 words give 0.200, and 25 give 0.000. The sky
  // value rises from 0.25 and is full at 45 words. The keys of the newest word and of the next
  // letter change with the round, the word's time, the letter or the rescue, which makes React
  // mount a new element, so an entrance animation can start again.
  return (
    <WordCard
      kind="wordChain"
      usual={0.6912}
      {...{ frame, lang, phase }}
      vars={{
        '--progress': ((count % milestoneWords) / milestoneWords).toFixed(3),
        '--count': count,
        '--sky': Math.min(1, 0.25 + count / 60).toFixed(2),
      }}
      attrs={{
        'data-rescued': isRescued ? '' : undefined,
        'data-milestone': isMilestone ? '' : undefined,
      }}
      meta={
        <>
          <span className="wd-chip wd-num" data-glow-part="ring">
            ⛓ {count}
          </span>
          {boolSetting(settings, 'showBest', true) && best > 0 && (
            <span className="wd-num">{byLang(lang, 'שיא {0}', 'best {0}', best)}</span>
          )}
        </>
      }
      footer={
        <>
          {phase === 'idle' && (
            <p className="wd-line">{byLang(lang, 'השרשרת תתחיל עוד רגע', 'The chain starts soon')}</p>
          )}
          {goesOn && boolSetting(settings, 'showHow', true) && (
            <HowToPlay
              {...{ lang, command }}
              text={byLang(lang, 'מילה שמתחילה ב-{0}', 'a word starting with {0}', next)}
            />
          )}
          {phase !== 'idle' && (
            <p className="wc-status" data-own-color={frame.theme === 'metro' ? '' : undefined}>
              {statusLine(phase, options, lang)}
            </p>
          )}
          {boolSetting(settings, 'showBoard', false) && <TopPlayers {...{ board, lang }} />}
        </>
      }
      overlay={
        <WordBanner
          show={phase === 'complete'}
          tone="info"
          label={byLang(lang, 'השרשרת נגמרה', 'CHAIN COMPLETE')}
          word={String(count)}
          sub={byLang(lang, 'שיא: {0}', 'Best: {0}', best)}
          {...{ settings, lang }}
        />
      }
    >
      {current && <Newest key={`${round.round} ${current.at}`} link={current} named={named} />}
      {goesOn && (
        <div key={`${next} ${rescuedAt}`} className="wc-next">
          <span>
            {isRescued
              ? byLang(lang, 'אות חדשה!', 'New letter!')
              : byLang(lang, 'המילה הבאה מתחילה ב-', 'Next word starts with')}
          </span>
          <b data-glow-part="ring" data-own-color="">
            {next}
          </b>
        </div>
      )}
      {hint && (
        <p className="wc-hint">
          {byLang(lang, 'רמז:', 'Hint:')} <bdi>{hint}</bdi>
        </p>
      )}
      {previous.length > 0 && (
        <ol className="wc-links">
          {previous.map(({ word, by, at }, place) => (
            <li key={`${at} ${word}`} style={{ opacity: 1 - 0.13 * place }}>
              <i className="wc-node" />
              <TextLine className="wc-word" text={word} />
              {named && by && <NameLine className="wd-name" name={by.name} />}
            </li>
          ))}
        </ol>
      )}
      <div className="wd-rail wc-rail" data-glow-part="bar">
        <i />
      </div>
    </WordCard>
  );
});

/**
 * Sets the last letter apart, as the next word must begin with it. It is shown as written, so a
 * Hebrew final letter stays final here while the board's next letter has the regular form.
 */
function Newest({ link: { word, by }, named }: { link: ChainLink; named: boolean }) {
  const all = letters(word);
  return (
    <div className="wc-newest">
      <strong>
        {all.slice(0, -1).join('')}
        <em>{all.at(-1)}</em>
      </strong>
      {named && by && <NameLine className="wd-name" name={by.name} />}
    </div>
  );
}

/**
 * The caller leaves this line out while idle, so the last branch stands for "playing". One word
 * left has a text of its own because the other takes a number and a plural.
 */
const statusLine = (phase: WordChainState['phase'], options: number, lang: WordLang): string =>
  phase === 'complete'
    ? byLang(lang, 'סוף הקו — השרשרת נגמרה', 'End of the line')
    : phase === 'starving'
      ? options === 1
        ? byLang(lang, 'נשארה רק מילה אחת באות הזאת', 'only one word left for this letter')
        : byLang(lang, 'נשארו רק {0} מילים באות הזאת', 'only {0} words left for this letter', options)
      : byLang(lang, 'השרשרת זורמת', 'Good service');
