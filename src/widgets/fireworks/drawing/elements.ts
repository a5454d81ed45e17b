import { type Material, Mesh, type Object3D, PlaneGeometry } from 'three';

type Place = readonly [x: number, y: number, depth: number];

/** What has the greater depth is drawn over the rest. */
export function square(width: number, height: number, material: Material, at: Place): Mesh {
  const element = new Mesh(new PlaneGeometry(width, height), material);
  element.position.set(...at);
  return element;
}

/** Releases what the elements are drawn with, but no picture: these belong to whoever has loaded or painted them. */
export function disposeGroup(group: Object3D): void {
  group.traverse(element => {
    if (!(element instanceof Mesh)) return;
    element.geometry.dispose();
    for (const material of [element.material].flat()) material.dispose();
  });
}
