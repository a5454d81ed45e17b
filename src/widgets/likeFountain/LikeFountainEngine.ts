/*
 * Turns batches of likes into hearts on a canvas. `likes` puts hearts into a waiting line timed by
 * the flight's clock; each `step` launches those that are due and fit, moves everything and renews
 * the painting allowance, and `draw` then shows the result. Changes of settings or size go through
 * `changed`, which adapts the flight and replaces the sprites only if their style differs.
 */
import type { LikeBurst } from '@/core/model/events/events';
import { type GlowLayer, glowLayersKey } from '@/overlay/looks';
import { CanvasEngine } from '@/overlay/reactions';
import { drawFountain } from './drawFountain';
import { type Coming, Flight } from './Flight';
import { FountainSprites } from './FountainSprites';
import { LikeScheduler } from './LikeScheduler';
import { lcgRandom } from './painters/galaxy';
import { ComboDetector, heartsForLikes } from './rules';
import { sampleLikeBursts } from './samples';
import type { LikeFountainConfig } from './settings';

export interface FountainConfig extends LikeFountainConfig {
  /** What the streamer lets the hearts glow with. */
  glow: readonly GlowLayer[];
}

/** The host gathers likes for so long. Their hearts come one after another all the same, and not in rows. */
const gatheredMs = 250;
/** In a full fountain so many old hearts fade at a time, and new ones keep coming. */
const minRetiring = 4;

/** Three hearts on their way up, as a still shows them. */
const posed = [
  [0.3, 0.2],
  [0.66, 0.42],
  [0.42, 0.64],
] as const;

/** The likes of viewers as hearts that rise and fade. */
export class LikeFountainEngine extends CanvasEngine<FountainConfig> {
  /**
   * Field initialisers run after the base constructor, so `config` has to be set there.
   */
  private readonly flight = new Flight(this.config);
  private readonly coming = new LikeScheduler<Coming>();
  private readonly due: Coming[] = [];
  private readonly combo = new ComboDetector();
  private drawings = new FountainSprites({ theme: 'classic', glow: [], heartPx: 1, ratio: 1 });
  private style = '';

  likes(bursts: readonly LikeBurst[]): void {
    const { density, stagger, combo, comboAt } = this.config;
    let total = 0;
    // Timed by the flight's clock in milliseconds, which stands still while no frames are drawn,
    // so waiting hearts do not all fall due during a pause.
    let at = 1000 * this.flight.clock;
    for (const { id, name, avatar, count } of bursts) {
      const hearts = heartsForLikes(count, density);
      if (hearts === 0) continue;
      total += count;
      this.flight.expect(avatar);
      this.coming.add(at, hearts, 1000 * stagger, { viewer: id || name, avatar });
      // Five viewers start 0, 50, 100, 150 and 200 ms after the first. Those whose likes give no
      // heart are skipped and leave no gap.
      at += gatheredMs / bursts.length;
    }
    if (combo && total > 0 && this.combo.add(this.now, total, comboAt)) this.flight.burst();
    this.wake();
  }

  demo(): void {
    this.likes(sampleLikeBursts(40));
    this.flight.burst();
  }

  sample(): void {
    this.likes(sampleLikeBursts(1 + Math.round(Math.random())));
  }

  pose(): void {
    const { flight, size } = this;
    // The same picture whenever it is taken.
    flight.chance = lcgRandom(7);
    posed.forEach(([across, progress], index) => {
      const heart = flight.launch({ viewer: `pose${index}`, avatar: '' });
      if (!heart) return;
      heart.x0 = across * size.w;
      heart.drift = 0;
      // Moving the birth back makes the heart as old as its pose needs: with a progress of 0.42
      // and a life of 10 seconds it is 4.2 seconds old. `move(0)` then works out its place without
      // letting time pass.
      heart.born = flight.clock - progress * heart.life;
    });
    flight.move(0);
    this.refresh();
  }

  clear(): void {
    this.coming.clear();
    this.flight.clear();
    this.refresh();
  }

  protected override forget(): void {
    this.clear();
  }

  protected override changed(): void {
    const { config, heartPx, flight } = this;
    const { theme, glow, maxOnScreen } = config;
    const { w, h, ratio } = this.size;
    this.coming.setMaxWaiting(3 * maxOnScreen);
    flight.adapt(config, { w, h, heartPx });
    // Only what changes every sprite belongs in this key. The colours of hearts are missing
    // because the sprites are cached by colour anyway.
    const style = [theme, heartPx, ratio, glowLayersKey(glow)].join('|');
    if (style === this.style) return;
    this.style = style;
    this.drawings = new FountainSprites({ theme, glow, heartPx, ratio });
    // New sprites may be painted without limit until the first `beginFrame`. With hearts in flight
    // the limit has to hold at once, or repainting them all would hold up a frame.
    if (flight.flying.length > 0) this.drawings.beginFrame();
    // Makes each particle ask for a new sprite; it keeps the old one until that is painted.
    for (const particle of flight.flying) particle.dressed = false;
  }

  protected override drawAnew(): void {
    // With the old key `changed` would return early, since the style itself is the same.
    this.style = '';
    this.changed();
  }

  protected override step(_now: number, sinceLast: number): boolean {
    const { flight, coming, due } = this;
    if (coming.size > 0) {
      coming.drain(1000 * flight.clock, flight.room, due);
      // Fading hearts still take up room, so new ones must wait until they are gone. If one is
      // fading already, three more join it.
      if (flight.room <= 0) flight.makeRoom(minRetiring);
      for (const heart of due) flight.launch(heart);
      // The array is used again in each frame, and what stayed in it would be launched twice.
      due.length = 0;
    }
    flight.move(sinceLast / 1000);
    this.drawings.beginFrame();
    // Frames are needed as long as something flies or waits.
    return flight.flying.length > 0 || coming.size > 0;
  }

  protected override get isEmpty(): boolean {
    return this.flight.flying.length === 0;
  }

  protected override draw(context: CanvasRenderingContext2D): void {
    const { flight, drawings, config, size } = this;
    const scene = { theme: config.theme, ratio: size.ratio, sprites: drawings, clock: flight.clock };
    drawFountain(context, flight.flying, scene);
  }

  private get heartPx(): number {
    return this.config.size * this.size.unit;
  }
}
