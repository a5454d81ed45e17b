/*
 * Paints the falling, lying and grabbed coins of a round on a canvas. Nothing is simulated from
 * frame to frame: each drawing works out places, heights and opacities from the round's timestamps
 * and the clock, so it can begin at any moment. The scene is read anew through a callback, step
 * tells whether anything still moves, and looksNew spares drawings that would look the same.
 * Pictures are kept in the sprite store under keys and made only when first needed.
 */
import { embedLtr } from '@/core/model/text/isolateLtr';
import { nameTagSprite } from '@/overlay/physics';
import { CanvasEngine, drawSprite, type Sprite } from '@/overlay/reactions';
import { coinFrame, coinFrameCount, coinShadow, coinSide, faceCoin } from './coinArt';
import { floorArt } from './floorArt';
import {
  grabbedAt,
  grabMs,
  heightOf,
  horizon,
  type LootPlace,
  type LootSpot,
  landedAfterMs,
  lootSpots,
  placeOf,
} from './layout';
import type { LootGrab, LootRound } from './rules';
import type { LootConfig } from './settings';

export interface LootScene {
  round: LootRound | null;
  /** The moment that a still shows. */
  stillAt: number | null;
}

interface Coin {
  spot: LootSpot;
  grab: LootGrab | undefined;
}

const fadeMs = 700;
/**
 * 0.9 turns a second at 24 pictures a turn, so 21.6 pictures a second.
 */
const framesPerSecond = 0.9 * coinFrameCount;
const { floor, max, min } = Math;

/**
 * Draws the coins of a round and who grabs them. All of it follows the wall clock, as the round does: an overlay that
 * was hidden meanwhile goes on where the others are.
 */
export class LootEngine extends CanvasEngine<LootConfig> {
  /**
   * The sorted coins of the round drawn last, kept so that they are not laid out again for each
   * picture.
   */
  private arranged: { round: LootRound; coins: Coin[] } | null = null;
  /** How far the coins had spun when they were last drawn. */
  private drawnSpin = 0;

  constructor(
    canvas: HTMLCanvasElement,
    config: LootConfig,
    private readonly scene: () => LootScene,
  ) {
    super(canvas, config);
  }

  /** The scene is another one. */
  show(): void {
    this.refresh();
  }

  pose(): void {
    this.refresh();
  }

  /**
   * A still has its own fixed moment, so everything that asks for the time has to ask here and not
   * Date.now().
   */
  private get clock(): number {
    return this.scene().stillAt ?? Date.now();
  }

  /**
   * In canvas units: with a unit of 2 and a coinSize of 1 it is 30. Places, shadows and tags are
   * measured by it and grow along.
   */
  private get radius(): number {
    return 15 * this.size.unit * this.config.coinSize;
  }

  protected override step(): boolean {
    const { round } = this.scene();
    if (!round) return false;
    const now = this.clock;
    const { phase, endsAt, doneAt, grabs } = round;
    const lastGrab = grabs.at(-1);
    // Three things can move: coins of a running drop, what is left fading after the end, and the
    // last grab. The last one is asked for in the 'done' phase as well, or the grab that ends a
    // round would stop halfway. It relies on grabs being listed in order of time.
    return (
      (phase === 'drop' && now < endsAt) ||
      (phase === 'done' && now - doneAt < fadeMs) ||
      (phase !== 'idle' && lastGrab !== undefined && now - lastGrab.at < grabMs)
    );
  }

  protected override get isEmpty(): boolean {
    const { round } = this.scene();
    return !round || round.phase === 'idle';
  }

  /** Coins that lie there only spin, and that takes fewer pictures a second than the screen shows. */
  protected override looksNew(): boolean {
    const { round } = this.scene();
    const now = this.clock;
    // The later of the start and the newest grab. For landedAfterMs from then on every picture
    // counts as new, since more than the spin may change.
    const since = Math.max(round?.startedAt ?? 0, round?.grabs.at(-1)?.at ?? 0);
    if (round?.phase !== 'drop' || now - since < landedAfterMs) return true;
    // The time is capped at endsAt just as in draw. Without that the spin would seem to go on
    // after the end, and equal pictures would be drawn over and over.
    return spinAt(min(now, round.endsAt)) !== this.drawnSpin;
  }

  /** Those in the distance come first, for the others to lie over them. */
  private coinsOf(round: LootRound): Coin[] {
    // Compared by identity: a grab has to arrive as a new round object, for a round changed in
    // place would keep its old coins here.
    if (this.arranged?.round !== round) {
      const grabs = new Map(round.grabs.map(grab => [grab.coin, grab]));
      // A grab names its coin by the position in this list, so grabs are matched before the
      // sorting mixes up the positions.
      const coins = lootSpots(round.seed, round.coins)
        .map((spot, coin) => ({ spot, grab: grabs.get(coin) }))
        .sort((one, other) => one.spot.depth - other.spot.depth);
      this.arranged = { round, coins };
    }
    return this.arranged.coins;
  }

