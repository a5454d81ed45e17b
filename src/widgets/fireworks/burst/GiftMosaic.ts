/*
 * Shows the gift twice over: as a grid of instanced squares and as one whole picture, of which the
 * squares do the flying. The owner calls `assemble` and `present` with the time since the gift was
 * ready, then `startFinale` once, and then `dissolve` with the time of the finale. The paths come
 * from the functions in pieces, which write into one shared record that is copied into the
 * instance buffer piece by piece.
 */
import type { Group, Texture } from 'three';
import { square } from '../drawing/elements';
import { Instances } from '../drawing/instances';
import { pictureMaterial, pictureShading, setUniform } from '../drawing/materials';
import { type FireworksStyle, fireworksGrid } from '../rules';
import {
  assembledAfter,
  assemblePiece,
  cutGift,
  dissolvePiece,
  type MosaicPiece,
  type Shown,
  scatterPiece,
} from './pieces';

/**
 * `piece` holds x, y, scale and opacity, and `pieceCorner` the lower left corner of its part of
 * the picture. The corner stays the same while a piece moves or shrinks, so each square keeps its
 * own cutout.
 */
export const mosaicMaterial = (picture: Texture | null, grid: number, edge: number) =>
  pictureShading({
    uniforms: { uTexture: picture, uGridSize: grid, uEdge: edge },
    vertex: /* glsl */ `
attribute vec4 piece;
attribute vec2 pieceCorner;
uniform float uGridSize;
uniform float uEdge;
varying vec2 vUv;
varying float vOpacity;
void main() {
  vUv = pieceCorner + uv / uGridSize;
  vOpacity = piece.w;
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position.xy * uEdge * piece.z + piece.xy, 0.0, 1.0);
}`,
    fragment: /* glsl */ `
uniform sampler2D uTexture;
varying vec2 vUv;
varying float vOpacity;
void main() {
  vec4 picture = texture2D(uTexture, vUv);
  if (picture.a < 0.01 || vOpacity < 0.01) discard;
  gl_FragColor = picture * vOpacity;
}`,
  });

/** The gift's picture in pieces, which fly out of the burst, come together, give way to the whole and dissolve. */
export class GiftMosaic {
  private readonly pieces: MosaicPiece[];
  private readonly batch: Instances<'piece' | 'pieceCorner'>;
  private readonly whole;
  private readonly swirls: boolean;
  /**
   * Reused for every piece to spare an allocation per piece and frame. Whoever fills it must write
   * all four fields, or a piece would inherit values from the one before.
   */
  private readonly shown: Shown = { x: 0, y: 0, scale: 1, opacity: 0 };
  private settled = false;

  constructor(group: Group, picture: Texture, style: FireworksStyle, scale: number, giftPx: number) {
    const grid = fireworksGrid(giftPx);
    this.swirls = style === 'galaxy';
    this.pieces = cutGift(style, scale, giftPx, grid);
    const material = mosaicMaterial(picture, grid, giftPx / grid);
    this.batch = new Instances(this.pieces.length, { piece: 4, pieceCorner: 2 }, material);
    for (let index = 0; index < this.pieces.length; index++) {
      const row = Math.floor(index / grid);
      // Rows count from the top but texture coordinates from the bottom. With a grid of 10, index
      // 23 is row 2, column 3, and its corner is (0.3, 0.7).
      this.batch.values.pieceCorner.setXY(index, (index % grid) / grid, 1 - (row + 1) / grid);
    }
    this.batch.show(this.pieces.length, 'piece', 'pieceCorner');
    this.whole = square(giftPx, giftPx, pictureMaterial({ picture, alpha: 0 }), [0, 0, 5]);
    this.whole.visible = false;
    group.add(this.batch.mesh, this.whole);
  }

  /** All times are in seconds since the gift was ready. */
  assemble(seconds: number): void {
    if (this.settled) return;
    // The first call past the limit puts all pieces exactly in place, and later calls return at
    // once, which saves rewriting the buffer.
    this.settled = seconds > assembledAfter;
    if (this.settled) this.standAll(1);
    else this.place((piece, shown) => assemblePiece(piece, seconds, this.swirls, shown));
  }

  /** The pieces give way to the whole picture, which breathes from then on. */
  present(seconds: number, elapsed: number): void {
    // The pieces fade within 0.3 seconds and the whole comes within 0.4.
    if (seconds <= 3.5) return;
    const pieces = Math.min((seconds - 3.5) / 0.3, 1);
    const whole = Math.min((seconds - 3.5) / 0.4, 1);
    const pop = 1 + 0.08 * Math.sin(Math.PI * whole);
    // Visibility is still that of the last frame here, so the pieces are written once more at
    // opacity 0 and then left alone while hidden.
    if (this.batch.mesh.visible) this.standAll(1 - pieces);
    this.batch.mesh.visible = pieces < 1;
    this.whole.visible = true;
    setUniform(this.whole.material, 'uAlpha', whole);
    // The pop peaks at 1.08 after 3.7 seconds and is back at 1 after 3.9. From 4.5 on the size
    // swings by 2 percent, on the clock of the burst.
    this.whole.scale.setScalar(seconds > 4.5 ? 1 + 0.02 * Math.sin(2 * elapsed) : pop);
  }

  /**
   * The pieces were last written with opacity 0, so they reappear with the `dissolve` that
   * follows, which starts them at full opacity in their places.
   */
  startFinale(): void {
    this.whole.visible = false;
    this.batch.mesh.visible = true;
    for (const piece of this.pieces) scatterPiece(piece);
  }

  /** In seconds since the finale began. */
  dissolve(seconds: number): void {
    this.place((piece, shown) => dissolvePiece(piece, seconds, shown));
  }

  private standAll(opacity: number): void {
    this.place((piece, shown) => {
      [shown.x, shown.y] = piece.final;
      shown.scale = 1;
      shown.opacity = opacity;
    });
  }

  private place(put: (piece: MosaicPiece, shown: Shown) => void): void {
    const { pieces, shown, batch } = this;
    for (let index = 0; index < pieces.length; index++) {
      put(pieces[index]!, shown);
      batch.values.piece.setXYZW(index, shown.x, shown.y, shown.scale, shown.opacity);
    }
    batch.show(pieces.length, 'piece');
  }
}
