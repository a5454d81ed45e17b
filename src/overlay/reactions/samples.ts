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

const onTikTok = (file: string): string => `https://p16-webcast.tiktokcdn.com/img/maliva/webcast-va/${file}`;

/** Cheap ones, middle ones and dear ones, three of each. */
const gifts: readonly CatalogueGift[] = [
  { name: 'Rose', coins: 1, image: onTikTok('eba3a9bb85c33e017f3648eaf88d7189~tplv-obj.jpg') },
  {
    name: 'GG',
    coins: 1,
    image: picture(
      '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96"><rect x="6" y="22" width="84" height="52" rx="16" fill="#7c3aed" stroke="#fff" stroke-width="5"/><text x="48" y="61" fill="#ffe14d" font-family="Arial" font-size="36" font-weight="900" text-anchor="middle">GG</text></svg>',
    ),
  },
  { name: 'Finger Heart', coins: 5, image: onTikTok('a4c4dc437fd3a6632aba149769491f49.png~tplv-obj.jpg') },
  { name: 'Perfume', coins: 20, image: onTikTok('20b8f61246c7b6032777bb81bf4ee055~tplv-obj.jpg') },
  { name: 'Doughnut', coins: 30, image: onTikTok('4e7ad6bdf0a1d860c538f38026d4e812~tplv-obj.jpg') },
  { name: 'Corgi', coins: 299, image: onTikTok('148eef0884fdb12058d1c6897d1e02b9~tplv-obj.jpg') },
  { name: 'Money Gun', coins: 500, image: onTikTok('e0589e95a2b41970f0f30f6202f5fce6~tplv-obj.jpg') },
  {
    name: 'Galaxy',
    coins: 1000,
    image: picture(
      '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96"><radialGradient id="g"><stop stop-color="#fff"/><stop offset=".25" stop-color="#ffc2f4"/><stop offset=".6" stop-color="#7b5cff"/><stop offset="1" stop-color="#2b1a6b"/></radialGradient><circle cx="48" cy="48" r="42" fill="url(#g)"/><g fill="none" stroke="#fff" stroke-linecap="round" stroke-width="4" opacity=".75"><path d="M48 48c10-16 30-12 32 6"/><path d="M48 48c-10 16-30 12-32-6"/></g><g fill="#fff"><circle cx="30" cy="24" r="2.5"/><circle cx="70" cy="74" r="2.5"/><circle cx="66" cy="22" r="1.8"/><circle cx="26" cy="72" r="1.8"/></g></svg>',
    ),
  },
  { name: 'Lion', coins: 29_999, image: onTikTok('4fb89af2082a290b37d704e20f4fe729~tplv-obj.jpg') },
];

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
