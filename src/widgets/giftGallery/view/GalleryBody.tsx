/*
 * Arranges the parts of the gallery around a single gift, in the order that the design's layout
 * asks for. Parts about the gallery as a whole get the view, those about the gift get its row, and
 * some get both. Progress, leader and call to action return null by themselves when they are
 * switched off, so no layout asks about those settings.
 */
import { GalleryGiftArt } from './GalleryGiftArt';
import { GalleryCallToAction, GalleryGiftName, GalleryLeader, GalleryProgress } from './GalleryGiftLines';
import { GalleryCountdown, GalleryCounter, GalleryLeague, GalleryTitle } from './GalleryHeadline';
import { GalleryMeter } from './GalleryMeter';
import { GalleryStage } from './GalleryStage';
import type { GalleryGiftProps } from './galleryView';

/** One gift at a time, in the layout of the design. */
export function GalleryBody(gift: GalleryGiftProps) {
  const { view, row } = gift;
  const { layout, meter } = view.settings.theme;
  switch (layout) {
    // A thermometer stands inside gg-show with the stage, any other meter follows the name. The
    // two conditions exclude each other, so the meter is placed once.
    case 'card':
      return (
        <>
          <span className="gg-head">
            <GalleryLeague view={view} />
            <GalleryCounter view={view} />
          </span>
          <GalleryTitle view={view} />
          <span className="gg-show">
            <GalleryStage {...gift} />
            {meter === 'thermo' && <GalleryMeter kind={meter} row={row} />}
          </span>
          <GalleryGiftName row={row} />
          {meter !== 'thermo' && <GalleryMeter kind={meter} row={row} />}
          <span className="gg-line">
            <GalleryProgress {...gift} />
            <GalleryLeader {...gift} />
          </span>
          <GalleryCallToAction {...gift} />
          <GalleryCountdown view={view} />
        </>
      );
    // The lines of the gift go into gg-main and those of the gallery into gg-side.
    case 'ticker':
      return (
        <>
          <span>
            <GalleryStage {...gift} />
          </span>
          <span className="gg-main">
            <GalleryGiftName row={row} />
            <GalleryMeter kind={meter} row={row} />
            <span className="gg-line">
              <GalleryProgress {...gift} />
              <GalleryLeader {...gift} />
            </span>
            <GalleryCallToAction {...gift} />
          </span>
          <span className="gg-side">
            <GalleryTitle view={view} />
            <GalleryCounter view={view} />
            <GalleryLeague view={view} />
            <GalleryCountdown view={view} />
          </span>
        </>
      );
    // Draws the picture without the stage. The key changes with the gift, so React mounts a new
    // span for each one instead of updating the old.
    case 'pill':
      return (
        <>
          <span key={row.key} className="gg-swap">
            <GalleryGiftArt row={row} lit={row.lit} />
          </span>
          <GalleryCounter view={view} />
          <span className="gg-side">
            <GalleryTitle view={view} />
            <GalleryCountdown view={view} />
          </span>
        </>
      );
    // Takes every layout not named above. Progress sits as a badge in gg-show, and no meter is
    // placed here.
    default:
      return (
        <>
          <span className="gg-head">
            <GalleryCounter view={view} />
            <GalleryLeague view={view} />
          </span>
          <GalleryTitle view={view} />
          <span className="gg-show">
            <GalleryStage {...gift} />
            <span className="gg-badge" data-own-color="">
              <GalleryProgress {...gift} />
            </span>
          </span>
          <GalleryGiftName row={row} />
          <GalleryLeader {...gift} />
          <GalleryCallToAction {...gift} />
          <GalleryCountdown view={view} />
        </>
      );
  }
}
