/*
 * Runs the bombs from a gift to the explosion. `drop` starts an entrance that is only drawn; when
 * it is over, `step` puts a body into the physics world and arms its fuse. A body leaves through a
 * burnt fuse, the chain that `detonateAll` queues, or eviction from a full pile, and each of these
 * leaves a blast that is drawn until it fades. The base class supplies the world, the clock and
 * the sprite cache, and `step` tells it whether another frame is needed. Whatever adds work from
 * outside a frame has to wake it.
 */
import { coinTier, cooldownPassed, reachedCap } from '@/core/model/effects/reactionRules';
import { initialOf } from '@/core/model/text/format';
import { BallEngine, coinSprite, type Pictured, type WorldBody } from '@/overlay/physics';
import { drawSprite, type Sprite, type SpriteParts, sampleReaction } from '@/overlay/reactions';
import { blastFrame, blastFrames, blastSize } from './blastFrame';
import { dressBomb } from './dressBomb';
import { introAt, introMs, introScale, pulseAt, pulseMs } from './rules';
import type { BombConfig } from './settings';

/** What one gift drops. */
export interface BombDrop {
  avatar: string;
  name: string;
  /** Its picture, or nothing. */
  gift: string;
  coins: number;
}

interface Bomb extends Pictured {
  drop: BombDrop;
  /** Its fuse burns from then on. */
  armedAt: number;
}

/**
 * An entrance lives outside the world, so it neither collides nor counts towards the most bombs.
 * Its sprite keys are made once, at the drop.
 */
interface BombIntro {
  drop: BombDrop;
  x: number;
  y: number;
  r: number;
  born: number;
  keys: Record<'gift' | 'face', string>;
}

interface BombBlast {
  x: number;
  y: number;
  size: number;
  born: number;
}

const mostIntros = 12;
const mostBlasts = 16;
const mostInPreview = 10;
const blastMs = 720;
const betweenChainedMs = 110;
const { max, min, random } = Math;

/** Drops a bomb with the sender's face for each gift; they pile up until they explode. */
export class BombEngine extends BallEngine<BombConfig, Bomb> {
  /** On the ground, an explosion reaches far below the box. */
  protected override readonly margin = 40;
  private intros: BombIntro[] = [];
  private blasts: BombBlast[] = [];
  /** The bombs that a dear gift has set off, one after another. */
  private chain: { at: number; id: number }[] = [];
  /**
   * Runs on from call to call, so that samples in a row ask for different examples.
   */
  private samples = 0;

  constructor(
    canvas: HTMLCanvasElement,
    config: BombConfig,
    private readonly preview: boolean,
  ) {
    super(canvas, config);
  }

  drop(drop: BombDrop): void {
    const { box, radius: r } = this;
    // The bomb of the gift that sets off the others is the first of the next pile.
    if (reachedCap(drop.coins, this.config.detonateAt)) this.detonateAll();
    // Starts between 22% and 78% of the width, away from the sides. At least 2 radii from the top
    // leave room for the entrance, which is drawn at 1.6 times the radius.
    const intro = {
      drop,
      x: box.w * (0.22 + 0.56 * random()),
      y: max(2 * r, 0.3 * box.h),
      r,
      born: this.now,
      keys: { gift: keyOf('gift', drop, r / box.unit), face: keyOf('face', drop, r / box.unit) },
    };
    // Keeps the newest 12; in a flood the oldest entrances go without ever becoming bombs.
    this.intros = [...this.intros, intro].slice(-mostIntros);
    this.wake();
  }

  detonateAll(): void {
    const { now } = this;
    // Five bombs go off 0, 110, 220, 330 and 440 ms from now. Ids are queued instead of bodies,
    // because a bomb may be gone before its turn; `boom` then does nothing.
    const set = this.world.bodies().map(({ id }, place) => ({ at: now + betweenChainedMs * place, id }));
    this.chain.push(...set);
    this.wake();
  }

  sample(): void {
    this.drop(sampleDrop(this.samples++));
  }

  pose(): void {
    const { world, box, radius: r } = this;
    // Posing again must not add a second pile.
    if (world.count() > 0) return;
    for (let index = 0; index < 6; index++) {
      const x = box.w * (0.18 + 0.13 * index);
      const y = 0.4 * box.h - (index % 2) * 2 * r;
      // Late enough for none to pulse, whatever the fuse.
      const armedAt = this.now + pulseMs;
      world.add({ x, y, r, tag: this.newBomb(sampleDrop(index + 1), r, armedAt) });
    }
    this.settle();
    // The blast is born 252 ms in the past, so that the still shows it opened: frame 4 of 14 (0.35
    // × 14 = 4.9).
    const born = this.now - 0.35 * blastMs;
    this.blasts.push({ x: 0.7 * box.w, y: 0.45 * box.h, size: 6 * r, born });
    this.refresh();
  }

