import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import { Picture } from '@/overlay/art/Picture';

interface GalleryGiftArtProps {
  row: GoalProgress;
  lit: boolean;
  className?: string;
}

/** A gift's picture: without colour as long as it isn't lit, unless TikTok has another picture for that. */
export function GalleryGiftArt({ row, lit, className = 'gg-gift' }: GalleryGiftArtProps) {
  const ownUnlit = !lit && row.unlitImage !== '' && row.unlitImage !== row.image;
  return (
    <span className={className} data-lit={lit ? '' : undefined} data-own-unlit={ownUnlit ? '' : undefined}>
      <Picture
        className="gg-picture"
        src={ownUnlit ? row.unlitImage : row.image}
        standIn={
          <span className="gg-no-picture" data-noglow="">
            🎁
          </span>
        }
      />
    </span>
  );
}
