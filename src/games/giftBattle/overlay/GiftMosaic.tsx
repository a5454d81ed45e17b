/*
 * Lays out up to five of a team's gifts, smaller the more there are. Further gifts are left out.
 */
import type { TeamGift } from '@/core/model/challenges/teamChallenge';
import { BoardGiftArt } from '@/overlay/boards/BoardGiftArt';
import { giftImageOf } from '@/overlay/boards/rules';

interface GiftMosaicProps {
  gifts: readonly TeamGift[];
  images: ReadonlyMap<string, string>;
  scale: number;
}

/** In frame units, by how many gifts there are. */
const sizes = [46, 32, 28, 26, 24];
/**
 * Of five gifts the first is larger: 30 against 24, or 19.8 against 15.84 at a scale of 0.66.
 */
const largestOfFive = 30;

export function GiftMosaic({ gifts, images, scale }: GiftMosaicProps) {
  // Kept from 1 to 5, so that looking up count - 1 finds a size: no gifts count as 1, and seven as
  // 5.
  const count = Math.min(sizes.length, Math.max(1, gifts.length));
  return (
    <div className="gb-mosaic" data-count={count}>
      {gifts.slice(0, sizes.length).map((gift, index) => (
        <BoardGiftArt
          key={index}
          src={giftImageOf(gift, images)}
          size={scale * (count === 5 && index === 0 ? largestOfFive : sizes[count - 1]!)}
        />
      ))}
    </div>
  );
}