  override clear(): void {
    this.intros = [];
    this.blasts = [];
    this.chain = [];
    super.clear();
  }

  protected override forget(hiddenMs: number): void {
    // The hidden time counts as burnt. Such bombs are removed without `explode`, so nobody comes
    // back to a row of old bangs; those without a fuse have no end and stay.
    const ended = this.world.bodies().filter(({ tag }) => this.endOf(tag) <= this.now + hiddenMs);
    for (const { id } of ended) this.world.remove(id);
    this.intros = [];
    this.blasts = [];
    this.chain = [];
  }

  /**
   * 20 units at normal size, but at most 15% of the shorter side: in a box 100 high with a unit of
   * 1 a bomb gets 15, not 20.
   */
  private get radius(): number {
    const { w, h, unit } = this.box;
    return min(20 * unit * this.config.size, 0.15 * min(w, h));
  }

  protected override scale(by: number): void {
    super.scale(by);
    // Entrances are not bodies of the world, so their lengths have to follow the stage here.
    for (const intro of this.intros) for (const length of ['x', 'y', 'r'] as const) intro[length] *= by;
  }

  protected override physics() {
    const { theme, maxBombs } = this.config;
    return {
      gravity: theme.gravity * this.box.unit,
      bounce: theme.bounce,
      friction: 0.3,
      maxBodies: this.preview ? min(mostInPreview, maxBombs) : maxBombs,
    };
  }

  /**
   * Bombs pushed out of a full pile explode instead of vanishing.
   */
  protected override evicted(bodies: readonly WorldBody<Bomb>[]): void {
    for (const body of bodies) this.explode(body);
  }

  protected override step(now: number, sinceLast: number): boolean {
    const { world, config, chain } = this;
    this.release(now);
    // Looks only at the head of the queue, and loops because a late frame may find several due.
    while (chain[0] && chain[0].at <= now) this.boom(chain.shift()!.id);
    const burnt = world.bodies().filter(({ tag }) => cooldownPassed(tag.armedAt, config.fuse, now));
    for (const { id } of burnt) this.boom(id);
    const isAwake = world.step(sinceLast / 1000);
    this.blasts = this.blasts.filter(({ born }) => now - born < blastMs);

    // Without bombs, or without a fuse, this is infinity: nothing pulses and no wake-up is set.
    const nextEnd = min(...world.bodies().map(({ tag }) => this.endOf(tag)));
    const isPulsing = nextEnd - now < pulseMs;
    // A pile at rest wakes in time for the first bomb to pulse.
    if (!isPulsing && Number.isFinite(nextEnd)) this.wakeIn(nextEnd - pulseMs - now);
    // False lets the engine rest. A bomb armed at 2100 with a fuse of 12 seconds has by then asked
    // to be woken at 12300, when its pulse begins.
    return isAwake || isPulsing || this.intros.length > 0 || this.blasts.length > 0 || chain.length > 0;
  }

  protected override get isEmpty(): boolean {
    return super.isEmpty && this.intros.length + this.blasts.length === 0;
  }

  private endOf({ armedAt }: Bomb): number {
    const { fuse } = this.config;
    return fuse > 0 ? armedAt + 1000 * fuse : Number.POSITIVE_INFINITY;
  }

  /**
   * The key holds the radius in units rather than pixels, so a stage that grows does not change
   * it.
   */
  private newBomb(drop: BombDrop, r: number, armedAt: number): Bomb {
    return { drop, r, armedAt, key: keyOf('bomb', drop, r / this.box.unit), sprite: null };
  }

  /** Lets those go whose entrance is over. */
  private release(now: number): void {
    const due = this.intros.filter(({ born }) => now - born >= introMs);
    if (due.length === 0) return;
    this.intros = this.intros.filter(intro => !due.includes(intro));
    const { unit } = this.box;
    for (const { drop, x, y, r } of due) {
      const vx = (2 * random() - 1) * 130 * unit;
      const tag = this.newBomb(drop, r, now);
      // `add` returns the bodies that had to make room, and they must be handed on here to
      // explode. The bomb hops up a little and spins at the rate at which it would roll.
      this.evicted(this.world.add({ x, y, r, vx, vy: -80 * unit, spin: vx / r, tag }).evicted);
    }
  }

