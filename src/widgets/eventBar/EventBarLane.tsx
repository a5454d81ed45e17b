/*
 * Draws one lane of the bar: a picture, the label, the name, and a value and age where there are
 * any. The widget decides which entry and which time it gets; the lane itself only remembers the
 * event it was mounted with, to tell later ones as new. Crowded bars use a layout of two lines,
 * others put label, name and details below each other.
 */
import { type CSSProperties, memo, useState } from 'react';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { Picture } from '@/overlay/art/Picture';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import { WholeName } from '@/overlay/text/WholeName';
import { LaneIcon } from './LaneIcon';
import type { EventBarTheme, LaneEntry, LaneId } from './rules';
import { agoText, laneColors, laneLabels } from './themes';

interface EventBarLaneProps {
  lane: LaneId;
  /**
   * Null until something of this kind has happened; the lane then shows its icon and the text for
   * empty lanes.
   */
  entry: LaneEntry | null;
  look: EventBarTheme;
  /** One of two rows, with no room for a name on two lines. */
  isLow: boolean;
  isSample: boolean;
  /**
   * Passed in and not read here, so that all lanes count their ages from the same clock.
   */
  now: number;
}

/** The latest event of one kind. */
export const EventBarLane = memo(function EventBarLane({
  lane,
  entry,
  look,
  isLow,
  isSample,
  now,
}: EventBarLaneProps) {
  // What was there at first is old news.
  const [firstAt] = useState(entry?.at);
  // The ref is attached only in the roomy layout; in the low one it is null and the hook has no
  // element to work on.
  const words = useFittedText<HTMLSpanElement>();
  // An event that comes into an empty lane is new too, since firstAt is undefined then. Samples
  // never count as new. The sweep is keyed by the event's time, so each further event mounts it
  // afresh and its animation starts over.
  const isNew = entry !== null && entry.at !== firstAt && !isSample;
  const name = entry ? entry.user.name : look.empty;
  const label = look.labels && <TextLine whole className="eb-label" text={laneLabels()[lane]} />;
  const value = entry && <LaneValue lane={lane} entry={entry} />;
  // The age is worked out at each rendering, so it is only as fresh as the time passed in.
  const ago = entry && look.ago && <TextLine whole className="eb-ago" text={agoText(now - entry.at)} />;
  return (
    <div
      className="eb-lane"
      data-panel="own"
      data-empty={entry ? undefined : ''}
      style={colorVars(laneColors[lane]) as CSSProperties}
    >
      <span className="eb-picture">
        {entry && look.avatars ? <Face user={entry.user} className="eb-face" /> : <LaneIcon lane={lane} />}
        <Picture src={entry?.image} className="eb-gift" />
      </span>
      <span ref={isLow ? null : words} className="eb-words">
        {isLow ? (
          <>
            <span className="eb-line">
              {label}
              {ago}
            </span>
            <span className="eb-line">
              <NameLine name={name} className="eb-name" />
              {value}
            </span>
          </>
        ) : (
          <>
            {label}
            <WholeName name={name} className="eb-name" />
            <span className="eb-more">
              {value}
              {ago}
            </span>
          </>
        )}
      </span>
      {isNew && <i key={entry.at} className="eb-sweep" />}
    </div>
  );
});

function LaneValue({ lane, entry: { coins, count } }: { lane: LaneId; entry: LaneEntry }) {
  // A top gift without coins, or with 0, falls through to the next check, which returns null for
  // this lane.
  if (lane === 'top' && coins)
    return (
      <b className="eb-value" dir="ltr">
        <CoinIcon />
        <TextLine whole text={formatCompact(coins)} />
      </b>
    );
  // Only likes and gifts have a number worth showing, and a missing count or 0 shows none: 1200
  // gives ×1,200, while a follow gives nothing.
  if ((lane !== 'like' && lane !== 'gift') || !count) return null;
  return (
    <b className="eb-value" dir="ltr">
      <TextLine whole text={`×${formatNumber(count)}`} />
    </b>
  );
}
