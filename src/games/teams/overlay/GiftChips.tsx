/*
 * Draws a team's gifts as chips, each with its picture and signed points. The designs run the
 * gifts through scoringGifts first, as the component itself would mark a gift of zero points as a
 * plus.
 */
import type { TeamGift } from '@/core/model/challenges/teamChallenge';
import { BoardGiftArt } from '@/overlay/boards/BoardGiftArt';
import { giftImageOf, signedPoints } from '@/overlay/boards/rules';
import { FitBox } from '@/overlay/fitting/FitBox';
import { TextLine } from '@/overlay/text/TextLine';

interface GiftChipsProps {
  gifts: readonly TeamGift[];
  images: ReadonlyMap<string, string>;
}

/**
 * Gifts past the fifth are left out, in the order given, so shrinking has to cope with five at
 * most.
 */
const mostChips = 5;

/** The gifts that help or harm a team. Many of them get smaller, as there is only so much room. */
export const GiftChips = ({ gifts, images }: GiftChipsProps) => (
  <div className="ts-chips">
    {gifts.length > 0 && (
      <FitBox shrink>
        <div className="ts-chip-rows" data-own-color="">
          {gifts.slice(0, mostChips).map((gift, index) => (
            <span key={index} className="ts-chip" data-sign={gift.points < 0 ? 'minus' : 'plus'}>
              <BoardGiftArt src={giftImageOf(gift, images)} size={20} />
              <b dir="ltr">
                <TextLine whole text={signedPoints(gift.points)} />
              </b>
            </span>
          ))}
        </div>
      </FitBox>
    )}
  </div>
);

/**
 * Negative points stay, as harm counts too: only exact zeros go.
 */
export const scoringGifts = (gifts: readonly TeamGift[]): TeamGift[] =>
  gifts.filter(({ points }) => points !== 0);
