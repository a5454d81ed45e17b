import type { GiftActionItem } from '@/overlay/gifts';
import { useFittedText } from '@/overlay/text/useFittedText';
import { SliderCoins } from '../SliderCoins';
import { SliderDots } from '../SliderDots';
import { SliderPicture } from '../SliderPicture';
import { SliderTitle } from '../SliderTitle';

interface CardsLayoutProps {
  item: GiftActionItem;
  title: string;
  at: number;
  pages: number;
}

/** One gift after another. */
export const CardsLayout = ({ item, title, at, pages }: CardsLayoutProps) => (
  <div className="as-block" data-panel="own" data-glow-part="card">
    <SliderTitle title={title} />
    <div key={`${at} ${item.id}`} className="as-card">
      <SliderPicture image={item.image} size={58} />
      <span className="as-gift" dir="auto">
        {item.gift}
      </span>
      <SliderCoins coins={item.coins} />
      <i className="as-arrow">↓</i>
      <FittedWhat what={item.what} />
    </div>
    <SliderDots pages={pages} at={at} />
  </div>
);

function FittedWhat({ what }: { what: string }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="as-place">
      <b className="as-what" dir="auto">
        {what}
      </b>
    </div>
  );
}
