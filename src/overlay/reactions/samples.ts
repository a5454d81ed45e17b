import type { ChatUser } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';

/** Viewers and gifts that the reaction widgets throw about in previews. */

/** The first character in upper case, for a viewer without a picture. */
export function initialUpper(name: string): string {
  const [first = '?'] = name.trim();
  return first.toUpperCase();
}

const viewers: readonly (readonly [name: string, light: string, dark: string])[] = [
  ['Noa', '#ff9ec7', '#c2185b'],
  ['Ari', '#80deea', '#00838f'],
  ['Maya', '#ce93d8', '#6a1b9a'],
  ['Dan', '#ffcc80', '#e65100'],
  ['Lia', '#a5d6a7', '#2e7d32'],
  ['Tom', '#90caf9', '#1565c0'],
  ['Yael', '#fff59d', '#f57f17'],
  ['Ben', '#b0bec5', '#37474f'],
];

const portrait = (initial: string, light: string, dark: string): string =>
  picture(`<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" viewBox="0 0 128 128">
<linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
<path fill="url(#g)" d="M0 0h128v128H0z"/>
<g fill="#fff" opacity=".88"><circle cx="64" cy="50" r="23"/><path d="M22 128c0-29 17-46 42-46s42 17 42 46z"/></g>
<text x="64" y="59" fill="${dark}" font-family="Arial" font-size="24" font-weight="700" text-anchor="middle">${initial}</text>
</svg>`);

const picture = (svg: string): string => `data:image/svg+xml,${encodeURIComponent(svg)}`;

export const sampleViewers: readonly ChatUser[] = viewers.map(([name, light, dark]) => ({
  id: `sample-${name.toLowerCase()}`,
  name,
  avatar: portrait(initialUpper(name), light, dark),
}));

/** Drawn by ourselves: a preview waits for no server, and shows the same on every computer. */
const drawings = import.meta.glob<string>('./gifts/*.svg', { query: '?raw', import: 'default', eager: true });

const gift = (name: string, coins: number): CatalogueGift => {
  const file = name.toLowerCase().replace(' ', '-');
  return { name, coins, image: picture(drawings[`./gifts/${file}.svg`]!) };
};

/** Cheap ones, middle ones and dear ones, three of each. */
const gifts: readonly CatalogueGift[] = [
  gift('Rose', 1),
  gift('GG', 1),
  gift('Finger Heart', 5),
  gift('Perfume', 20),
  gift('Doughnut', 30),
  gift('Corgi', 299),
  gift('Money Gun', 500),
  gift('Galaxy', 1000),
  gift('Lion', 29_999),
];

/** One of them by its name. */
export const sampleGift = (name: string): CatalogueGift | undefined => gifts.find(each => each.name === name);

const wrap = (value: number, length: number): number => ((value % length) + length) % length;

/** Cheap gifts come most often, as on a stream; the same number always gives the same pair. */
export function sampleReaction(index: number): { viewer: ChatUser; gift: CatalogueGift } {
  const chance = wrap(index * 7919, 13);
  const price = chance < 6 ? 0 : chance < 10 ? 3 : 6;
  return {
    viewer: sampleViewers[wrap(index, sampleViewers.length)]!,
    gift: gifts[price + (chance % 3)]!,
  };
}
