import type { TikTokAnim } from '@/core/model/gifts/giftAnims';

const animId = /^[0-9a-f]{32}$/;

export const isAnimId = (value: unknown): value is string => typeof value === 'string' && animId.test(value);

const packedMark = 'tt:';

/** Settings of widgets name a packed animation as `tt:` and its id; every other reference gives null. */
export function tiktokAnimId(reference: string | null | undefined): string | null {
  const id = reference?.startsWith(packedMark) ? reference.slice(packedMark.length) : null;
  return isAnimId(id) ? id : null;
}

/** One region for colours and transparency means that there is no transparency. */
export const isPlainVideo = ({ rgb, alpha }: Pick<TikTokAnim, 'rgb' | 'alpha'>): boolean =>
  rgb.every((length, index) => length === alpha[index]);

// ---- The part of an animation that fits on a card ---------------------------------------------------

/** The card's rectangle in a video of `vw` by `vh` pixels. */
export interface CropBox {
  x: number;
  y: number;
  w: number;
  h: number;
  vw: number;
  vh: number;
}

/** Most gifts play in the lower part of the phone's screen. */
export const defaultCropBox: CropBox = { x: 0, y: 512, w: 720, h: 768, vw: 720, vh: 1280 };

export function readCropBox(value: unknown): CropBox | null {
  const { x, y, w, h, vw, vh } = (value ?? {}) as CropBox;
  const sound =
    [x, y, w, h, vw, vh].every(Number.isFinite) &&
    Math.min(w, h, vw, vh) > 0 &&
    Math.min(x, y) >= 0 &&
    x + w <= vw &&
    y + h <= vh;
  return sound ? { x, y, w, h, vw, vh } : null;
}

interface Place {
  left: string;
  top: string;
  width: string;
  height: string;
}

const percent = (part: number): string => `${100 * part}%`;

/**
 * Where the card's rectangle stands in a container of this shape (its width divided by its height), and where the
 * whole video stands inside that rectangle.
 */
export function cropPlaces(box: CropBox, aspect: number): { frame: Place; video: Place } {
  const shape = Number.isFinite(aspect) && aspect > 0 ? aspect : 1;
  const scale = Math.min(1 / box.w, 1 / (shape * box.h));
  const width = box.w * scale;
  const height = box.h * scale * shape;
  return {
    frame: {
      left: percent((1 - width) / 2),
      top: percent((1 - height) / 2),
      width: percent(width),
      height: percent(height),
    },
    video: {
      left: percent(-box.x / box.w),
      top: percent(-box.y / box.h),
      width: percent(box.vw / box.w),
      height: percent(box.vh / box.h),
    },
  };
}

// ---- Waiting for the host to prepare an animation ---------------------------------------------------

export const animStates = ['ready', 'pending', 'failed', 'missing'] as const;

/** What the host says of an animation; null before its first answer. */
export type AnimState = (typeof animStates)[number] | null;

export interface GiftAnimState {
  state: AnimState;
  box: CropBox | null;
  /** How a ready one is packed, where nobody has converted it. */
  packed: TikTokAnim | null;
}

export const unknownAnim: GiftAnimState = { state: null, box: null, packed: null };

const pendingWaits = [800, 1500, 2500, 4000, 6000];
const longestWait = 8000;
const mostAsks = 80;
const missingWait = 30_000;
const mostMissingAsks = 3;
const boxWait = 1000;
const mostBoxAsks = 10;

/** How long to wait before the host is asked again, or null when its answer is final. */
export function nextAskMs({ state, box }: GiftAnimState, asks: number, boxAsks: number): number | null {
  switch (state) {
    case 'pending':
      return asks < mostAsks ? (pendingWaits[asks - 1] ?? longestWait) : null;
    case 'missing':
      return asks <= mostMissingAsks ? missingWait : null;
    case 'ready':
      return !box && boxAsks < mostBoxAsks ? boxWait : null;
    default:
      return null;
  }
}
