/*
 * Turns gifts into balls that a swinging barrel shoots into a physics box, where they bounce, pile
 * up and fade. Firing only puts shots in a queue. Each step takes the due ones off it, moves the
 * world and the trails, turns balls that leave the world into fades, and says whether more frames
 * are needed. Drawing then paints from those same lists, which it never shortens, so what has
 * expired must be dropped in the step before it. Moments are in milliseconds, while the theme's
 * period, the lifetime and the physics steps are in seconds.
 */
import { clampCount, coinTier, scaleByCount } from '@/core/model/effects/reactionRules';
import { initialOf } from '@/core/model/text/format';
import { embedLtr } from '@/core/model/text/isolateLtr';
import {
  BallEngine,
  coinGlowDot,
  coinSprite,
  nameTagSprite,
  type Pictured,
  type WorldBody,
} from '@/overlay/physics';
import { drawSprite, type Sprite, type SpriteParts, sampleReaction } from '@/overlay/reactions';
import { fadeEdges } from './fadeEdges';
import { barrelOf, directionOf, launchSpeed } from './rules';
import type { CannonConfig } from './settings';
import { Trails } from './Trails';

/** What one gift fires. */
export interface CannonShot {
  avatar: string;
  name: string;
  /** Its picture, or nothing. */
  gift: string;
  /** What one gift of a combo is worth. */
  coinsEach: number;
  count: number;
}

interface CannonBall extends Pictured {
  shot: CannonShot;
  firedAt: number;
  /** Says for a moment whose it is. */
  isNamed: boolean;
}

/** The parts of the cannon's picture that move with its shots. */
export interface CannonParts {
  barrel: () => HTMLElement | null;
  recoil: () => HTMLElement | null;
}

/**
 * A ball that has left the world, held at its last place and angle. Physics no longer moves it.
 */
interface Fade {
  x: number;
  y: number;
  angle: number;
  sprite: Sprite;
  at: number;
}

const betweenBallsMs = 70;
/**
 * At 70 ms a ball, a full queue is shot in 2.8 seconds.
 */
const mostWaiting = 40;
const mostInPreview = 16;
const nameSeconds = 1.8;
const fadeMs = 500;
const flashMs = 280;
const flashPixels = 128;
const { max, min, PI, sin } = Math;

/** Fires balls with the senders' faces, which pile up in the box until they fade. */
export class CannonEngine extends BallEngine<CannonConfig, CannonBall> {
  /** Balls that are still to come, and when the next one is due. */
  private waiting: CannonShot[] = [];
  private nextAt = 0;
  private readonly trails = new Trails();
  private fades: Fade[] = [];
  private flashes: { x: number; y: number; at: number }[] = [];
  /** Only while frames are drawn: after a rest the barrel goes on from where it stood. */
  private swungSeconds = 0;
  private aim = 0;
  private samples = 0;

  constructor(
    canvas: HTMLCanvasElement,
    config: CannonConfig,
    private readonly parts: CannonParts,
    private readonly preview: boolean,
  ) {
    super(canvas, config);
  }

  fire(shot: CannonShot): void {
    const balls = clampCount(shot.count, this.config.comboBalls);
    // After a pause the due time lies in the past, and step would shoot one ball for every 70 ms
    // missed. But max also keeps the gap to the last ball: one shot at 1000 makes the next due at
    // 1070, so a gift at 1030 waits for that, while a gift at 5000 is due at once.
    if (this.waiting.length === 0) this.nextAt = max(this.nextAt, this.now);
    // In a flood of gifts the newest are seen, and at once.
    this.waiting = [...this.waiting, ...Array<CannonShot>(balls).fill(shot)].slice(-mostWaiting);
    // Balls leave the queue only in step, so frames must run again if the engine was at rest.
    this.wake();
  }

  sample(): void {
    this.fire(sampleShot(this.samples++));
  }

  /**
   * Lays seven sample balls into an empty box and lets them settle. A box that already holds balls
   * is left as it is.
   */
  pose(): void {
    const { world, box } = this;
    if (world.count() > 0) return;
    for (let index = 0; index < 7; index++) {
      const ball = this.newBall(sampleShot(index + 3));
      // A new ball counts as just fired, so its name would show above the resting pile.
      ball.isNamed = false;
      // Spreads the balls without chance, so the pose comes out the same each time. Index 3 gives
      // 111 % 70 = 41, so 0.56 of the width, and all seven stay between 0.15 and 0.6. Each starts
      // one radius higher than the one before.
      const x = box.w * (0.15 + ((37 * index) % 70) / 100);
      this.evicted(world.add({ x, y: 0.3 * box.h - index * ball.r, r: ball.r, tag: ball }).evicted);
    }
    this.settle();
    this.refresh();
  }

