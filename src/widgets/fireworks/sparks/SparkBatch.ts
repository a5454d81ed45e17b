/*
 * Draws the sparks of a field as soft squares of light in a single mesh. At each update the
 * places, sizes, colours and lives are copied from the field into per-instance values, from which
 * the shader builds the squares. The mesh shows nothing new until update is called.
 */
import type { Mesh } from 'three';
import { Instances } from '../drawing/instances';
import { lightMaterial } from '../drawing/materials';
import { mostSparks, type SparkField } from './SparkField';

/**
 * The square has an edge of 1 around its middle, so a spark of size 10 at x = 100 reaches from 95
 * to 105. The vertex shader has to set vInFrame, which shine reads.
 */
const sparkMaterial = () =>
  lightMaterial({
    vertex: /* glsl */ `
attribute vec4 spark;
attribute vec3 sparkColor;
varying vec2 vUv;
varying vec2 vInFrame;
varying vec4 vColor;
void main() {
  vUv = uv;
  vColor = vec4(sparkColor, spark.w);
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position.xy * spark.z + spark.xy, 0.0, 1.0);
  vInFrame = gl_Position.xy;
}`,
    fragment: /* glsl */ `
varying vec2 vUv;
varying vec4 vColor;
void main() {
  float glow = smoothstep(0.0, 1.0, 1.0 - 2.0 * distance(vUv, vec2(0.5)));
  float alpha = glow * vColor.a;
  if (alpha < 0.01) discard;
  gl_FragColor = shine(vColor.rgb * (1.0 + 0.3 * glow), alpha);
}`,
  });

/** Draws all sparks at once. */
export class SparkBatch {
  /** Of each spark its place, its size and how clearly it is seen; and its colour. */
  private readonly batch = new Instances(mostSparks, { spark: 4, sparkColor: 3 }, sparkMaterial());

  constructor(private readonly field: SparkField) {}

  get mesh(): Mesh {
    return this.batch.mesh;
  }

  /** Takes over where the sparks are now. */
  update(): void {
    // There must be no more than mostSparks of these, as the arrays are made for that many and
    // don't grow.
    const { active } = this.field;
    const { spark, sparkColor } = this.batch.values;
    for (let index = 0; index < active.length; index++) {
      const { x, y, size, life, color } = active[index]!;
      spark.setXYZW(index, x, y, size, life);
      sparkColor.setXYZ(index, color[0], color[1], color[2]);
    }
    this.batch.show(active.length, 'spark', 'sparkColor');
  }
}
