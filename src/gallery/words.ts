import { use } from 'react';
import { isRecord } from '@/core/model/data/parseRecord';
import { currentLanguage } from '@/core/model/text/translate';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { offeredBy } from './readPanel';

/**
 * What the address asks of the streamer's own words: `&words=21` makes each of them one word of so many letters, `half`
 * and `full` a sentence of half and of all the length that it may have. It may change while the page is open.
 */
const askedWords = () => new URLSearchParams(location.search).get('words');

/** With a seam, without one, and with several. */
const longWords = ['GoldenWarrior_77', 'Verantwortungsbewusst', 'SilverQueenOfTheNight_2024'];

const sentences = {
  rtl: 'ערב טוב לכולם! היום משחקים ב-Minecraft עד 1,000 לייקים, ומי שעוקב עכשיו מקבל שיר לבקשה ושלום גדול בשידור. ',
  ltr: 'Good evening everybody! Tonight we play Minecraft until 1,000 likes, and whoever follows now gets a song and a big hello. ',
};

function wordsFor(asked: string, longest: number, isCode = false): string {
  const letters = Number(asked);
  if (!letters && !isCode) {
    const length = asked === 'half' ? Math.ceil(longest / 2) : longest;
    return sentences[currentLanguage().dir].repeat(5).slice(0, length).trim();
  }
  const longestWord = longWords.at(-1)!;
  const word =
    longWords.find(({ length }) => length === letters) ?? longestWord.slice(0, letters || undefined);
  return word.slice(0, longest);
}

/** What the streamer may write in the widget's settings panel, as it is asked for. */
export function wordedSettings(kind: WidgetKind): WidgetSettings {
  const asked = askedWords();
  if (!asked) return {};
  const { texts } = use(offeredBy(kind));
  return Object.fromEntries(texts.map(({ key, longest, isCode }) => [key, wordsFor(asked, longest, isCode)]));
}

/** Texts of the streamer's in what the host tells of games, and how long each may be. */
const longestTexts: Readonly<Record<string, number>> = {
  question: 200,
  answers: 80,
  packName: 60,
  title: 60,
  label: 60,
  keyword: 20,
  segments: 40,
  wheelSegments: 40,
  stages: 40,
  join: 30,
  shield: 30,
  pass: 30,
  jump: 30,
  command: 30,
  'cells.label': 40,
  'cells.word': 30,
  'coinChallenge.title': 40,
  'poll.currency': 20,
  'rocketCrash.currency': 20,
  'battleRoyale.currency': 20,
  'hotPotato.currency': 20,
  'teams.name': 20,
  'bossBattle.name': 24,
  'giftChallenges.name': 60,
  'pin.text': 200,
  'play.text': 200,
};

/** The same record with such words in it, and the same object where none are asked for. */
export function worded<T>(record: T): T {
  const asked = askedWords();
  return asked ? (replaced(record, asked) as T) : record;
}

/** `within` is the name of the record that it stands in. */
function replaced(value: unknown, asked: string, key = '', within = ''): unknown {
  if (Array.isArray(value)) return value.map(each => replaced(each, asked, key, within));
  if (isRecord(value))
    return Object.fromEntries(
      Object.entries(value).map(([name, part]) => [name, replaced(part, asked, name, key)]),
    );
  const longest = longestTexts[`${within}.${key}`] ?? longestTexts[key];
  if (typeof value !== 'string' || !value || !longest) return value;
  // A command is one word, and keeps its sign.
  return value.startsWith('!') ? `!${wordsFor(asked, longest - 1, true)}` : wordsFor(asked, longest);
}
