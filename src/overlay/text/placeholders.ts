import type { StatsRecord } from '@/core/model/live/stats';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { parseRichText, type RichRun } from './richRuns';

/** Live figures and names that a streamer's text may hold, each by its English and its Hebrew name. */
// untranslated: the same in every language, since stored texts hold them
const hebrewNames = {
  followers: 'עוקבים',
  follows: 'עוקבים_חדשים',
  likes: 'לייקים',
  viewers: 'צופים',
  coins: 'מטבעות',
  shares: 'שיתופים',
  top_gifter: 'תומך_מוביל',
  last_follower: 'עוקב_אחרון',
  last_gifter: 'מתנה_אחרונה',
  streamer: 'סטרימר',
} as const;

export type PlaceholderKey = keyof typeof hebrewNames;

/** A key without a value is absent. */
export type PlaceholderValues = Partial<Record<PlaceholderKey, string>>;

const keys = Object.keys(hebrewNames) as PlaceholderKey[];
const keyByHebrewName: ReadonlyMap<string, PlaceholderKey> = new Map(
  keys.map(key => [hebrewNames[key], key]),
);

const placeholder = /\{([^{}\s]{1,24})\}/g;

const signAtEnd = /(^|\s)[!@#×+]$/;

const keyOf = (name: string): PlaceholderKey | undefined => {
  const lower = name.toLowerCase();
  return keys.find(key => key === lower) ?? keyByHebrewName.get(name);
};

/** Viewers never read the placeholder itself, in whatever language it was written. */
function filledIn(name: string, values: PlaceholderValues): string | undefined {
  const key = keyOf(name);
  return key && (values[key] ?? '—');
}

/** The text's runs with the live values in their places. What no placeholder is stays as typed. */
export const resolveRichText = (text: string, values: PlaceholderValues): RichRun[] =>
  parseRichText(text).map(run => fillRun(run, values));

function fillRun(run: RichRun, values: PlaceholderValues): RichRun {
  const filled: [number, number][] = [];
  let text = '';
  let read = 0;
  for (const { 0: typed, 1: name = '', index } of run.text.matchAll(placeholder)) {
    const value = filledIn(name, values);
    if (value === undefined) continue;
    text += run.text.slice(read, index);
    // The sign of "@{streamer}" belongs to the name.
    const start = signAtEnd.test(text) ? text.length - 1 : text.length;
    text += value;
    filled.push([start, text.length]);
    read = index + typed.length;
  }
  return filled.length > 0 ? { ...run, text: text + run.text.slice(read), values: filled } : run;
}

/** The placeholders that the text holds, each once. A widget can wait until all of them have values. */
export function placeholdersUsed(text: string): PlaceholderKey[] {
  const used = Array.from(text.matchAll(placeholder), ([, name = '']) => keyOf(name));
  return [...new Set(used)].filter(key => key !== undefined);
}

/** For the editor's preview, where a text must show its shape before there is a stream. */
const previewValues = (): Required<PlaceholderValues> => ({
  followers: '42.3K',
  follows: '128',
  likes: '18.4K',
  viewers: '312',
  coins: '4,210',
  shares: '57',
  top_gifter: translate('נועה'),
  last_follower: translate('איתי'),
  last_gifter: translate('דנה'),
  streamer: 'TAVRO',
});

export function placeholderValues(stats: StatsRecord, preview = false): PlaceholderValues {
  const { streamer, last } = stats;
  const known: Record<PlaceholderKey, string | undefined> = {
    followers: streamer?.followers ? formatCompact(streamer.followers) : undefined,
    follows: formatNumber(stats.follows),
    likes: formatCompact(stats.likes),
    viewers: formatNumber(stats.viewers),
    coins: formatCompact(stats.coins),
    shares: formatNumber(stats.shares),
    top_gifter: stats.topGifters[0]?.user.name,
    last_follower: last.follow?.name,
    last_gifter: last.gift?.user.name,
    streamer: streamer?.name || streamer?.handle,
  };
  const values: PlaceholderValues = preview ? previewValues() : {};
  for (const key of keys) if (known[key]) values[key] = known[key];
  return values;
}
