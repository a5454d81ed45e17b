import { LruMap } from '@/core/LruMap';
import { lettersReady } from './letters';
import { askAgainMs, imageFailed, loadImage } from './pictures';

/** A drawing that is made once and then copied to the canvas in every frame. */
export interface Sprite {
  canvas: HTMLCanvasElement;
  /** Its width on the scene. */
  size: number;
}

/** What a sprite is made of. Whatever comes only later has the sprite drawn again. */
export interface SpriteParts {
  /** Null while the picture isn't there. */
  picture: (address: string) => HTMLImageElement | null;
  /** To be called for a text before it is written; the font as a canvas takes it. */
  letters: (font: string, text: string) => void;
}

interface Entry {
  sprite: Sprite | null;
  /** When it is to be drawn again. */
  drawAt: number;
  renew: () => void;
}

/** Sprites by a key that names all that tells one from another; those that were used last are kept. */
export class SpriteCache {
  /** Whether some that are to be drawn again still show what they were. */
  isBehind = false;
  private readonly entries: LruMap<string, Entry>;
  private redrawsLeft = Number.POSITIVE_INFINITY;

  /** `onRenewed` is called when a sprite has to be drawn again, which the next `get` does. */
  constructor(
    limit: number,
    private readonly onRenewed: () => void,
  ) {
    this.entries = new LruMap(limit);
  }

  /** From now on only so many are drawn again: all at once, such as after a change of settings, would hold up a frame. */
  beginFrame(mostRedraws: number): void {
    this.redrawsLeft = mostRedraws;
    this.isBehind = false;
  }

  get(key: string, draw: (parts: SpriteParts) => Sprite | null): Sprite | null {
    const entry = this.entries.get(key) ?? this.entries.set(key, this.newEntry());
    if (Date.now() < entry.drawAt) return entry.sprite;
    if (entry.sprite && this.redrawsLeft <= 0) {
      this.isBehind = true;
      return entry.sprite;
    }
    this.redrawsLeft -= 1;
    entry.drawAt = Number.POSITIVE_INFINITY;
    const picture = (address: string) => {
      const found = loadImage(address, entry.renew);
      if (!found && imageFailed(address)) entry.drawAt = Date.now() + askAgainMs;
      return found;
    };
    const letters = (font: string, text: string) => void lettersReady(font, text, entry.renew);
    entry.sprite = draw({ picture, letters }) ?? entry.sprite;
    return entry.sprite;
  }

  /** Has each drawn again when it is next asked for. */
  renew(): void {
    for (const entry of this.entries.values()) entry.drawAt = 0;
  }

  private newEntry(): Entry {
    const entry: Entry = {
      sprite: null,
      drawAt: 0,
      renew: () => {
        entry.drawAt = 0;
        this.onRenewed();
      },
    };
    return entry;
  }
}
