import {
  DynamicDrawUsage,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  type Material,
  Mesh,
  PlaneGeometry,
} from 'three';

/** One square drawn many times, with values of its own for each; `sizes` tells how many numbers a value has. */
export class Instances<Name extends string> {
  readonly mesh: Mesh;
  readonly values: Record<Name, InstancedBufferAttribute>;
  private readonly shape = new InstancedBufferGeometry();

  constructor(most: number, sizes: Record<Name, number>, material: Material) {
    const unit = new PlaneGeometry(1, 1);
    this.shape.setIndex(unit.getIndex());
    for (const name of ['position', 'uv']) this.shape.setAttribute(name, unit.getAttribute(name));
    this.values = {} as typeof this.values;
    for (const [name, size] of Object.entries(sizes) as [Name, number][]) {
      this.values[name] = new InstancedBufferAttribute(new Float32Array(most * size), size);
      this.shape.setAttribute(name, this.values[name].setUsage(DynamicDrawUsage));
    }
    this.mesh = new Mesh(this.shape, material);
    // Its shape says nothing of where it is drawn.
    this.mesh.frustumCulled = false;
    this.shape.instanceCount = 0;
  }

  /** Draws the first ones, as many as `count`, with what has been written to their values. */
  show(count: number, ...changed: Name[]): void {
    this.shape.instanceCount = count;
    if (!count) return;
    for (const name of changed) {
      const values = this.values[name];
      values.clearUpdateRanges();
      values.addUpdateRange(0, count * values.itemSize);
      values.needsUpdate = true;
    }
  }
}
