import {
  CanvasEngine,
  type CanvasSize,
  drawSprite,
  type Sprite,
  type SpriteParts,
} from '@/overlay/reactions';
import type { WorldBody } from './body';
import { PhysicsWorld, type WorldInput } from './PhysicsWorld';
import './balls.css';

/** A ball that is drawn as a sprite. */
export interface Pictured {
  r: number;
  /** Names all that tells its picture from another one, its size in frame units. */
  key: string;
  /** What it showed last; null at first. */
  sprite: Sprite | null;
  /** Where it was drawn last. */
  drawn?: Pick<WorldBody, 'x' | 'y' | 'angle'>;
}

const settlingSeconds = 4;
/** Balls that lie in a pile tremble by less than this. In pixels, and in radians. */
const leastMove = 0.75;
const leastTurn = 0.02;

/**
 * An effect whose balls fall and pile up in its box. The canvas is a little larger than that, or the light of balls at
 * the edge would be cut off: the element around it has the class `balls`.
 */
export abstract class BallEngine<Config, Ball extends Pictured> extends CanvasEngine<Config> {
  protected readonly world = new PhysicsWorld<Ball>({ width: 1, height: 1 });
  /** In frame units; the styles say the same. */
  protected readonly margin: number = 16;
  private options = '';
  private unit = 1;

  /** The world as the settings and the size want it; the box is added. */
  protected abstract physics(): Omit<WorldInput, 'width' | 'height'>;

  /** Draws the scene in the lengths of `box`. */
  protected abstract drawScene(context: CanvasRenderingContext2D, now: number): void;

  /** Balls have been pushed out because there were too many. */
  protected abstract evicted(bodies: readonly WorldBody<Ball>[]): void;

  /** Where the balls are, in place of `size`. */
  protected get box(): CanvasSize {
    const { w, h, unit, ratio } = this.size;
    const margins = 2 * this.margin * unit;
    return { w: Math.max(1, w - margins), h: Math.max(1, h - margins), unit, ratio };
  }

  protected override get isEmpty(): boolean {
    return this.world.count() === 0;
  }

  /** Nothing that is in the scene is to stay. */
  clear(): void {
    this.world.clear();
    this.refresh();
  }

  /** The stage has grown or shrunk, and what lies in the box goes with it. */
  protected scale(by: number): void {
    this.world.scale(by);
    for (const { tag } of this.world.bodies()) tag.r *= by;
  }

  protected override changed(): void {
    const { w: width, h: height, unit } = this.box;
    if (unit !== this.unit) this.scale(unit / this.unit);
    this.unit = unit;
    const options = { ...this.physics(), width, height };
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

  protected override draw(context: CanvasRenderingContext2D, now: number): void {
    const { unit, ratio } = this.size;
    // In whole pixels.
    const margin = Math.round(this.margin * unit * ratio) / ratio;
    context.translate(margin, margin);
    this.drawScene(context, now);
  }

  /** A ball's picture, drawn anew when the settings have changed or a face has arrived. */
  protected pictureOf(ball: Ball, draw: (parts: SpriteParts) => Sprite | null): Sprite | null {
    ball.sprite = this.sprites.get(ball.key, draw) ?? ball.sprite;
    return ball.sprite;
  }

  /** Most balls lie in a pile: they are drawn where they were, on whole pixels, until they have really moved. */
  protected drawBall(
    context: CanvasRenderingContext2D,
    { x, y, angle, tag }: WorldBody<Ball>,
    sprite: Sprite,
    scale = 1,
  ): void {
    const { drawn } = tag;
    const { ratio } = this.size;
    const hasMoved =
      !drawn ||
      Math.hypot(x - drawn.x, y - drawn.y) * ratio > leastMove ||
      Math.abs(angle - drawn.angle) > leastTurn;
    const place = hasMoved ? { x, y, angle } : drawn;
    tag.drawn = place;
    drawSprite(context, sprite, place.x, place.y, { angle: place.angle, scale, onPixels: ratio });
  }
}
