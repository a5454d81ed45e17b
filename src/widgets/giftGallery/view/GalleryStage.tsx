import { GalleryGiftArt } from './GalleryGiftArt';
import { GalleryRing } from './GalleryRing';
import type { GalleryGiftProps } from './galleryView';

/** The gift whose turn it is, on its pedestal. */
export const GalleryStage = ({ view, row }: GalleryGiftProps) => (
  <span className="gg-stage">
    {view.settings.theme.meter === 'ring' && <GalleryRing progress={row.progress} />}
    <i className="gg-pedestal" />
    <span key={row.key} className="gg-swap">
      <GalleryGiftArt row={row} lit={row.lit} />
    </span>
  </span>
);
