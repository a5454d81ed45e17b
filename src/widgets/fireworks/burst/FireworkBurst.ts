/*
 * Runs one firework from its burst to its end, driven by `update` with the seconds since the last
 * call. Flash, rings and sparks start at once, while the gift, the name and the badge follow a
 * second clock that starts when the picture has loaded or is known to be missing. After the
 * display time a finale begins, in which these three leave, and then `dead` is set. The owner
 * still has to call `dispose`, which takes the group out of the scene.
 */
import { Group, type Mesh, type Scene } from 'three';
import { disposeGroup, square } from '../drawing/elements';
import { glowSpriteMaterial, ringMaterial, setUniform } from '../drawing/materials';
import { cachedTexture, giftTextures } from '../drawing/textures';
import type { FireworkLaunch, Place, World } from '../rules';
import type { FireworksOptions } from '../settings';
import { type Blast, burstSparks, galaxyArms, galaxyArmsSeconds, heartCrackle } from '../sparks/burstSparks';
import { burstColors } from '../sparks/colors';
import type { SparkField } from '../sparks/SparkField';
import { Badge } from './Badge';
import { GiftMosaic } from './GiftMosaic';
import { NameSprite } from './NameSprite';

const depth = 150;
const flashSeconds = 0.3;
const ringSeconds = 0.7;
const crackleTimes = [0.7, 1.05];

/** The name and the viewer's picture come when the gift stands. */
const namedAfter = 4;
/**
 * An upper limit for the display time once others wait, not an addition to it.
 */
const hurriedSeconds = 1.5;
const finaleSeconds = 2.5;

/** A burst, and then the gift that comes out of it. Times are in seconds. */
export class FireworkBurst {
  dead = false;
  private readonly group = new Group();
  private readonly scale: number;
  private readonly blast: Blast;
  private readonly flash: Mesh;
  private readonly rings: Mesh[];
  private readonly name: NameSprite | null;
  private readonly badge: Badge | null;
  private gift: GiftMosaic | null = null;
  private elapsed = 0;
  /** When the gift's picture was there, or it was known that there is none. */
  private readyAt: number | null = null;
  /**
   * Null until the finale begins, then the seconds since. `holding` and `update` both read the
   * phase from this.
   */
  private finale: number | null = null;
  private hurried = false;

  constructor(
    private readonly scene: Scene,
    sparks: SparkField,
    readonly place: Place,
    private readonly launch: FireworkLaunch,
    private readonly settings: FireworksOptions,
    { width }: World,
  ) {
    const { style, explosionSize, fireworkScale, showName } = settings;
    const { profilePictureUrl } = launch;
    const { x, y } = place;
    const scale = fireworkScale / 100;
    const colors = burstColors[style];
    // Has to be set before `loadGift` and the badge, since `giftPx` is computed from it.
    this.scale = scale;
    this.group.position.set(x, y, depth);
    this.flash = square(400 * scale, 400 * scale, glowSpriteMaterial(colors.flash, 1, 2), [0, 0, 200]);
    this.rings = [190, 185, 180].map(offset =>
      square(300 * scale, 300 * scale, ringMaterial(colors.rings), [0, 0, offset]),
    );
    this.group.add(this.flash, ...this.rings);
    scene.add(this.group);

    this.blast = { sparks, x, y, scale, power: explosionSize / 100 };
    burstSparks[style](this.blast);
    this.loadGift();
    // The room to the left is x itself, and to the right what remains of the world's width.
    this.name = showName ? NameSprite.make(this.group, launch, settings, [x, width - x]) : null;
    this.badge =
      style === 'rider' && profilePictureUrl
        ? new Badge(this.group, profilePictureUrl, this.giftPx, scale)
        : null;
  }

  /** Whether it still shows its gift, and keeps others waiting. */
  get holding(): boolean {
    return this.finale === null;
  }

  /** Others wait: the gift stays for a moment only. */
  hurry(): void {
    this.hurried = true;
  }

