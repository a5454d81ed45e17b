/*
 * Draws the odd-one-out widget on the stream. The outer component gets a round from the live state
 * or the demo and passes it to a memoized view, which works out the clock, the totals and the
 * state of each picture while rendering. Before the answer it shows the pictures, how many have
 * voted and the time left; with the answer come the votes of each picture and the verdict. The
 * time is read inside the view, so a tick doesn't need the outer component to render.
 */
import { memo } from 'react';
import type { OddOneOutState } from '@/core/model/games/words/wordStates';
import { useTicker } from '@/core/time/useTicker';
import { Face } from '@/overlay/art/Face';
import { loadFont } from '@/overlay/fonts';
import { useStable } from '@/overlay/stage/useStable';
import { NameLine } from '@/overlay/text/NameLine';
import { clockText } from '@/overlay/time/clockText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { byLang } from '@/overlay/words/byLang';
import { TimeRail } from '@/overlay/words/TimeRail';
import { useWordRound } from '@/overlay/words/useWordRound';
import { WordCard } from '@/overlay/words/WordCard';
import { WordFooter } from '@/overlay/words/WordFooter';
import { boolSetting, wordFrame } from '@/overlay/words/wordFrame';
import { oddOneOutDemo } from '../demo';
import { OddTile } from './OddTile';
import './oddOneOut.css';

// Started when the module loads and not awaited, so the first frame may be drawn before the fonts
// are there.
for (const font of ['russo', 'luckiest']) void loadFont(font);

/**
 * For the last five seconds the card carries `data-closing`, also when the clock itself is
 * switched off.
 */
const closingMs = 5000;

export default function OddOneOut(view: WidgetViewProps) {
  const round = useStable(useWordRound(view.games.words?.oddOneOut, view, oddOneOutDemo));
  // Draws nothing as long as there is no round.
  return round && <OddOneOutView widget={view.widget} round={round} />;
}

interface OddOneOutViewProps {
  widget: WidgetViewProps['widget'];
  round: OddOneOutState;
}

/**
 * memo compares by identity, so a redraw is spared only when both the widget and the round are the
 * same objects as before. That is why the round goes through useStable first.
 */
const OddOneOutView = memo(function OddOneOutView({ widget, round }: OddOneOutViewProps) {
  const { settings } = widget;
  // The engine sends `counts` only with the answer; the empty list makes the total 0 until then.
  const { lang, phase, config, tiles, startedAt, endsAt, voters, out, odd, counts = [] } = round;
  // An end of 0 stands for no deadline, as in the idle and the revealed state.
  const isTimed = phase === 'voting' && endsAt > 0;
  // The hook runs on every render, as hooks must, and its first argument says whether time matters
  // now. Without the lower bound a tick after the end would give a negative time.
  const left = Math.max(0, endsAt - useTicker(isTimed, endsAt));
  const showsClock = isTimed && boolSetting(settings, 'showTimer', true);
  // Compared with undefined because the odd picture may be at place 0, which a plain truth test
  // would take for no answer.
  const isRevealed = phase === 'revealed' && odd !== undefined;
  const total = counts.reduce((sum, count) => sum + count, 0);
  const frame = wordFrame('oddOneOut', widget, ['יוצא הדופן', 'ODD ONE OUT'], lang);
  // The round's number is part of each tile's key, so a new board mounts new tiles instead of
  // reusing the old ones. In the tile's state the odd one is tested first and the hints next, so a
  // picture that a hint took out stays 'out' after the reveal and is not marked as 'belongs'. A
  // missing count is shown as 0.
  return (
    <WordCard
      kind="oddOneOut"
      usual={0.7438}
      {...{ frame, lang, phase, round }}
      attrs={{ 'data-closing': isTimed && left <= closingMs ? '' : undefined }}
      meta={
        <>
          {phase !== 'idle' && boolSetting(settings, 'showVoters', true) && (
            <span className="oo-voters wd-num">
              {byLang(lang, voters === 1 ? 'אחד הצביע' : '{0} הצביעו', '{0} voted', voters)}
            </span>
          )}
          {showsClock && <span className="oo-clock wd-num">{clockText(left)}</span>}
        </>
      }
      footer={
        <WordFooter
          {...{ round, settings }}
          soon={byLang(lang, 'הלוח הבא יגיע עוד רגע', 'The next board is on its way')}
          how={
            config.show === 'icons'
              ? byLang(lang, 'מספר בין 1 ל-4', 'a number from 1 to 4')
              : byLang(lang, 'מספר 1-4 או את שם התמונה', 'a number 1-4 or the caption')
          }
        />
      }
    >
      <div className="oo-board">
        {tiles.length > 0 && (
          <div className="oo-belt">
            {tiles.map((tile, place) => (
              <OddTile
                key={`${round.round} ${place}`}
                {...{ tile, place, show: config.show }}
                state={
                  isRevealed && place === odd
                    ? 'odd'
                    : out.includes(place)
                      ? 'out'
                      : isRevealed
                        ? 'belongs'
                        : undefined
                }
                votes={isRevealed ? { count: counts[place] ?? 0, total } : undefined}
              />
            ))}
          </div>
        )}
        {isRevealed && (
          <Verdict
            {...{ round, total }}
            named={boolSetting(settings, 'showNames', true)}
            caption={tiles[odd]?.caption ?? ''}
          />
        )}
      </div>
      {showsClock && <TimeRail round={round.round} {...{ startedAt, endsAt }} />}
    </WordCard>
  );
});

interface VerdictProps {
  round: OddOneOutState;
  /**
   * The votes for all the pictures together, right and wrong.
   */
  total: number;
  named: boolean;
  /**
   * The caption of the odd picture.
   */
  caption: string;
}

/**
 * The line of the first right voter needs both the setting and somebody who was right. The last
 * line is left out when nobody voted, so "0 of 0" never appears; with the demo's votes it reads
 * "31 of 48 got it".
 */
function Verdict({ round, total, named, caption }: VerdictProps) {
  const { lang, subject, oddSubject, right = 0, firstRight } = round;
  return (
    <div className="oo-verdict" data-glow-part="frame" data-own-color="">
      <p>
        {byLang(lang, 'השלושה האחרים:', 'The other three:')} <b>{subject}</b>
      </p>
      <p className="oo-odd">{byLang(lang, '{0} — {1}', '{0} is {1}', caption, oddSubject)}</p>
      {named && firstRight && (
        <p className="oo-first">
          <Face user={firstRight} size={18} glow={false} colorByName />
          <NameLine className="wd-name" name={firstRight.name} />
          <span>{byLang(lang, 'פגיעה ראשונה', 'called it first')}</span>
        </p>
      )}
      {total > 0 && (
        <p className="wd-small">{byLang(lang, '{0} מתוך {1} צדקו', '{0} of {1} got it', right, total)}</p>
      )}
    </div>
  );
}