  protected override draw(context: CanvasRenderingContext2D): void {
    const { round, stillAt } = this.scene();
    if (!round || round.phase === 'idle') return;
    const { size, radius } = this;
    const now = this.clock;
    const isDone = round.phase === 'done';
    // Once the time is up the coins stand, also when the host says so only later. A still is the same whenever it is made.
    const spun = spinAt(stillAt !== null ? now - round.startedAt : isDone ? now : min(now, round.endsAt));
    // Kept for looksNew, which compares the next moment with it.
    this.drawnSpin = spun;
    // Goes from 0 to 1 within 700 ms of the end: after 350 ms it is 0.5, and coins nobody took are
    // half as opaque.
    const gone = isDone ? min(1, max(0, now - round.doneAt) / fadeMs) : 0;

    const art = this.sprites.get(`floor|${size.w}|${size.h}`, () => floorArt(size, this.config.theme));
    // The floor fades in during the first 500 ms of a round, so it is at half after 250, and it
    // stays when the coins go.
    context.globalAlpha = isDone ? 1 : min(1, max(0, now - round.startedAt) / 500);
    if (art) drawSprite(context, art, size.w / 2, ((1 + horizon) / 2) * size.h);

    const grabbed: [LootGrab, LootPlace][] = [];
    for (const { spot, grab } of this.coinsOf(round)) {
      const place = placeOf(spot, radius, size);
      if (grab) {
        // Older grabs leave nothing behind, neither coin nor face, so an overlay that joins late
        // does not replay them.
        if (now - grab.at < grabMs) grabbed.push([grab, place]);
      } else if (gone < 1) {
        const height = heightOf(spot.delay, now - round.startedAt, size.h, radius);
        // A null height means that this coin has nothing to show at this moment.
        if (height !== null) this.drawCoin(context, spot, place, height, 1 - gone, spun);
      }
    }
    // After all the others, so that faces and names are never covered by coins lying nearer.
    for (const [grab, place] of grabbed) this.drawGrabbed(context, grab, place, now);
    context.globalAlpha = 1;
  }

  private drawCoin(
    context: CanvasRenderingContext2D,
    { phase, dir }: LootSpot,
    { x, y, scale }: LootPlace,
    height: number,
    opacity: number,
    spun: number,
  ): void {
    const { sprites, size, radius } = this;
    const shadow = sprites.get('shadow', coinShadow);
    if (shadow) {
      const width = 2.2 * radius * scale;
      // The higher the coin, the fainter its shadow: full on the floor, half at a quarter of the
      // scene's height, and never below a fifth, which is reached at 0.4 of it.
      context.globalAlpha = opacity * max(0.2, 1 - height / (0.5 * size.h));
      drawSprite(context, shadow, x, y + 0.85 * radius * scale, { scale: width / shadow.size });
    }
    // All of them turn on at the same moments.
    const turned = (spun * dir + floor(phase * coinFrameCount)) % coinFrameCount;
    // In JavaScript a remainder keeps its sign, so coins that turn backwards need this. With spun
    // 10, dir -1 and phase 0.25, turned is -10 + 6 = -4, which becomes frame 20.
    const frame = (turned + coinFrameCount) % coinFrameCount;
    const coin = sprites.get(`coin|${frame}`, () => coinFrame(this.coin, frame));
    context.globalAlpha = opacity;
    if (coin) drawSprite(context, coin, x, y - height, { scale });
  }

  private drawGrabbed(
    context: CanvasRenderingContext2D,
    { user: { name, avatar }, at }: LootGrab,
    place: LootPlace,
    now: number,
  ): void {
    const { sprites, size, radius } = this;
    const { scale: grown, lift, opacity } = grabbedAt(now - at);
    // Coins far back are drawn small, so a grabbed one is brought to at least 0.9 for its face to
    // be seen.
    const scale = max(place.scale, 0.9) * grown;
    const y = place.y - 5 * radius * lift;
    context.globalAlpha = opacity;
    const face = sprites.get(`face|${avatar}`, ({ picture }) => faceCoin(this.coin, picture(avatar)));
    if (face) drawSprite(context, face, place.x, y - 0.6 * radius, { scale });

    const tag = this.tagOf(name);
    if (!tag) return;
    // A sprite's size is its width, so the height comes from the proportions of its canvas.
    const height = (tag.size * tag.canvas.height) / tag.canvas.width;
    // Keeps the whole name inside: a tag 80 wide in a scene of 300 has its middle between 40 and
    // 260. One that is wider than the scene ends at the right edge.
    const x = min(size.w - tag.size / 2, max(tag.size / 2, place.x));
    // Measured from the scaled picture of the coin and not the coin alone, so the tag rises and
    // grows away with it and clears its light.
    const bottom = y - (coinSide(radius) * scale) / 2 - 0.4 * radius;
    drawSprite(context, tag, x, bottom - height / 2);
  }

  private tagOf(name: string): Sprite | null {
    const { size, config } = this;
    return this.sprites.get(`tag|${name}`, ({ letters }) => {
      const text = `${embedLtr('+1')} ${name}`;
      const tag = { text, fontSize: 8.5 * size.unit, ratio: size.ratio };
      return nameTagSprite({ ...tag, color: config.theme.accent, glow: config.glow }, letters);
    });
  }

  private get coin() {
    const { radius, size, config } = this;
    return { radius, ratio: size.ratio, theme: config.theme, glow: config.glow };
  }
}

/** How many pictures a coin has shown by then. */
const spinAt = (ms: number): number => floor((ms / 1000) * framesPerSecond);
