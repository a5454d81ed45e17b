/*
 * Flies one rocket from below the picture to its bursting place. The constructor puts flame,
 * glows, face and, for a rider, the ship into one group, so that moving the group moves them all.
 * Each `update` places the group by the time elapsed, flickers the flame and drops sparks between
 * the old position and the new one. At the end the rocket marks itself dead and calls `onExplode`;
 * its owner then has to call `dispose` to take the group out of the scene.
 */
import { Group, type Mesh, type Scene } from 'three';
import { disposeGroup, square } from './drawing/elements';
import { flameMaterial, glowSpriteMaterial, pictureMaterial, setUniform } from './drawing/materials';
import { riderShipTexture } from './drawing/riderShip';
import { avatarTextures, cachedTexture } from './drawing/textures';
import type { Place } from './rules';
import { eitherSide, upFrom } from './sparks/chance';
import type { Rgb, SparkField } from './sparks/SparkField';
import { trailPuff } from './sparks/trailSparks';

export interface RocketFlight {
  /** Where it bursts; it starts right below. */
  place: Place;
  /** In seconds. */
  duration: number;
  /** In percent. */
  trailDensity: number;
  scale: number;
  profilePictureUrl: string | undefined;
  /** A little ship with the viewer in its window, which weaves on its way. */
  rider: boolean;
  onExplode: () => void;
}

const startY = -100;
/**
 * The engine's tests count rockets by this depth, so a change here has to reach them too.
 */
const depth = 100;
const secondsBetweenPuffs = 0.02;
/** The ship's window is here on its picture. */
const shipWindow = { y: 57.96875, radius: 25.390625 };
const glass: Rgb = [0x7f / 255, 0xb8 / 255, 1];

/** Rises from below the picture and leaves a trail, until it bursts. */
export class FireworkRocket {
  dead = false;
  private readonly group = new Group();
  private readonly flame = square(60, 180, flameMaterial(), [0, -100, 5]);
  private readonly outerGlow = square(140, 300, glowSpriteMaterial([1, 0.5, 0.1], 0.7, 1.5), [0, -120, -5]);
  private readonly headGlow: Mesh;
  /**
   * Chosen once per rocket: a new value in each frame would make the ship jump sideways.
   */
  private readonly weave = upFrom(80, 90) * eitherSide();
  private elapsed = 0;
  private trailTimer = 0;

  constructor(
    private readonly scene: Scene,
    private readonly sparks: SparkField,
    private readonly flight: RocketFlight,
  ) {
    const { place, scale, rider, profilePictureUrl } = flight;
    const headY = rider ? shipWindow.y : 0;
    this.headGlow = square(160, 160, glowSpriteMaterial([1, 0.8, 0.4], 0.6, 1), [0, headY, 5]);
    const isEmptyWindow = rider && !profilePictureUrl;
    const face = pictureMaterial({ round: true, ...(isEmptyWindow && { color: glass, alpha: 0.6 }) });
    const size = 2 * (rider ? shipWindow.radius : 65);
    this.group.add(this.outerGlow, this.flame, this.headGlow, square(size, size, face, [0, headY, 10]));
    const ship = rider ? riderShipTexture() : null;
    if (ship) this.group.add(square(130, 260, pictureMaterial({ picture: ship }), [0, 37.65625, 8]));
    this.group.position.set(place.x, startY, depth);
    this.group.scale.set(scale, scale, 1);
    scene.add(this.group);
    if (profilePictureUrl)
      cachedTexture(avatarTextures, profilePictureUrl, picture => {
        // The picture may arrive after the burst, when the face's material may already be disposed
        // of.
        if (picture && !this.dead) setUniform(face, 'uTexture', picture);
      });
  }

  get place(): Place {
    return this.flight.place;
  }

  update(seconds: number): void {
    if (this.dead) return;
    const { place, duration, rider, onExplode } = this.flight;
    const { x: lastX, y: lastY } = this.group.position;
    this.elapsed += seconds;
    const progress = Math.min(this.elapsed / duration, 1);
    // Fast at first, slow near the top: halfway through the time, 1 - 0.5 ** 3 = 0.875 of the
    // height is done.
    const risen = 1 - (1 - progress) ** 3;
    this.group.position.y = startY + (place.y - startY) * risen;
    if (rider) this.sway(risen);
    this.flicker();
    this.leaveTrail(seconds, lastX, lastY);
    if (progress < 1) return;
    // Set before the callback, so that a further `update` returns early and the rocket bursts only
    // once.
    this.dead = true;
    onExplode();
  }

  dispose(): void {
    this.dead = true;
    this.scene.remove(this.group);
    disposeGroup(this.group);
  }

  /** It leans into its way, and is back in its line when it bursts. */
  private sway(risen: number): void {
    const { x, y } = this.flight.place;
    // How fast x changes as `risen` grows: the derivative of the sine in the next line. Set
    // against the full height it gives the angle of the path, of which the ship takes 0.6.
    const slope = Math.cos(Math.PI * risen) * Math.PI * this.weave;
    this.group.position.x = x + Math.sin(Math.PI * risen) * this.weave;
    this.group.rotation.z = -Math.atan2(slope, Math.max(1, y - startY)) * 0.6;
  }

  private flicker(): void {
    const { elapsed } = this;
    const size = 1 + 0.15 * Math.sin(30 * elapsed);
    this.flame.scale.set(size, 0.9 + 0.2 * Math.sin(25 * elapsed), 1);
    this.outerGlow.scale.set(0.9 * size, size, 1);
    setUniform(this.headGlow.material, 'uAlpha', 0.5 + 0.2 * Math.sin(20 * elapsed));
  }

  /** All along the way since the last frame, so that slow frames leave no gaps. */
  private leaveTrail(seconds: number, lastX: number, lastY: number): void {
    const { trailDensity, scale } = this.flight;
    const { x, y } = this.group.position;
    // At 50 percent a puff comes every 0.04 s; at 0 the interval is infinite and the loop never
    // runs.
    const interval = secondsBetweenPuffs / (trailDensity / 100);
    this.trailTimer += seconds;
    while (this.trailTimer >= interval) {
      this.trailTimer -= interval;
      // The share of the frame that has passed since this puff was due. With 0.02 s between puffs,
      // a frame of 0.05 s and an empty timer, 0.03 and 0.01 s remain, so the puffs land 0.6 and
      // 0.2 of the way back.
      const back = Math.min(1, this.trailTimer / seconds);
      trailPuff(this.sparks, x + (lastX - x) * back, y + (lastY - y) * back, scale);
    }
  }
}