  /** Nothing if it has exploded already. */
  private boom(id: number): void {
    const body = this.world.remove(id);
    if (!body) return;
    this.explode(body);
    this.blasts = this.blasts.slice(-mostBlasts);
  }

  /**
   * Expects a body that has already left the world. With a radius of 20 the explosion is drawn 120
   * wide.
   */
  private explode({ x, y, tag: { r } }: WorldBody<Bomb>): void {
    this.blasts.push({ x, y, size: 6 * r, born: this.now });
    this.world.blast(x, y, 7 * r, 540 * this.box.unit);
  }

  protected override drawScene(context: CanvasRenderingContext2D, now: number): void {
    for (const body of this.world.bodies()) {
      const { x, y, tag } = body;
      const sprite = this.pictureOf(tag, parts => this.drawFace(tag.drop, tag.r, false, parts));
      if (!sprite) continue;
      const pulse = pulseAt(this.endOf(tag) - now, now);
      this.drawBall(context, body, sprite, 1 + pulse);
      if (pulse === 0) continue;
      // The pulse peaks at 0.09; times 11 that is about 1, so the red reaches an opacity of about
      // 0.35.
      context.globalAlpha = 0.35 * pulse * 11;
      context.fillStyle = '#ff2a1a';
      context.beginPath();
      context.arc(x, y, 0.86 * tag.r * (1 + pulse), 0, 2 * Math.PI);
      context.fill();
      context.globalAlpha = 1;
    }
    for (const intro of this.intros) this.drawIntro(context, intro, now);
    this.drawBlasts(context, now);
  }

  private drawIntro(
    context: CanvasRenderingContext2D,
    { drop, x, y, r, born, keys }: BombIntro,
    now: number,
  ): void {
    const { scale, giftOpacity, faceOpacity } = introAt(now - born);
    for (const [kind, opacity] of [
      ['gift', giftOpacity],
      ['face', faceOpacity],
    ] as const) {
      // Both pictures are asked for even at opacity 0, so the face is requested while the gift
      // still shows. They are made 1.6 times as large as the bomb and only ever shrink to its
      // size.
      const sprite = this.sprites.get(keys[kind], parts =>
        this.drawFace(drop, introScale * r, kind === 'gift', parts),
      );
      if (!sprite || opacity === 0) continue;
      context.globalAlpha = opacity;
      drawSprite(context, sprite, x, y, { scale });
    }
    context.globalAlpha = 1;
  }

  private drawFace(drop: BombDrop, r: number, giftFace: boolean, parts: SpriteParts): Sprite | null {
    const { theme, glow } = this.config;
    const { ratio } = this.box;
    const coin = {
      r,
      ratio,
      giftFace,
      glow,
      avatar: giftFace ? null : parts.picture(drop.avatar),
      name: drop.name,
      gift: giftFace ? parts.picture(drop.gift) : null,
      tier: coinTier(drop.coins),
      ball: theme.ball,
      halo: theme.halo,
      haloColor: glow.tint,
    };
    const sprite = coinSprite(coin, parts.letters);
    return sprite && dressBomb(sprite, r, ratio, theme.id);
  }

  private drawBlasts(context: CanvasRenderingContext2D, now: number): void {
    const { theme } = this.config;
    // Neon and candy add their light to what is below. The classic bomb must cover it, as added
    // smoke would brighten the scene.
    context.globalCompositeOperation = theme.id === 'bomb' ? 'source-over' : 'lighter';
    for (const { x, y, size, born } of this.blasts) {
      // Halfway, at 360 ms, this is frame 7. Frame 14 would be past the last picture.
      const frame = Math.floor(((now - born) / blastMs) * blastFrames);
      if (frame >= blastFrames) continue;
      const sprite = this.sprites.get(`blast|${frame}`, () => blastFrame(theme, frame));
      if (sprite) drawSprite(context, sprite, x, y, { scale: size / blastSize });
    }
    context.globalCompositeOperation = 'source-over';
  }
}

/**
 * Names what a picture depends on, so equal ones share a sprite: the tier instead of the exact
 * coins, and the initial instead of the whole name.
 */
const keyOf = (
  kind: 'bomb' | 'face' | 'gift',
  { avatar, name, gift, coins }: BombDrop,
  size: number,
): string =>
  [kind, ...(kind === 'gift' ? [gift] : [avatar, initialOf(name)]), coinTier(coins), size.toFixed(2)].join(
    '|',
  );

function sampleDrop(index: number): BombDrop {
  const { viewer, gift } = sampleReaction(index);
  return { avatar: viewer.avatar, name: viewer.name, gift: gift.image, coins: gift.coins };
}