  override clear(): void {
    // Otherwise step would go on shooting what was queued before the clear.
    this.waiting = [];
    this.trails.clear();
    this.fades = [];
    this.flashes = [];
    super.clear();
  }

  /**
   * Catches up after hidden time by judging ages as if it had already passed. With a lifetime of
   * 60, a ball fired at 10000 is gone if now is 20000 and 55000 ms were hidden, as its age is 65
   * seconds. These balls go without a fade, and short-lived effects and queued shots are dropped
   * instead of being played late.
   */
  protected override forget(hiddenMs: number): void {
    for (const { id } of this.tooOld(this.now + hiddenMs)) this.world.remove(id);
    for (const { tag } of this.world.bodies()) tag.isNamed = false;
    this.waiting = [];
    this.trails.clear();
    this.fades = [];
    this.flashes = [];
  }

  protected override physics() {
    const { theme, maxBalls } = this.config;
    return {
      gravity: theme.gravity * this.box.unit,
      bounce: theme.bounce,
      friction: theme.friction,
      maxBodies: this.preview ? min(mostInPreview, maxBalls) : maxBalls,
      walls: { ceiling: true },
    };
  }

  protected override evicted(bodies: readonly WorldBody<CannonBall>[]): void {
    for (const { x, y, angle, tag } of bodies) {
      // A ball that was never drawn has no sprite yet, so there is nothing to fade.
      if (tag.sprite) this.fades.push({ x, y, angle, sprite: tag.sprite, at: this.now });
    }
  }

  protected override step(now: number, sinceLast: number): boolean {
    const { world, config, trails, waiting } = this;
    const { swing, period } = config.theme;
    this.swungSeconds += sinceLast / 1000;
    // Swings between -swing and +swing degrees. With a swing of 20 and a period of 4, the aim is
    // 20 after one second, 0 after two and -20 after three. It is set before the shots, so they
    // leave along the barrel as this frame shows it.
    this.aim = swing * sin((2 * PI * this.swungSeconds) / period);
    // The due time moves on by the fixed gap and not from now, so a late frame catches up. If a
    // ball was due at 1000 and the frame comes at 1150, those of 1000, 1070 and 1140 are shot
    // together and the next is due at 1210.
    for (; waiting.length > 0 && now >= this.nextAt; this.nextAt += betweenBallsMs) {
      this.shoot(waiting.shift()!, now);
    }
    const isAwake = world.step(sinceLast / 1000);
    this.letGo(now);
    trails.move(now);
    this.leaveTrails(now);
    this.fades = this.fades.filter(({ at }) => now - at < fadeMs);
    this.flashes = this.flashes.filter(({ at }) => now - at < flashMs);
    const barrel = this.parts.barrel();
    if (barrel) barrel.style.transform = `rotate(${this.aim.toFixed(2)}deg)`;

    // Sleeping balls alone need no frames, but a young one does until its name has had time to
    // fade out, or the tag would stay on the resting picture.
    const isBusy =
      isAwake ||
      waiting.length > 0 ||
      this.fades.length > 0 ||
      this.flashes.length > 0 ||
      !trails.isEmpty ||
      world.bodies().some(({ tag }) => now - tag.firedAt < 1000 * nameSeconds);
    // A resting pile must still age, so a timer is set for the first ball to expire: with a
    // lifetime of 60, one fired at 10000 and seen at 12000 wakes the engine in 58 seconds. This
    // counts on the world listing its bodies from oldest to newest.
    const [oldest] = world.bodies();
    if (!isBusy && oldest && config.lifetime > 0) {
      this.wakeIn(max(0, oldest.tag.firedAt + 1000 * config.lifetime - now));
    }
    return isBusy;
  }

  protected override get isEmpty(): boolean {
    // Trails, fades and flashes can outlast the last ball, so they count as contents too.
    const { trails, fades, flashes } = this;
    return super.isEmpty && trails.isEmpty && fades.length + flashes.length === 0;
  }

  /** The cannon itself always stands there. */
  protected override get isBlank(): boolean {
    return false;
  }

  private tooOld(now: number): WorldBody<CannonBall>[] {
    const lifeMs = 1000 * this.config.lifetime;
    // A lifetime of 0 means that balls never get too old. The age may equal the lifetime, because
    // the timer from step is set for exactly that moment.
    return lifeMs > 0 ? this.world.bodies().filter(({ tag }) => now - tag.firedAt >= lifeMs) : [];
  }

