/** A step that nobody sees: the rim of a large heart moves by half a pixel. */
const step = Math.PI / 120;
const placesInTurn = 240;
/** In a crowd nobody sees two of these either, nor one part in 20 of the size. */
const roughStep = 2;
const growth = Math.log(1.05);
const mostGrown = 24;
/** Of four bytes each, in all: where everything spins, or what spins is large, the rest is turned each time. */
const mostPixels = 6_000_000;
const keptMs = 1000;

/** By picture, place and size; null for what was asked for once. Apart: what the last moment needed, and the one before. */
type Copies = Map<number, ImageBitmap | null>;
let recent: Copies = new Map();
let earlier: Copies = new Map();
let pixels = 0;
let isTidying = false;

const names = new WeakMap<HTMLCanvasElement, number>();
let named = 0;

/** All copies are drawn here and then taken off: to get a canvas for each takes ten times as long as to draw it. */
let easel: OffscreenCanvasRenderingContext2D | null | undefined;

const placeOf = (angle: number): number =>
  ((Math.round(angle / step) % placesInTurn) + placesInTurn) % placesInTurn;

function keyOf(picture: HTMLCanvasElement, place: number, grown: number): number {
  let name = names.get(picture);
  if (name === undefined) {
    name = ++named;
    names.set(picture, name);
  }
  return (name * placesInTurn + place) * (2 * mostGrown + 1) + grown + mostGrown;
}

/**
 * The picture as it stands at an angle, in radians, from a store; null where whoever draws has to turn it. A processor
 * copies an upright picture twice as fast as it turns one, and OBS often has no other: what sways is drawn anew in every
 * frame. Kept is only what is asked for again and again.
 */
export function turned(picture: HTMLCanvasElement, angle: number): HTMLCanvasElement | ImageBitmap | null {
  const place = placeOf(angle);
  if (place === 0) return picture;
  const key = keyOf(picture, place, 0);
  const isAskedAgain = recent.has(key) || earlier.has(key);
  return copyOf(key, () => (isAskedAgain ? turn(picture, place * step, 1) : null));
}

/**
 * The picture at about this angle and size, in pixels of the canvas, for one of many that fly about: to be drawn as it
 * is, on whole pixels, which is five times as fast as to fit it in. Null where there is no room for it.
 */
export function roughCopy(picture: HTMLCanvasElement, angle: number, scale: number): ImageBitmap | null {
  const place = placeOf(roughStep * step * Math.round(angle / (roughStep * step)));
  const grown = Math.round(Math.log(scale) / growth);
  if (!(Math.abs(grown) <= mostGrown)) return null;
  return copyOf(keyOf(picture, place, grown), () => turn(picture, place * step, Math.exp(grown * growth)));
}

function copyOf(key: number, make: () => ImageBitmap | null): ImageBitmap | null {
  const known = recent.get(key);
  if (known) return known;
  const copy = earlier.get(key) ?? make();
  earlier.delete(key);
  recent.set(key, copy);
  if (!isTidying) setTimeout(tidy, keptMs);
  isTidying = true;
  return copy;
}

function turn(picture: HTMLCanvasElement, angle: number, scale: number): ImageBitmap | null {
  const [cos, sin] = [scale * Math.cos(angle), scale * Math.sin(angle)];
  const { width, height } = picture;
  const across = Math.ceil(width * Math.abs(cos) + height * Math.abs(sin));
  const down = Math.ceil(width * Math.abs(sin) + height * Math.abs(cos));
  if (pixels + across * down > mostPixels) return null;
  if (easel === undefined)
    easel = typeof OffscreenCanvas === 'function' ? new OffscreenCanvas(1, 1).getContext('2d') : null;
  if (!easel) return null;
  const { canvas } = easel;
  canvas.width = across;
  canvas.height = down;
  easel.setTransform(cos, sin, -sin, cos, across / 2, down / 2);
  easel.drawImage(picture, -width / 2, -height / 2);
  try {
    const copy = canvas.transferToImageBitmap();
    pixels += across * down;
    return copy;
  } catch {
    // The graphics card has just crashed; the next one is drawn on a new easel.
    easel = undefined;
    return null;
  }
}

/** Lets go what nobody has asked for lately, until nothing is left. */
function tidy(): void {
  letGo(earlier);
  earlier = recent;
  recent = new Map();
  isTidying = earlier.size > 0;
  if (isTidying) setTimeout(tidy, keptMs);
}

function letGo(copies: Copies): void {
  for (const copy of copies.values()) {
    if (!copy) continue;
    pixels -= copy.width * copy.height;
    copy.close();
  }
  copies.clear();
}

/** The copies have lost what was on them. */
export function forgetTurned(): void {
  letGo(recent);
  letGo(earlier);
}
