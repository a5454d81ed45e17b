import { LruMap } from '@/core/LruMap';
import { imageFailed, loadImage } from '@/overlay/reactions';

/** The picture of a viewer: null until it is there. */
export interface ViewerFace {
  address: string;
  picture: HTMLImageElement | null;
  failed: boolean;
}

const avatarCacheSize = 200;

/**
 * The pictures of those who like. Each heart keeps hold of its own: hundreds of viewers at once would otherwise push
 * each other's pictures out, and have them fetched anew in every frame.
 */
export class ViewerFaces {
  private readonly faces = new LruMap<string, ViewerFace>(avatarCacheSize);

  /** Begins to fetch it, also once more when a minute has passed since it failed. */
  get(address: string): ViewerFace {
    const known = this.faces.get(address);
    if (known && !known.failed) return known;
    const face = known ?? this.faces.set(address, { address, picture: null, failed: false });
    const look = () => {
      face.picture = loadImage(address, look);
      face.failed = imageFailed(address);
    };
    look();
    return face;
  }
}
