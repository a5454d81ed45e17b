/*
 * Shows one gift and what it does on a single line beside its picture. The inner component is
 * keyed by the item's id, so another gift gets a fresh element and a fresh fitting of its text.
 */
import type { GiftActionItem } from '@/overlay/gifts';
import { useFittedText } from '@/overlay/text/useFittedText';
import { SliderPicture } from '../SliderPicture';
import { SliderTitle } from '../SliderTitle';

interface LineLayoutProps {
  item: GiftActionItem;
  title: string;
}

export const LineLayout = ({ item, title }: LineLayoutProps) => (
  <div className="as-block" data-panel="own" data-glow-part="card">
    <SliderTitle title={title} />
    <Now key={item.id} {...item} />
  </div>
);

/**
 * Each bdi keeps its own direction, so a Latin gift name and a Hebrew action do not reorder each
 * other around the arrow.
 */
function Now({ image, gift, what }: GiftActionItem) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div className="as-now">
      <SliderPicture image={image} size={26} />
      <div ref={place} className="as-place">
        <div>
          <bdi className="as-gift">{gift}</bdi> <i className="as-arrow">←</i>{' '}
          <bdi className="as-what">{what}</bdi>
        </div>
      </div>
    </div>
  );
}
