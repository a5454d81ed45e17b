/*
 * Shows a page of gifts as tiles, with the number of columns chosen by how many tiles there are.
 * The tiles' container is keyed by the page index, so a turn mounts all of them anew while the
 * title stays.
 */
import type { CSSProperties } from 'react';
import type { GiftActionItem } from '@/overlay/gifts';
import { FittedWhat } from '../FittedWhat';
import { SliderCoins } from '../SliderCoins';
import { SliderDots } from '../SliderDots';
import { SliderPicture } from '../SliderPicture';
import { SliderTitle } from '../SliderTitle';

interface GridLayoutProps {
  /**
   * Six at most, as sliderPages cuts them: columnsOf has no entry beyond that, and a larger page
   * would leave --as-columns unset.
   */
  items: readonly GiftActionItem[];
  title: string;
  at: number;
  pages: number;
}

/** By how many tiles there are. */
const columnsOf = [0, 1, 2, 3, 2, 3, 3];

/**
 * Four tiles take columnsOf[4] = 2 columns and stand two by two; five take 3 and fill two rows.
 */
export const GridLayout = ({ items, title, at, pages }: GridLayoutProps) => (
  <div className="as-block" data-panel="own" data-glow-part="card">
    <SliderTitle title={title} />
    <div
      key={at}
      className="as-tiles"
      data-pages={pages > 1 ? '' : undefined}
      style={{ '--as-columns': columnsOf[items.length] } as CSSProperties}
    >
      {items.map(({ id, image, what, coins }) => (
        <div key={id} className="as-tile">
          <SliderPicture image={image} size={34} />
          <FittedWhat what={what} />
          <SliderCoins coins={coins} />
        </div>
      ))}
    </div>
    <SliderDots pages={pages} at={at} />
  </div>
);