  /**
   * Light and sparks go on whether or not the gift is there; everything after them waits for
   * `readyAt`.
   */
  update(seconds: number): void {
    const before = this.elapsed;
    this.elapsed += seconds;
    this.flare();
    this.throwMore(before);
    if (this.readyAt === null) return;
    if (this.finale === null) this.present(this.elapsed - this.readyAt);
    // Asked a second time because `present` may just have begun the finale. The same call then
    // goes on to `dissolve`, so the pieces are placed before the next picture is drawn.
    if (this.finale === null) return;
    this.finale += seconds;
    this.gift?.dissolve(this.finale);
    this.name?.leave(this.finale, this.elapsed);
    this.badge?.leave(this.finale);
    if (this.finale >= finaleSeconds) this.dead = true;
  }

  /**
   * Setting `dead` first makes a picture that arrives later go unused, instead of being built into
   * a group that was given up.
   */
  dispose(): void {
    this.dead = true;
    this.scene.remove(this.group);
    disposeGroup(this.group);
    this.name?.dispose();
    this.badge?.dispose();
  }

  private get giftPx(): number {
    return this.settings.giftSize * this.scale;
  }

  private loadGift(): void {
    const { giftImageUrl } = this.launch;
    if (!giftImageUrl) {
      // Counts as ready from the burst on. The name then comes after 4 seconds, and with a display
      // time of 5 the finale begins once 9 have passed.
      this.readyAt = 0;
      return;
    }
    cachedTexture(giftTextures, giftImageUrl, picture => {
      if (this.dead) return;
      // Set even when the picture failed. Otherwise the burst would wait for good and never reach
      // its finale.
      this.readyAt = this.elapsed;
      if (picture)
        this.gift = new GiftMosaic(this.group, picture, this.settings.style, this.scale, this.giftPx);
    });
  }

  /** The light of the burst, and its rings one after another. */
  private flare(): void {
    const flash = Math.min(this.elapsed / flashSeconds, 1);
    this.flash.visible = flash < 1;
    this.flash.scale.setScalar(1 + 3 * flash);
    setUniform(this.flash.material, 'uAlpha', 1 - flash);
    for (const [index, ring] of this.rings.entries()) {
      // Each ring starts 0.08 seconds after the one before, so the third is seen from 0.16 to
      // 0.86. Progress is negative before that, and the ring stays hidden.
      const progress = (this.elapsed - 0.08 * index) / ringSeconds;
      ring.visible = progress > 0 && progress < 1;
      ring.scale.setScalar(1 + 3 * progress);
      setUniform(ring.material, 'uAlpha', 0.8 * (1 - progress));
    }
  }

  /**
   * Works on the span from `before` to now, so the result doesn't hang on the frame rate. The arms
   * get each slice of time once, the last one cut at their end. A crackle goes off in the frame
   * that crosses its time: one frame from 0.6 to 1.1 sets off both.
   */
  private throwMore(before: number): void {
    const { style } = this.settings;
    const { elapsed, blast } = this;
    if (style === 'galaxy' && before < galaxyArmsSeconds)
      galaxyArms(blast, before, Math.min(elapsed, galaxyArmsSeconds));
    if (style === 'heart')
      for (const at of crackleTimes) if (before < at && elapsed >= at) heartCrackle(blast);
  }

  /** In seconds since the gift was ready. */
  private present(seconds: number): void {
    const { displayDuration } = this.settings;
    this.gift?.assemble(seconds);
    this.gift?.present(seconds, this.elapsed);
    if (seconds > namedAfter) {
      this.name?.appear(seconds - namedAfter, this.elapsed);
      this.badge?.appear(seconds - namedAfter);
    }
    // With a display time of 5 a hurried gift stays 1.5 seconds, but one set to 1 keeps its 1. If
    // that time is already over when `hurry` is called, the next update begins the finale.
    const stays = this.hurried ? Math.min(displayDuration, hurriedSeconds) : displayDuration;
    if (seconds <= namedAfter + stays) return;
    this.finale = 0;
    // Must precede `dissolve`, which reads the targets chosen here.
    this.gift?.startFinale();
  }
}
