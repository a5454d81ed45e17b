/*
 * Lists the gifts in rows, and scrolls them in a loop once there are more than may be seen. The
 * rows are then drawn twice, one copy after the other, and the second is hidden from screen
 * readers so that they meet each gift once. The length of a round grows with the number of items,
 * which keeps the pace per row the same.
 */
import type { CSSProperties } from 'react';
import type { GiftActionItem } from '@/overlay/gifts';
import { TextLine } from '@/overlay/text/TextLine';
import { SliderCoins } from '../SliderCoins';
import { SliderPicture } from '../SliderPicture';
import { SliderTitle } from '../SliderTitle';

interface ListLayoutProps {
  items: readonly GiftActionItem[];
  title: string;
  /**
   * The most rows in sight; with fewer items --as-rows follows the items, so 3 items out of 5 rows
   * give 3.
   */
  rows: number;
  /** For each row, where there are more than are seen. */
  seconds: number;
}

/**
 * Eight items at 4 seconds each make a round of 32 seconds.
 */
export function ListLayout({ items, title, rows, seconds }: ListLayoutProps) {
  // Exactly as many items as rows still fit, so 5 of 5 stand still and a sixth sets them moving.
  const scrolls = items.length > rows;
  // Both copies may use the same keys, because each has a parent of its own.
  const list = items.map(item => <Row key={item.id} {...item} />);
  return (
    <div className="as-block" data-panel="own" data-glow-part="card">
      <SliderTitle title={title} />
      <div
        className="as-window"
        data-scrolls={scrolls ? '' : undefined}
        style={{ '--as-rows': Math.min(rows, items.length) } as CSSProperties}
      >
        <div className="as-track" data-tells="" style={{ animationDuration: `${items.length * seconds}s` }}>
          <div>{list}</div>
          {/* So that the end runs into the beginning. */}
          {scrolls && <div aria-hidden="true">{list}</div>}
        </div>
      </div>
    </div>
  );
}

const Row = ({ image, gift, coins, what }: GiftActionItem) => (
  <div className="as-row">
    <SliderPicture image={image} size={26} />
    <div className="as-words">
      <span className="as-of">
        <TextLine text={gift} keep={7} className="as-gift" />
        <SliderCoins coins={coins} />
      </span>
      <TextLine text={what} keep={12} className="as-what" />
    </div>
  </div>
);
