/** What flies to the emote wall, and on which way. All times are in milliseconds. */
import { clampCount, extractEmojis } from '@/core/model/effects/reactionRules';
import type { LiveAlert } from '@/core/model/events/events';
import type { ChatLine } from '@/core/model/live/stats';

export type EmoteItem =
  | { kind: 'emoji'; text: string }
  | { kind: 'gift'; url: string }
  /** A viewer; the address is empty without a picture. */
  | { kind: 'face'; url: string; name: string };

const emojiItem = (text: string): EmoteItem => ({ kind: 'emoji', text });
const faceItem = ({ name, avatar = '' }: { name: string; avatar?: string }): EmoteItem => ({
  kind: 'face',
  url: avatar,
  name,
});

const mostGifts = 5;

/** The emojis of a chat message; who writes none sends the own face. */
export function itemsOfLine({ text, user }: Pick<ChatLine, 'text' | 'user'>, faces: boolean): EmoteItem[] {
  const emojis = extractEmojis(text);
  if (emojis.length > 0) return emojis.map(emojiItem);
  return faces ? [faceItem(user)] : [];
}

export function itemsOfGift({ kind, image, count, user }: LiveAlert, faces: boolean): EmoteItem[] {
  if (kind !== 'gift' || !image) return [];
  const gifts = Array.from(
    { length: clampCount(count, mostGifts) },
    (): EmoteItem => ({
      kind: 'gift',
      url: image,
    }),
  );
  return faces ? [faceItem(user), ...gifts] : gifts;
}

/** In previews: mostly one emoji at a time, and now and then three of which two are alike. */
export function sampleItems(index: number): EmoteItem[] {
  const emojis = ['😂', '🔥', '❤️', '😍', '🎉', '👏', '💎', '🌹', '😎', '🥳', '💯', '✨'];
  const pick = (place: number) => emojiItem(emojis[(5 * index + place) % emojis.length]!);
  return index % 4 === 3 ? [pick(0), pick(0), pick(1)] : [pick(0)];
}

const stillEmojis = ['😂', '🔥', '❤️', '😍', '🎉', '💎', '🌹', '😎', '🥳', '✨', '💯', '👏'];
export const stillItems: readonly EmoteItem[] = stillEmojis.map(emojiItem);

/** Many that come together follow one another more closely. */
export const gapOf = (items: readonly EmoteItem[]): number => (items.length >= 5 ? 90 : 160);

const fraction = (value: number): number => value - Math.floor(value);

/** How a tile hangs, in radians: the same one always hangs alike. */
export const emoteTilt = (index: number): number => (fraction(Math.sin(91.7 * index) * 1000) * 2 - 1) * 0.14;

/** The way of one item; places are fractions of the box. */
export interface Flight {
  fromX: number;
  toX: number;
  toY: number;
  /** Which of the free tiles it takes. */
  slot: number;
  /** Turns on the way. */
  spin: number;
}

export function flightOf(seed: number): Flight {
  const noise = (key: number) => fraction(Math.sin(seed * 12.9898 + key * 78.233) * 43758.5453);
  return {
    fromX: 0.5 + (noise(1) - 0.5) * 0.25,
    toX: 0.08 + 0.84 * noise(2),
    toY: 0.08 + 0.55 * noise(3),
    slot: noise(4),
    spin: (noise(5) < 0.5 ? -1 : 1) * (1 + Math.floor(2 * noise(6))),
  };
}

export interface Grid {
  cols: number;
  rows: number;
}

export interface Tile {
  x: number;
  y: number;
  side: number;
}

/** A tile of the mosaic, by its place row by row; the grid stands in the middle of the box. */
export function tileAt(index: number, { cols, rows }: Grid, { w, h }: { w: number; h: number }): Tile {
  const margin = 0.04 * Math.min(w, h);
  const side = Math.min((w - 2 * margin) / cols, (h - 2 * margin) / rows);
  return {
    x: (w - side * cols) / 2 + ((index % cols) + 0.5) * side,
    y: (h - side * rows) / 2 + (Math.floor(index / cols) + 0.5) * side,
    side,
  };
}

/** How long a full wall celebrates. */
export const partyMs = 3600;
const waveMs = 500;
const leaveAfterMs = 2900;

/** A wave runs over a full wall from its middle, and then it vanishes. `away` is a tile's distance from the middle. */
export function tileInParty(age: number, away: number): { scale: number; opacity: number } {
  const wave = (age - 900 * away) / waveMs;
  const lifted = wave > 0 && wave < 1 ? 1 + 0.35 * Math.sin(wave * Math.PI) : 1;
  const left = Math.min(1, Math.max(0, (age - leaveAfterMs) / (partyMs - leaveAfterMs)));
  return { scale: lifted * (1 - 0.6 * left), opacity: 1 - left };
}

const landingMs = 260;

/** A tile that has just been taken is larger for a moment. */
export const landingScale = (age: number): number =>
  age < landingMs ? 1 + 0.25 * (1 - Math.max(0, age) / landingMs) : 1;
