/*
 * Runs all the gifts past as one belt of chips. The chips are built once and drawn twice, and
 * unlike in the list the second copy is there even for a single gift. tickerSeconds sets the time
 * of a round from the number of items and the speed.
 */
import type { GiftActionItem } from '@/overlay/gifts';
import { type SliderSettings, tickerSeconds } from '../rules';
import { SliderCoins } from '../SliderCoins';
import { SliderPicture } from '../SliderPicture';
import { SliderTitle } from '../SliderTitle';

interface TickerLayoutProps {
  items: readonly GiftActionItem[];
  title: string;
  speed: SliderSettings['speed'];
}

/**
 * Ten items at medium take 45 seconds; one at fast would take 2.8 and is held to the least, 8.
 */
export function TickerLayout({ items, title, speed }: TickerLayoutProps) {
  const chips = items.map(({ id, image, what, coins }) => (
    <span key={id} className="as-chip">
      <SliderPicture image={image} size={24} />
      <bdi className="as-what">{what}</bdi>
      <SliderCoins coins={coins} />
    </span>
  ));
  return (
    <div className="as-block" data-panel="own" data-glow-part="card">
      <SliderTitle title={title} />
      <div className="as-window">
        <div
          className="as-belt"
          data-tells=""
          style={{ animationDuration: `${tickerSeconds(items.length, speed)}s` }}
        >
          <div>{chips}</div>
          {/* So that the end runs into the beginning. */}
          <div aria-hidden="true">{chips}</div>
        </div>
      </div>
    </div>
  );
}
