import { isPaused } from '@/core/frameLoop';
import { CanvasEngine, type Sprite, type SpriteParts } from '@/overlay/reactions';
import type { WorldBody } from './body';
import { PhysicsWorld, type WorldInput } from './PhysicsWorld';

/** A ball that is drawn as a sprite. */
export interface Pictured {
  /** Names all that tells its picture from another one. */
  key: string;
  /** What it showed last; null at first. */
  sprite: Sprite | null;
}

/** More at once, such as after a change of settings, would hold up a frame. */
const picturesInAFrame = 3;
const settlingSeconds = 4;

/** An effect whose balls fall and pile up in its box. */
export abstract class BallEngine<Config, Ball extends Pictured> extends CanvasEngine<Config> {
  protected readonly world = new PhysicsWorld<Ball>({ width: 1, height: 1 });
  private options = '';
  private picturesLeft = picturesInAFrame;

  /** The world as the settings and the size want it; the box is added. */
  protected abstract physics(): Omit<WorldInput, 'width' | 'height'>;

  /** Balls have been pushed out because there were too many. */
  protected abstract evicted(bodies: readonly WorldBody<Ball>[]): void;

  /** Nothing that is in the scene is to stay. */
  clear(): void {
    this.world.clear();
    this.refresh();
  }

  protected override changed(): void {
    const options = { ...this.physics(), width: this.size.w, height: this.size.h };
    const key = JSON.stringify(options);
    // A pile at rest wakes for this alone, and not because it is drawn in other colours.
    if (key === this.options) return;
    this.options = key;
    this.evicted(this.world.configure(options));
  }

  /** Lets the balls of a still fall into place. */
  protected settle(): void {
    for (let tenth = 0; tenth < 10 * settlingSeconds; tenth++) this.world.step(0.1);
  }

  /** To be called at the start of each `draw`. */
  protected beginPictures(): void {
    this.picturesLeft = isPaused(this.canvas) ? Number.POSITIVE_INFINITY : picturesInAFrame;
  }

  /** Whether balls may still show an old picture: `step` must then go on. */
  protected get arePicturesBehind(): boolean {
    return this.picturesLeft <= 0;
  }

  /** A ball's picture, drawn anew when the settings have changed or a face has arrived; meanwhile it keeps the old one. */
  protected pictureOf(ball: Ball, draw: (parts: SpriteParts) => Sprite | null): Sprite | null {
    if (ball.sprite && this.arePicturesBehind) return ball.sprite;
    const found = this.sprites.get(ball.key, parts => {
      this.picturesLeft -= 1;
      return draw(parts);
    });
    ball.sprite = found ?? ball.sprite;
    return ball.sprite;
  }
}