  /** Balls that are too old, and the oldest one of a pile that is too high. */
  private letGo(now: number): void {
    const { world, box } = this;
    const old = this.tooOld(now);
    const [oldest] = world.bodies();
    // At most one ball a frame goes for height, only when none has expired, and the last three
    // stay even if they are large enough to fill a flat box.
    if (old.length === 0 && oldest && world.count() > 3 && world.pileReaches(0.12 * box.h)) old.push(oldest);
    for (const { id } of old) world.remove(id);
    this.evicted(old);
  }

  private leaveTrails(now: number): void {
    const { config, box } = this;
    const { gravity, trail } = config.theme;
    // Smoke comes from the muzzle in shoot, not from flying balls.
    if (trail === 'smoke') return;
    const kind = trail === 'embers' ? 'ember' : 'spark';
    // The speed that a fall from rest gains in 0.35 seconds, so slow rolling leaves no trail.
    const fast = 0.35 * gravity * box.unit;
    for (const { sleeping, x, y, vx, vy, r } of this.world.bodies()) {
      if (sleeping || Math.hypot(vx, vy) < fast || Math.random() > 0.65) continue;
      const place = { x: x + (Math.random() - 0.5) * r, y: y + (Math.random() - 0.5) * r };
      // Bits drift back at 8% of the ball's speed, and 20 upward because y grows downward. A ball
      // at 300, -500 leaves one at -24, 20.
      this.trails.add(kind, { ...place, vx: -0.08 * vx, vy: -0.08 * vy - 20 }, now, box.unit);
    }
  }

  private newBall(shot: CannonShot): CannonBall {
    const { config, box } = this;
    const usual = 11 * box.unit * config.ballSize;
    const wanted = scaleByCount(usual, shot.coinsEach, config.sizeByValue);
    // The cap is 16% of the shorter side, and the floor of 4 wins over it. In a box of 70 by 260 a
    // wanted radius of 20 becomes 11.2. If the shorter side is 20, the cap would be 3.2 and the
    // result is 4.
    const r = max(4, min(wanted, 0.16 * min(box.w, box.h)));
    // Holds what sets one ball's picture apart from another's. The radius goes in relative to the
    // unit: 22 at unit 2 and 11 at unit 1 both give 11.00.
    const key = [
      'ball',
      shot.avatar,
      initialOf(shot.name),
      shot.gift,
      coinTier(shot.coinsEach),
      (r / box.unit).toFixed(2),
    ].join('|');
    return { shot, r, key, sprite: null, firedAt: this.now, isNamed: shot.name !== '' };
  }

