/*
 * Shows recent changes of viewers' points as bubbles that rise for riseMs and then go. They come
 * from the games feed, with a sample added for a demo; liveBubbles picks the ones to show now, and
 * followRises gives each a generation that becomes part of its React key. When none is live, a
 * preview shows one still sample and the stream shows nothing.
 */
import { useMemo, useState } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useFontLoad } from '@/overlay/art/catalogFonts';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sizeVars } from '@/overlay/looks/sizeVars';
import { sampleChatUser } from '@/overlay/text/sampleChatUser';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { PointsBubbleView } from './PointsBubbleView';
import { balanceOf, followRises, liveBubbles, type PointsBubble, type Rise } from './rules';
import { bubbleSettings } from './settings';
import { pointsChangeTheme } from './themes';
import './pointsChange.css';

/**
 * One shared array, so that a missing feed gives the same value on each render and does not rerun
 * the memo on told.
 */
const none: readonly PointsBubble[] = [];
const noRises: ReadonlyMap<number, Rise> = new Map();
const sampleDelta = 250;

/** Lets viewers see what they have just won or lost. */
export default function PointsChangeWidget({ widget, stats, games, preview, demoAt }: WidgetViewProps) {
  const settings = useMemo(() => bubbleSettings(widget.settings), [widget.settings]);
  const look = pointsChangeTheme(widget.settings).id;
  useFontLoad(look === 'arcade' ? 'pressstart' : '');

  const told = games.feeds?.pointsChange?.bubbles ?? none;
  const bubbles = useMemo(() => (demoAt ? [...told, sampleBubble(demoAt)] : told), [told, demoAt]);
  const { riseMs, least } = settings;
  const now = useWakeAt(
    now => {
      // Wakes at the earliest end still ahead. With riseMs 2500, now 3000 and bubbles from 1000
      // and 2000, the ends are 3500 and 4500, so it wakes at 3500. Past ends are left out because
      // the minimum would otherwise stay on them.
      const ends = bubbles.map(({ at }) => at + riseMs).filter(end => end > now);
      return ends.length > 0 ? Math.min(...ends) : null;
    },
    [bubbles, riseMs],
  );
  const live = liveBubbles(bubbles, { least, riseMs, now });
  const [known, setKnown] = useState(noRises);
  const rises = followRises(known, live, now, riseMs);
  // Setting state during render makes React render again at once with the new map. followRises
  // must therefore return the very same map when nothing has changed, or this would loop.
  if (rises !== known) setKnown(rises);

  const size = useMemo(() => designSizeOf(widget), [widget]);
  const isEmpty = live.length === 0;
  if (isEmpty && !preview) return null;
  return (
    <FitBox size={size}>
      <div className="pc" data-theme={look} style={sizeVars(widget.settings)}>
        {isEmpty && (
          <PointsBubbleView
            bubble={sampleBubble(0)}
            generation={0}
            balance={null}
            {...{ look, settings }}
            still
          />
        )}
        {live.map((bubble, index) => {
          // The map was made from this same live list, which the non-null mark relies on. The
          // order passed below falls with the index: of three bubbles the first gets 3 and the
          // last 1.
          const { generation } = rises.get(bubble.id)!;
          return (
            <PointsBubbleView
              key={`${bubble.id} ${generation}`}
              {...{ bubble, generation, look, settings }}
              order={live.length - index}
              balance={settings.total ? balanceOf(stats.topPoints, bubble.user.id) : null}
            />
          );
        })}
      </div>
    </FitBox>
  );
}

/**
 * The time also serves as rev, so a later demo under the same id is a new revision.
 */
const sampleBubble = (at: number): PointsBubble => ({
  id: -1,
  rev: at,
  at,
  user: sampleChatUser(0),
  delta: sampleDelta,
});
