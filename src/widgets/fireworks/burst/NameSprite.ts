/*
 * Puts a viewer's name, written on a 2D canvas, on a flat square below the gift and colours it in
 * the shader. `make` writes the canvas and may write it again when the font arrives, swapping the
 * image inside the same texture. The owner then calls `appear` and later `leave`, passing the time
 * since the burst along, which moves the rainbow. The square belongs to the group, while the
 * texture is freed by `dispose`.
 */
import { type Group, type Mesh, type Texture, Vector3 } from 'three';
import { hexToRgb } from '@/core/model/text/format';
import { square } from '../drawing/elements';
import { pictureShading, setUniform } from '../drawing/materials';
import { canvasTexture } from '../drawing/textures';
import type { FireworkLaunch } from '../rules';
import type { FireworksOptions } from '../settings';
import { type NameCanvas, nameText, nameWidth, writeName } from './nameCanvas';

/**
 * Row 0 is the name as seen; rows 1 and 2 hold it in white and in black and exist only with emoji.
 * A letter differs between them, 1 against 0 in red, so with alpha 1 `emoji` is 1 - 1 = 0 and it
 * takes the text colour. An emoji is the same in both, which gives 1 - 0 = 1 and keeps its own
 * colours.
 */
export const nameMaterial = (texture: Texture | null, rows: number, textColor: string) =>
  pictureShading({
    uniforms: {
      uTexture: texture,
      uRows: rows,
      uTime: 0,
      uAlpha: 0,
      uUseRainbow: textColor === 'rainbow',
      uTextColor:
        textColor === 'rainbow'
          ? new Vector3(1, 1, 1)
          : new Vector3(...hexToRgb(textColor)).divideScalar(255),
    },
    fragment: /* glsl */ `
varying vec2 vUv;
uniform sampler2D uTexture;
uniform float uRows;
uniform float uTime;
uniform float uAlpha;
uniform bool uUseRainbow;
uniform vec3 uTextColor;
vec4 rowAt(float row) { return texture2D(uTexture, vec2(vUv.x, 1.0 - (row + 1.0 - vUv.y) / uRows)); }
vec3 hueColor(float hue) {
  vec3 pure = clamp(abs(mod(hue * 6.0 + vec3(0.0, 4.0, 2.0), 6.0) - 3.0) - 1.0, 0.0, 1.0);
  return mix(vec3(1.0), pure, 0.7);
}
void main() {
  vec4 name = rowAt(0.0);
  if (name.a < 0.01) discard;
  // The shadow is dark in either case, or a yellow letter would be lost on a bright video.
  vec3 color = uUseRainbow
    ? hueColor(fract(1.5 * vUv.x + 0.15 * uTime)) * (0.25 * name.a + 0.95 * name.r)
    : uTextColor * name.rgb;
  if (uRows > 1.0) {
    vec4 onBlack = rowAt(2.0);
    float emoji = clamp(onBlack.a - (rowAt(1.0).r - onBlack.r), 0.0, 1.0);
    color = color * (1.0 - emoji) + onBlack.rgb;
  }
  gl_FragColor = vec4(color, name.a) * uAlpha;
}`,
  });

/** The viewer's name below the gift. */
export class NameSprite {
  private readonly element: Mesh;
  private readonly texture: Texture;

  /** `roomAt` tells how far the name may reach to the left and to the right. Null when there is no memory left. */
  static make(
    group: Group,
    launch: FireworkLaunch,
    settings: FireworksOptions,
    roomAt: readonly [left: number, right: number],
  ): NameSprite | null {
    const text = nameText(launch);
    // Declared ahead because the callback refers to it. It stays null while the first writing
    // runs, so a call at that point changes nothing.
    let sprite: NameSprite | null = null;
    const written = writeName(text, settings, () => {
      // Without a callback this time, so the name is rewritten at most once. The text is the same,
      // and so is the number of rows the material was built for.
      const anew = writeName(text, settings);
      if (anew) sprite?.replace(anew);
    });
    sprite = written && new NameSprite(group, written, settings, roomAt);
    return sprite;
  }

  private constructor(
    group: Group,
    { canvas, rows, width }: NameCanvas,
    private readonly settings: FireworksOptions,
    [left, right]: readonly [left: number, right: number],
  ) {
    const { scale } = this;
    this.texture = canvasTexture(canvas);
    // 640 by 94 keeps the proportions of one row of the canvas, 1024 by 150.
    this.element = square(640 * scale, 94 * scale, nameMaterial(this.texture, rows, settings.textColor), [
      0,
      this.below(70),
      10,
    ]);
    // A long name beside the edge moves inwards, or its end would be cut off.
    const half = ((width / nameWidth) * 320 + 16) * scale;
    // Half the letters' width plus a margin of 16. At scale 1, letters 512 wide give 176; with 100
    // free on the left, the name moves 76 to the right. If the name doesn't fit the whole width,
    // it stays centred.
    if (left + right > 2 * half) this.element.position.x = Math.max(half - left, Math.min(0, right - half));
    group.add(this.element);
  }

  /** In seconds since it began to show, and since the burst. */
  appear(seconds: number, elapsed: number): void {
    const progress = Math.min(seconds / 0.5, 1);
    const risen = 1 - (1 - progress) ** 3;
    this.draw(risen, elapsed);
    this.element.position.y = this.below(70) - 30 * (1 - risen);
    // Swells a little past its size: 0.8 + 0.175 + 0.1 = 1.075 halfway, and 1 at the end.
    this.element.scale.setScalar(0.8 + 0.2 * risen + 0.1 * Math.sin(Math.PI * progress));
  }

  /** In seconds since the finale began. */
  leave(seconds: number, elapsed: number): void {
    const progress = Math.min(seconds / 1.2, 1);
    this.draw(1 - progress, elapsed);
    this.element.position.y = this.below(50) + 50 * progress;
  }

  dispose(): void {
    this.texture.dispose();
  }

  private get scale(): number {
    return this.settings.fireworkScale / 100;
  }

  /** So far below the gift. */
  private below(distance: number): number {
    // Negative because y points upwards. A gift of 200 at half scale and a distance of 70 give
    // -(100 + 70) * 0.5 = -85.
    return -(this.settings.giftSize / 2 + distance) * this.scale;
  }

  private draw(alpha: number, elapsed: number): void {
    setUniform(this.element.material, 'uAlpha', alpha);
    setUniform(this.element.material, 'uTime', elapsed);
  }

  private replace({ canvas }: NameCanvas): void {
    // The texture object stays, as the material's uniform points to it; `needsUpdate` makes
    // three.js upload the new image.
    this.texture.image = canvas;
    this.texture.needsUpdate = true;
  }
}
