/*
 * Shows the latest gifts as rows, or samples in an editor while the feed is empty. Settings become
 * rules, `useGiftCombos` merges the feed by them, `useCalm` paces the result, and a clock that
 * wakes as rows expire decides which are still shown.
 */
import { useMemo } from 'react';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sizeShare, sizeVars } from '@/overlay/looks/sizeVars';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { useCalm } from '@/overlay/time/useCalm';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { GiftFeedRow } from './GiftFeedRow';
import { sampleCombos } from './samples';
import { readGiftFeed } from './settings';
import { giftFeedTheme } from './themes';
import { useGiftCombos } from './useGiftCombos';
import './giftFeed.css';

/** Rows need half a second to their places: in a storm of gifts they lay on each other at the top, as they never got there. */
const newRowsEveryMs = 900;

/** The latest gifts; one viewer's repeats grow in one row. */
export default function GiftFeedWidget({ widget: { settings }, feed, preview }: WidgetViewProps) {
  // `useGiftCombos` compares `rules` by identity and sets state during render, so a new object
  // each time would make it render without end.
  const { rules, lines, hideMs, anim } = useMemo(() => readGiftFeed(settings), [settings]);
  const { combos, oldNews } = useCalm(useGiftCombos(feed, rules), newRowsEveryMs);
  const now = useWakeAt(
    now => {
      // With `hideMs` 10,000, rows from 1,000 and 4,000 end at 11,000 and 14,000; at 11,000 only
      // the second is left to wait for.
      const ends = combos.map(({ at }) => at + hideMs).filter(end => end > now);
      return hideMs > 0 && ends.length > 0 ? Math.min(...ends) : null;
    },
    [combos, hideMs],
  );
  // A row is gone at exactly `hideMs`, the moment the clock wakes for it.
  const shown = combos.filter(({ at }) => hideMs === 0 || now - at < hideMs).slice(0, lines);

  const areSamples = preview && feed.length === 0;
  const rows = areSamples ? sampleCombos(rules.bigCoins, lines) : shown;
  if (rows.length === 0) return null;
  const look = giftFeedTheme(settings).id;
  return (
    <FitBox shrink minWidth={205 * sizeShare(settings)}>
      <div
        className="gf"
        data-theme={look}
        data-samples={areSamples ? '' : undefined}
        style={sizeVars(settings)}
      >
        <RankedRows rows={rows} keyOf={({ key }) => key} className="gf-rows">
          {combo => (
            <GiftFeedRow combo={combo} look={look} plays={!areSamples && anim && combo.id > oldNews} />
          )}
        </RankedRows>
      </div>
    </FitBox>
  );
}
