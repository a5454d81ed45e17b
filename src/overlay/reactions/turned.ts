/** A step that nobody sees: the rim of a large heart moves by half a pixel. */
const step = Math.PI / 120;
const placesInTurn = 240;
/** Of four bytes each, in all: where everything spins, or what spins is large, the rest is turned each time. */
const mostPixels = 5_000_000;
const keptMs = 1000;

/** By picture and place; null for what was asked for once. Apart: what the last moment needed, and the one before. */
type Copies = Map<number, ImageBitmap | null>;
let recent: Copies = new Map();
let earlier: Copies = new Map();
let pixels = 0;
let isTidying = false;

const names = new WeakMap<HTMLCanvasElement, number>();
let named = 0;

/** All copies are drawn here and then taken off: to get a canvas for each takes ten times as long as to draw it. */
let easel: OffscreenCanvasRenderingContext2D | null | undefined;

/**
 * The picture as it stands at an angle, in radians, from a store; null where whoever draws has to turn it. A processor
 * copies an upright picture twice as fast as it turns one, and OBS often has no other: what sways is drawn anew in every
 * frame. Kept is only what is asked for again and again.
 */
export function turned(picture: HTMLCanvasElement, angle: number): HTMLCanvasElement | ImageBitmap | null {
  const place = ((Math.round(angle / step) % placesInTurn) + placesInTurn) % placesInTurn;
  if (place === 0) return picture;
  let name = names.get(picture);
  if (name === undefined) {
    name = ++named;
    names.set(picture, name);
  }
  const key = name * placesInTurn + place;
  let copy = recent.get(key);
  if (copy) return copy;
  const wasAsked = copy === null || earlier.has(key);
  copy = earlier.get(key) ?? (wasAsked ? turn(picture, place * step) : null);
  earlier.delete(key);
  recent.set(key, copy);
  if (!isTidying) setTimeout(tidy, keptMs);
  isTidying = true;
  return copy;
}

function turn(picture: HTMLCanvasElement, angle: number): ImageBitmap | null {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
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
