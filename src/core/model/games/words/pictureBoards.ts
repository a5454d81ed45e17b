/*
 * Deals boards with one picture that doesn't belong, out of a text list that is parsed at the
 * first draw and kept for later ones. Each draw picks a main kind not dealt lately, then a second
 * kind by difficulty, and mixes three pictures of the first with one of the second.
 */
import { pickOne, shuffled } from '../chance';
import type { Turn } from '../gameEngine';
import type { WordLang } from './letters';
import pictures from './lists/pictures.txt?raw';
import type { WordDifficulty } from './wordRules';

interface Picture {
  emoji: string;
  /** In Hebrew and English. */
  captions: readonly [he: string, en: string];
}

/** Pictures of one kind, such as fruit. */
interface PictureKind {
  names: readonly [he: string, en: string];
  /** Kinds of the same one are near to each other. */
  family: string;
  pictures: readonly Picture[];
}

function readKinds(file: string): PictureKind[] {
  const kinds: PictureKind[] = [];
  let family = '';
  for (const line of file.split(/\r?\n/)) {
    if (!line || line.startsWith('#')) continue;
    const colon = line.indexOf(': ');
    // A line without a colon and blank names the family of all kinds below it, until the next such
    // line.
    if (colon < 0) {
      family = line;
      continue;
    }
    const [he = '', en = ''] = line.slice(0, colon).split('|');
    const items = line.slice(colon + 2).split(', ');
    kinds.push({ names: [he, en], family, pictures: items.map(readPicture) });
  }
  return kinds;
}

/**
 * Blanks part the emoji from its two captions, so a blank within a caption is written as an
 * underscore: "red_apple" is shown as "red apple".
 */
function readPicture(item: string): Picture {
  const [emoji = '', ...captions] = item.split(' ').map(part => part.replaceAll('_', ' '));
  return { emoji, captions: [captions[0] ?? '', captions[1] ?? ''] };
}

let kinds: PictureKind[] | undefined;

export interface PictureBoard {
  tiles: { emoji: string; caption: string }[];
  odd: number;
  subject: string;
  oddSubject: string;
}

/** Three pictures of one kind and one of another: an easy one is far from them, a hard one near. */
export function drawBoard(
  lang: WordLang,
  difficulty: WordDifficulty,
  dealt: readonly string[],
  turn: Turn,
): PictureBoard {
  kinds ??= readKinds(pictures);
  const place = lang === 'he' ? 0 : 1;
  // With 20 kinds, the last 10 names dealt are held back. They are compared in this round's
  // language.
  const lately = new Set(dealt.slice(-Math.floor(kinds.length / 2)));
  const fresh = kinds.filter(kind => !lately.has(kind.names[place]));
  const kind = pickOne(fresh.length ? fresh : kinds, turn)!;
  const others = kinds.filter(other => other !== kind);
  const near = others.filter(other => other.family === kind.family);
  const far = others.filter(other => other.family !== kind.family);
  // A hard board takes any other kind when the family has no second one.
  const from = difficulty === 'easy' ? far : difficulty === 'hard' && near.length ? near : others;
  const oddKind = pickOne(from, turn)!;
  const odd = pickOne(oddKind.pictures, turn)!;
  const order = shuffled([...shuffled(kind.pictures, turn).slice(0, 3), odd], turn);
  return {
    tiles: order.map(({ emoji, captions }) => ({ emoji, caption: captions[place] })),
    odd: order.indexOf(odd),
    subject: kind.names[place],
    oddSubject: oddKind.names[place],
  };
}
