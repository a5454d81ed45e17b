/*
 * Shows a single gift as a card, from its picture down to what it sets off. The card's key joins
 * the page index and the item's id, so each turn mounts a new card and its CSS animations start
 * over. Title and dots stand outside that key and stay mounted.
 */
import type { GiftActionItem } from '@/overlay/gifts';
import { TextLine } from '@/overlay/text/TextLine';
import { FittedWhat } from '../FittedWhat';
import { SliderCoins } from '../SliderCoins';
import { SliderDots } from '../SliderDots';
import { SliderPicture } from '../SliderPicture';
import { SliderTitle } from '../SliderTitle';

interface CardsLayoutProps {
  item: GiftActionItem;
  title: string;
  /**
   * Counted from 0.
   */
  at: number;
  /**
   * With one page SliderDots draws nothing.
   */
  pages: number;
}

/** One gift after another. */
export const CardsLayout = ({ item, title, at, pages }: CardsLayoutProps) => (
  <div className="as-block" data-panel="own" data-glow-part="card">
    <SliderTitle title={title} />
    <div key={`${at} ${item.id}`} className="as-card">
      <SliderPicture image={item.image} size={58} />
      <TextLine text={item.gift} className="as-gift" />
      <SliderCoins coins={item.coins} />
      <i className="as-arrow">↓</i>
      <FittedWhat what={item.what} />
    </div>
    <SliderDots pages={pages} at={at} />
  </div>
);
