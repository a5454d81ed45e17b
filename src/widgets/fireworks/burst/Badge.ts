/*
 * Shows a round picture in front of a slightly larger golden disc, whose uncovered rim is the
 * ring. Both start transparent, and the owner moves them by calling `appear` with a growing time
 * and later `leave`. The meshes go into the parent group, so `dispose` merely stops a late picture
 * from being applied.
 */
import { Group } from 'three';
import { square } from '../drawing/elements';
import { pictureMaterial, setUniform } from '../drawing/materials';
import { avatarTextures, cachedTexture } from '../drawing/textures';
import type { Rgb } from '../sparks/SparkField';

const gold: Rgb = [1, 0xd3 / 255, 0x6b / 255];

/** The viewer's picture in a golden ring, above the gift. */
export class Badge {
  private readonly group = new Group();
  private readonly face = pictureMaterial({ alpha: 0, round: true });
  private readonly ring = pictureMaterial({ alpha: 0, round: true, color: gold });
  private gone = false;

  constructor(
    parent: Group,
    address: string,
    private readonly giftPx: number,
    private readonly scale: number,
  ) {
    // Radii of 66 and 58, doubled: at scale 1 the sides are 132 and 116, which leaves a ring 8
    // wide.
    const [ringSize, faceSize] = [2 * 66 * scale, 2 * 58 * scale];
    this.group.add(
      square(ringSize, ringSize, this.ring, [0, 0, 0]),
      square(faceSize, faceSize, this.face, [0, 0, 1]),
    );
    this.group.position.set(0, giftPx / 2 + 30 * scale, 12);
    this.group.scale.setScalar(0.01);
    parent.add(this.group);
    cachedTexture(avatarTextures, address, picture => {
      if (picture && !this.gone) setUniform(this.face, 'uTexture', picture);
    });
  }

  /** In seconds since it began to show. */
  appear(seconds: number): void {
    const progress = Math.min(seconds / 0.45, 1);
    // The sine term lets it overshoot and settle: halfway the size is 0.875 + 0.18 = 1.055, and at
    // the end exactly 1.
    const size = progress < 1 ? 1 - (1 - progress) ** 3 + 0.18 * Math.sin(Math.PI * progress) : 1;
    this.group.scale.setScalar(size);
    this.fade(progress);
  }

  /** In seconds since the finale began. */
  leave(seconds: number): void {
    const progress = Math.min(seconds / 0.8, 1);
    // Starts at the height set in the constructor, so nothing jumps, and rises by 60 scaled units.
    this.group.position.y = this.giftPx / 2 + (30 + 60 * progress) * this.scale;
    this.fade(1 - progress);
  }

  dispose(): void {
    this.gone = true;
  }

  private fade(opacity: number): void {
    for (const material of [this.face, this.ring]) setUniform(material, 'uAlpha', opacity);
  }
}
