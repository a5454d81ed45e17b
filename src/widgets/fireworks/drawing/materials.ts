import {
  AdditiveBlending,
  type Material,
  NormalBlending,
  ShaderMaterial,
  type Texture,
  Vector3,
} from 'three';
import type { Rgb } from '../sparks/SparkField';
import { whiteTexture } from './textures';

/**
 * Colours reach the screen as they are written here and as pictures have them: none of these shadings converts
 * them, so that the pieces of a gift look the same as the whole.
 */

const placed = /* glsl */ `
varying vec2 vUv;
varying vec2 vInFrame;
void main() {
  vUv = uv;
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
  vInFrame = gl_Position.xy;
}`;

/** 0 in the middle of a square, 1 at the middle of its edges. */
const fromMiddle = /* glsl */ `
varying vec2 vUv;
float fromMiddle() { return 2.0 * distance(vUv, vec2(0.5)); }`;

interface Shading {
  vertex?: string;
  fragment: string;
  uniforms?: Record<string, unknown>;
}

const uniformsOf = (values: Record<string, unknown> = {}) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value }]));

/**
 * Light adds up where it overlaps, and never darkens the video: it covers as much of it as it is bright. Light alone,
 * which covers nothing, would be lost on its way through the page and OBS. It fades towards the edges of the canvas,
 * which would otherwise show as lines where the widget is smaller than the frame.
 */
const shine = /* glsl */ `
varying vec2 vInFrame;
vec4 shine(vec3 color, float alpha) {
  vec2 inside = clamp((1.0 - abs(vInFrame)) / 0.08, 0.0, 1.0);
  vec3 light = color * alpha * inside.x * inside.y;
  return vec4(light, max(light.r, max(light.g, light.b)));
}`;

export const lightMaterial = ({ vertex = placed, fragment, uniforms }: Shading): ShaderMaterial =>
  new ShaderMaterial({
    vertexShader: vertex,
    fragmentShader: shine + fragment,
    uniforms: uniformsOf(uniforms),
    transparent: true,
    depthWrite: false,
    blending: AdditiveBlending,
    premultipliedAlpha: true,
  });

/** For pictures, whose colours are already multiplied by their opacity: else soft edges would be dark. */
export const pictureShading = ({ vertex = placed, fragment, uniforms }: Shading): ShaderMaterial =>
  new ShaderMaterial({
    vertexShader: vertex,
    fragmentShader: fragment,
    uniforms: uniformsOf(uniforms),
    transparent: true,
    depthWrite: false,
    blending: NormalBlending,
    premultipliedAlpha: true,
  });

/** A soft light; the higher the exponent, the smaller its bright middle. */
export const glowSpriteMaterial = (color: Rgb, alpha: number, exponent: number): ShaderMaterial =>
  lightMaterial({
    uniforms: { uColor: new Vector3(...color), uAlpha: alpha, uGlow: exponent },
    fragment: /* glsl */ `
${fromMiddle}
uniform vec3 uColor;
uniform float uAlpha;
uniform float uGlow;
void main() {
  float glow = pow(max(1.0 - fromMiddle(), 0.0), uGlow);
  float alpha = glow * uAlpha;
  if (alpha < 0.01) discard;
  gl_FragColor = shine(uColor * (1.0 + 0.5 * glow), alpha);
}`,
  });

export const ringMaterial = (color: Rgb): ShaderMaterial =>
  lightMaterial({
    uniforms: { uColor: new Vector3(...color), uAlpha: 0, uThickness: 0.15 },
    fragment: /* glsl */ `
${fromMiddle}
uniform vec3 uColor;
uniform float uAlpha;
uniform float uThickness;
void main() {
  float d = fromMiddle();
  float inner = 1.0 - uThickness;
  float band = (1.0 - smoothstep(inner, 1.0, d)) * smoothstep(inner - uThickness, inner, d);
  float alpha = band * uAlpha;
  if (alpha < 0.01) discard;
  gl_FragColor = shine(uColor, alpha);
}`,
  });

/** Hot at the top, where it leaves the rocket. */
export const flameMaterial = (): ShaderMaterial =>
  lightMaterial({
    uniforms: { uAlpha: 1 },
    fragment: /* glsl */ `
varying vec2 vUv;
uniform float uAlpha;
void main() {
  float g = 1.0 - vUv.y;
  vec3 color = mix(vec3(1.0, 1.0, 0.95), vec3(1.0, 0.9, 0.3), clamp(g / 0.25, 0.0, 1.0));
  color = mix(color, vec3(1.0, 0.5, 0.1), clamp((g - 0.25) / 0.25, 0.0, 1.0));
  color = mix(color, vec3(0.8, 0.2, 0.05), clamp((g - 0.5) / 0.5, 0.0, 1.0));
  float shape = (1.0 - smoothstep(0.0, 1.0, 2.0 * abs(vUv.x - 0.5))) * smoothstep(0.0, 0.3, g);
  float alpha = shape * uAlpha * g;
  if (alpha < 0.01) discard;
  gl_FragColor = shine(color, alpha);
}`,
  });

interface Surface {
  /** Without one it is all of one colour. */
  picture?: Texture | null;
  color?: Rgb;
  alpha?: number;
  /** Cuts the largest circle out of it, with a smooth edge. */
  round?: boolean;
}

export const pictureMaterial = ({ picture, color = [1, 1, 1], alpha = 1, round = false }: Surface) =>
  pictureShading({
    uniforms: {
      uTexture: picture ?? whiteTexture(),
      uColor: new Vector3(...color),
      uAlpha: alpha,
      uRound: round,
    },
    fragment: /* glsl */ `
${fromMiddle}
uniform sampler2D uTexture;
uniform vec3 uColor;
uniform float uAlpha;
uniform bool uRound;
void main() {
  float d = fromMiddle();
  float inside = uRound ? clamp((1.0 - d) / fwidth(d), 0.0, 1.0) : 1.0;
  gl_FragColor = texture2D(uTexture, vUv) * vec4(uColor, 1.0) * uAlpha * inside;
}`,
  });

/** Does nothing where the shading has no such value. */
export function setUniform(material: Material | Material[], name: string, value: unknown): void {
  const uniform = material instanceof ShaderMaterial ? material.uniforms[name] : undefined;
  if (uniform) uniform.value = value;
}
