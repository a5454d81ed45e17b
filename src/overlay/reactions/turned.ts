import { LruMap } from '@/core/LruMap';

/** A step that nobody sees: the rim of a large heart moves by half a pixel. */
const step = Math.PI / 120;
/** In all, for scenes in which everything spins. */
const mostCopies = 400;

const copies = new LruMap<string, HTMLCanvasElement>(mostCopies);
const names = new WeakMap<HTMLCanvasElement, number>();
let named = 0;

/**
 * The picture as it stands at an angle, in radians, drawn once. A processor copies an upright picture three times as
 * fast as it turns one, and OBS often has no other: what sways or spins is drawn anew in every frame.
 */
export function turned(picture: HTMLCanvasElement, angle: number): HTMLCanvasElement {
  const place = Math.round(angle / step) % 240;
  if (place === 0) return picture;
  const name = names.get(picture) ?? ++named;
  names.set(picture, name);
  const key = `${name} ${place < 0 ? place + 240 : place}`;
  const known = copies.get(key);
  if (known) return known;

  const { width, height } = picture;
  const [cos, sin] = [Math.cos(place * step), Math.sin(place * step)];
  const copy = document.createElement('canvas');
  copy.width = Math.ceil(width * Math.abs(cos) + height * Math.abs(sin));
  copy.height = Math.ceil(width * Math.abs(sin) + height * Math.abs(cos));
  const context = copy.getContext('2d');
  if (!context) return picture;
  context.setTransform(cos, sin, -sin, cos, copy.width / 2, copy.height / 2);
  context.drawImage(picture, -width / 2, -height / 2);
  return copies.set(key, copy);
}
