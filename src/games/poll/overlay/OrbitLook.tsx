/*
 * Sets the options as planets around a sun that tells the state of the round. OrbitLook takes each
 * planet's position and size from orbitSpot and planetScale and adds them to the colours from
 * optionMarks. SunText goes through the states in a fixed order and shows the first that fits: the
 * clock, the sum so far, the lock, the crown, or else the kicker.
 */
import type { CSSProperties } from 'react';
import { formatCompact } from '@/core/model/text/numbers';
import { translate, wordAfter } from '@/core/model/text/translate';
import { Dotted } from '@/overlay/party/Dotted';
import { GiftImage } from '@/overlay/party/GiftImage';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { LockIcon } from '@/overlay/party/icons/LockIcon';
import { FittedText } from '@/overlay/text/FittedText';
import { TextLine } from '@/overlay/text/TextLine';
import { clockText } from '@/overlay/time/clockText';
import { OptionVotes } from './OptionVotes';
import { orbitSpot, planetScale } from './orbitSpot';
import { PollFooter } from './PollFooter';
import { PollHeader } from './PollHeader';
import { amountText, hasClock, isWinner, kickerText, optionMarks, type PollView } from './pollView';
import './orbit.css';

/** A sun that is the clock, and a planet for each option. */
export function OrbitLook({ view }: { view: PollView }) {
  const { s, pct, share, showPct } = view;
  const count = s.options.length;
  return (
    <>
      <PollHeader view={view} />
      {/* Below one of several planets there is room for a name, not for a sentence of 60 letters. */}
      <div className="pl-sky" data-count={count} data-meant={count > 2 ? 'small' : undefined}>
        <i className="pl-orbit" />
        <i className="pl-orbit" />
        <div className="pl-sun" data-glow-part="art" data-own-color="">
          <SunText view={view} />
        </div>
        {s.options.map((option, place) => {
          // Three options start at 12, 50 and 88 percent, and the middle one hangs lower, at 60
          // from the top where the outer ones have 46. The start follows the direction of writing,
          // so in right-to-left text the first planet is on the right.
          const { start, top } = orbitSpot(place, count);
          // The style is taken out of the marks because the element gets a style of its own. That
          // one would replace the colours if they were not merged into it.
          const { style, ...marks } = optionMarks(view, place);
          // With four options a share of 0.5 gives a size of 0.82 * (0.7 + 0.425), about 0.92. A
          // winner has a fixed size, whatever its share.
          const spot = {
            ...style,
            insetInlineStart: `${start}%`,
            top: `${top}%`,
            '--size': planetScale(share[place] ?? 0, isWinner(view, place), count),
          } as CSSProperties;
          return (
            <div key={place} className="pl-planet" {...marks} style={spot}>
              <div className="pl-orb">
                {option.gift && <GiftImage name={option.gift} image={option.giftImage} size={12} />}
              </div>
              <div className="pl-tag">
                <FittedText text={option.label} className="pl-planet-name" />
                <OptionVotes keyword={option.keyword} className="pl-planet-votes">
                  <b>
                    {showPct ? (
                      <bdi dir="ltr">{pct[place]}%</bdi>
                    ) : (
                      <Dotted>{amountText(view, option)}</Dotted>
                    )}
                  </b>
                </OptionVotes>
              </div>
            </div>
          );
        })}
      </div>
      <PollFooter view={view} />
    </>
  );
}

/**
 * Left to right, so that a clock such as 0:45 keeps its order within right-to-left text.
 */
const SunFigure = ({ text }: { text: string }) => (
  <b dir="ltr">
    <TextLine whole text={text} />
  </b>
);

/** The clock says "1:00" until this much is left. */
const underMinute = 59_000;

function SunText({ view }: { view: PollView }) {
  const { s, open, resolved, left, predict } = view;
  // hasClock is true just for an open round with an end, so a locked or finished one goes on to
  // the cases below. With 59,500 ms left the word is still the one for minutes, at 59,000 it is
  // the one for seconds.
  if (hasClock(view))
    return (
      <>
        <SunFigure text={clockText(left)} />
        <small>{wordAfter(clockText(left), translate(left > underMinute ? 'דקות' : 'שניות'))}</small>
      </>
    );
  // Open, but without an end: the sun shows what has come in, the pot of a prediction or the total
  // of a poll.
  if (open) {
    const figure = formatCompact(predict ? s.pot : s.total);
    return (
      <>
        <SunFigure text={figure} />
        <small>
          <TextLine text={wordAfter(figure, predict ? s.currency : translate('קולות'))} />
        </small>
      </>
    );
  }
  if (s.status === 'locked')
    return (
      <>
        <LockIcon size={15} />
        <small>{translate('נעול')}</small>
      </>
    );
  // A winner of -1 means that nobody won, so the crown is left out and the kicker stands in, as it
  // does for a cancelled round.
  if (resolved && s.winner >= 0)
    return (
      <>
        <CrownIcon size={20} />
        <small>{translate('ניצח')}</small>
      </>
    );
  return <small>{kickerText(view)}</small>;
}