  private shoot(shot: CannonShot, now: number): void {
    const { config, box, trails } = this;
    const ball = this.newBall(shot);
    // The spread goes to both sides: an aim of 10 with a spread of 6 shoots between 4 and 16
    // degrees.
    const { x, y } = directionOf(this.aim + config.spread * (2 * Math.random() - 1));
    const speed = launchSpeed(config.theme.gravity * box.unit, box.h, config.power);
    const barrel = barrelOf(box);
    const muzzle = { x: barrel.x + x * barrel.length, y: barrel.y + y * barrel.length };
    const spin = 16 * Math.random() - 8;
    const { evicted } = this.world.add({
      ...muzzle,
      r: ball.r,
      vx: x * speed,
      vy: y * speed,
      spin,
      tag: ball,
    });
    this.evicted(evicted);
    this.flashes.push({ ...muzzle, at: now });
    if (config.theme.trail === 'smoke') {
      for (let puff = 0; puff < 6; puff++) {
        // Puffs follow the shot, scatter sideways and rise. For a direction of 0, -1 they get a vx
        // of -40 to 40 and a vy of -60 to -100.
        const drift = { vx: 60 * x + 80 * (Math.random() - 0.5), vy: 60 * y - 40 * Math.random() };
        trails.add('smoke', { ...muzzle, ...drift }, now, box.unit);
      }
    }
    // The kick plays on an element inside the barrel, so it does not overwrite the rotation that
    // step sets. Without a mounted element, or in a DOM without animate, the shot still counts and
    // only the kick is left out.
    this.parts
      .recoil()
      ?.animate?.(
        [
          { transform: 'none' },
          { transform: 'translateY(6%) scale(0.94)', offset: 0.3 },
          { transform: 'none' },
        ],
        { duration: 260, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' },
      );
  }

  protected override draw(context: CanvasRenderingContext2D, now: number): void {
    // Whatever super.draw changes in the context is undone before the edges are faded.
    context.save();
    super.draw(context, now);
    context.restore();
    // The largest glow reaches further than the canvas around the box.
    const { config, canvas, size, margin } = this;
    const { ratio, unit } = size;
    // In whole pixels the canvas may be a little larger than its box.
    const whole = { w: canvas.width / ratio, h: canvas.height / ratio };
    if (config.glow.layers.length > 0) fadeEdges(context, whole, margin * unit);
  }

  /**
   * The order is the layering: trails lie under the balls, then come fades and flashes, and names
   * are on top.
   */
  protected override drawScene(context: CanvasRenderingContext2D, now: number): void {
    this.trails.draw(context, now, this.sprites);
    for (const body of this.world.bodies()) {
      const sprite = this.pictureOf(body.tag, parts => this.newSprite(body.tag, parts));
      if (sprite) this.drawBall(context, body, sprite);
    }
    for (const { x, y, angle, sprite, at } of this.fades) {
      // Halfway, after 250 ms, a fade has an alpha of 0.5 and a scale of 0.8.
      const progress = min(1, (now - at) / fadeMs);
      context.globalAlpha = 1 - progress;
      drawSprite(context, sprite, x, y, { angle, scale: 1 - 0.4 * progress });
    }
    context.globalAlpha = 1;
    this.drawFlashes(context, now);
    if (this.config.showNames) this.drawNames(context, now);
  }

  private newSprite({ shot, r }: CannonBall, { picture, letters }: SpriteParts): Sprite | null {
    const { theme, giftIcons, glow } = this.config;
    const coin = {
      r,
      ratio: this.box.ratio,
      avatar: picture(shot.avatar),
      name: shot.name,
      gift: giftIcons ? picture(shot.gift) : null,
      tier: coinTier(shot.coinsEach),
      ball: theme.ball,
      halo: theme.halo,
      haloColor: glow.tint,
      glow,
    };
    return coinSprite(coin, letters);
  }

  private drawFlashes(context: CanvasRenderingContext2D, now: number): void {
    if (this.flashes.length === 0) return;
    const flash = this.sprites.get('flash', () => {
      const canvas = coinGlowDot(...this.config.theme.flash, flashPixels);
      return canvas && { canvas, size: flashPixels };
    });
    if (!flash) return;
    context.save();
    context.globalCompositeOperation = 'lighter';
    for (const { x, y, at } of this.flashes) {
      const progress = min(1, (now - at) / flashMs);
      // Grows from 0.3 to 1.6 times 46 units and is full at 1 / 1.4 of its time, after 200 of the
      // 280 ms. From then on it only gets fainter.
      const side = 46 * this.box.unit * (0.3 + 1.3 * sin((min(1, 1.4 * progress) * PI) / 2));
      context.globalAlpha = 1 - progress;
      drawSprite(context, flash, x, y, { scale: side / flash.size });
    }
    context.restore();
  }

  /** Above the balls, and within the box. */
  private drawNames(context: CanvasRenderingContext2D, now: number): void {
    for (const { x, y, tag } of this.world.bodies()) {
      const age = (now - tag.firedAt) / 1000;
      if (age >= nameSeconds || !tag.isNamed) continue;
      const sprite = this.nameOf(tag.shot);
      if (!sprite) continue;
      const { canvas, size: width } = sprite;
      const height = (width * canvas.height) / canvas.width;
      // Keeps the whole tag inside the box. If it is wider than the box, max wins and its left
      // edge sits at 0: a tag of 100 in a box of 70 gets its middle at 50.
      const middle = max(width / 2, min(this.box.w - width / 2, x));
      const top = max(0, y - tag.r - height + 2);
      // Full after a sixth of a second, then out over the last 0.4 seconds: at an age of 1.6 the
      // alpha is 0.5.
      context.globalAlpha = min(1, 6 * age) * min(1, (nameSeconds - age) / 0.4);
      drawSprite(context, sprite, middle, top + height / 2, { onPixels: this.box.ratio });
    }
    context.globalAlpha = 1;
  }

  private nameOf({ name, count }: CannonShot): Sprite | null {
    // All balls of a combo carry the whole count, so they share one cached tag. Only the text is
    // in its key, so a cached tag fits only as long as theme, glow, unit and ratio stay the same.
    const text = count > 1 ? `${name} ${embedLtr(`×${count}`)}` : name;
    const { theme, glow } = this.config;
    const { unit, ratio } = this.box;
    return this.sprites.get(`name|${text}`, ({ letters }) =>
      nameTagSprite({ text, fontSize: 8.5 * unit, ratio, color: theme.accent, glow }, letters),
    );
  }
}

function sampleShot(index: number): CannonShot {
  const { viewer, gift } = sampleReaction(index);
  return { avatar: viewer.avatar, name: viewer.name, gift: gift.image, coinsEach: gift.coins, count: 1 };
}
