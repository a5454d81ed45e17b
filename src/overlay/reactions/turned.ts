/** A step that nobody sees: the rim of a large heart moves by half a pixel. */
const step = Math.PI / 120;
const placesInTurn = 240;
/** In a crowd nobody sees two of these either, nor a thirtieth more or less of the size. */
const roughStep = 2;
const growth = Math.log(1.07);
const mostGrown = 18;
/** Of four bytes each, in all: where everything spins, or what spins is large, the rest is turned each time. */
const mostPixels = 9_000_000;
/** What was asked for so lately is needed again, and makes no room for others: they would take turns at being made. */
const neededMs = 300;
const keptMs = 3000;
/** A thousand let go at once would hold up several frames. */
const mostLetGo = 20;
const nextMs = 50;

interface Copy {
  /** Null for what was asked for once. */
  image: ImageBitmap | null;
  askedAt: number;
}

/** By picture, place and size; what was asked for last stands last. */
const copies = new Map<number, Copy>();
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
  const isAskedAgain = performance.now() - (copies.get(key)?.askedAt ?? Number.NEGATIVE_INFINITY) < neededMs;
  return copyOf(key, () => (isAskedAgain ? turn(picture, place * step) : null));
}

/**
 * The picture at about this angle and size, in pixels of the canvas, for one of many that fly about: to be drawn as it
 * is, on whole pixels, which is five times as fast as to fit it in. Null where there is no room for it.
 */
export function roughCopy(picture: HTMLCanvasElement, angle: number, scale: number): ImageBitmap | null {
  const place = placeOf(roughStep * step * Math.round(angle / (roughStep * step)));
  const grown = Math.round(Math.log(scale) / growth);
  if (!(Math.abs(grown) <= mostGrown)) return null;
  return copyOf(keyOf(picture, place, grown), () => {
    const scale = Math.exp(grown * growth);
    if (place === 0 || grown === 0) return turn(picture, place * step, scale);
    // To turn a picture takes ten times as long as to fit it in: all sizes are made of one that is turned already.
    const upright = copyOf(keyOf(picture, place, 0), () => turn(picture, place * step));
    return upright && turn(upright, 0, scale);
  });
}

function copyOf(key: number, make: () => ImageBitmap | null): ImageBitmap | null {
  const copy = copies.get(key) ?? { image: null, askedAt: 0 };
  copy.image ??= make();
  copy.askedAt = performance.now();
  copies.delete(key);
  copies.set(key, copy);
  if (!isTidying) setTimeout(tidy, keptMs);
  isTidying = true;
  return copy.image;
}

function turn(picture: HTMLCanvasElement | ImageBitmap, angle: number, scale = 1): ImageBitmap | null {
  const [cos, sin] = [scale * Math.cos(angle), scale * Math.sin(angle)];
  const { width, height } = picture;
  const across = Math.ceil(width * Math.abs(cos) + height * Math.abs(sin));
  const down = Math.ceil(width * Math.abs(sin) + height * Math.abs(cos));
  if (!makeRoom(across * down)) return null;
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

function makeRoom(wanted: number): boolean {
  if (wanted > mostPixels) return false;
  const before = performance.now() - neededMs;
  letGo(({ askedAt }) => pixels + wanted > mostPixels && askedAt < before);
  return pixels + wanted <= mostPixels;
}

/** Lets go what nobody has asked for lately, until nothing is left. */
function tidy(): void {
  const before = performance.now() - keptMs;
  let left = mostLetGo;
  letGo(({ askedAt }) => askedAt <= before && left-- > 0);
  isTidying = copies.size > 0;
  if (isTidying) setTimeout(tidy, left > 0 ? keptMs : nextMs);
}

/** From the one that has waited longest to the first that is to stay. */
function letGo(isOver: (copy: Copy) => boolean): void {
  for (const [key, copy] of copies) {
    if (!isOver(copy)) return;
    copies.delete(key);
    if (!copy.image) continue;
    pixels -= copy.image.width * copy.image.height;
    copy.image.close();
  }
}

/** The copies have lost what was on them. */
export const forgetTurned = (): void => letGo(() => true);
