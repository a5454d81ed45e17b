/**
 * Single-widget links: the key in the address `/w/<key>` names a widget that stands outside the profiles, so the
 * same address shows the same widget whichever profile is active.
 */
import type { AppData } from '../data/appData';
import { newWidget } from './newWidget';
import {
  isWidgetKind,
  type WidgetKind,
  type WidgetRecord,
  type WidgetRect,
  type WidgetSettings,
} from './widget';
import { registryLinks } from './widgetRegistry';

export interface LinkTarget {
  kind: WidgetKind;
  /** Settings that the key imposes, whatever is stored. */
  fixed: WidgetSettings;
}

const lastEvents = ['follow', 'like', 'share', 'join', 'gift', 'subscribe', 'donation', 'topgifter'];

const goals = new Map<string, WidgetSettings>([
  ['likes', { metric: 'likes' }],
  ['follows', { metric: 'follows' }],
  ['followers', { metric: 'followersTotal' }],
  ['coins', { metric: 'coins' }],
  ['shares', { metric: 'shares' }],
  ['heartme', { metric: 'gift', gift: 'Heart Me' }],
  ['donations', { metric: 'donations' }],
  ['viewers', { metric: 'viewers' }],
  ['comments', { metric: 'comments' }],
  ['subs', { metric: 'subs' }],
  ['gifts', { metric: 'giftsCount' }],
  ['custom', { metric: 'custom' }],
]);

const leaderboards = new Map([
  ['likes', 'likes'],
  ['gifts', 'coins'],
  ['shares', 'shares'],
  ['combined', 'combined'],
  ['supporters', 'supporters'],
  ['donors', 'donors'],
  ['engagers', 'engagers'],
  ['points', 'points'],
  ['chat', 'chat'],
]);

/** The first family whose pattern fits decides, also when it knows no such widget. */
const families: [pattern: RegExp, resolve: (word: string) => LinkTarget | null][] = [
  [/^screen-([1-8])$/, digit => ({ kind: 'screen', fixed: { screen: Number(digit) } })],
  [
    /^last-([a-z]+)$/,
    word => (lastEvents.includes(word) ? { kind: 'lastEvent', fixed: { kind: word } } : null),
  ],
  [
    /^goal-([a-z]+)$/,
    word => {
      const fixed = goals.get(word);
      return fixed ? { kind: 'goal', fixed } : null;
    },
  ],
  [
    /^top-([a-z]+)$/,
    word => {
      const metric = leaderboards.get(word);
      return metric ? { kind: 'leaderboard', fixed: { metric } } : null;
    },
  ],
  [
    /^gc-([a-z0-9]{1,24})$/,
    word => ({
      kind: 'giftCounter',
      fixed: word === 'rotator' || word === 'bar' ? { mode: word } : { mode: 'single', challengeId: word },
    }),
  ],
];

const registryTargets = new Map<string, LinkTarget>(
  Object.entries(registryLinks).flatMap(([kind, links]) =>
    Object.entries(links).map(([key, fixed]) => [key, { kind: kind as WidgetKind, fixed }]),
  ),
);

/** Kinds that are reached through their families alone. */
const familyKinds: readonly string[] = ['screen', 'lastEvent', 'leaderboard', 'goal'];

export function parseLinkKey(key: string): LinkTarget | null {
  for (const [pattern, resolve] of families) {
    const word = pattern.exec(key)?.[1];
    if (word) return resolve(word);
  }
  const registered = registryTargets.get(key);
  if (registered) return registered;
  return isWidgetKind(key) && !familyKinds.includes(key) ? { kind: key, fixed: {} } : null;
}

/** How a link looks before the streamer has changed anything; never laid over stored settings. */
const linkDefaults = new Map<string, WidgetSettings>([
  ['social', { theme: 'iris' }],
  ['goalRotator', { design: 'line' }],
  ['goal-viewers', { design: 'ring' }],
  ['goal-gifts', { design: 'bottle' }],
  ['goal-subs', { design: 'superfan', target: 50 }],
  ['top-gifts', { design: 'grandstand', count: 5 }],
  ['top-likes', { design: 'minimal', count: 5 }],
  ['top-shares', { design: 'glass', count: 5 }],
  ['top-combined', { design: 'grandstand', count: 5 }],
  ['timer', { theme: 'flip' }],
  ['likeFountain', { theme: 'sakura' }],
  ['giftCounter', { theme: 'neon' }],
  ['musicPlayer', { theme: 'waves', color: '#8b5cf6' }],
  ['profileCard', { theme: 'halo' }],
  ['bingo', { theme: 'candy' }],
  ['emoteWall', { theme: 'mosaic' }],
  ['stats-tiles', { theme: 'aurora' }],
  ['stats-carousel', { theme: 'glass' }],
  ['totalFollowers', { color: '#47b8ff' }],
  ['supportLink', { color: '#22c55e' }],
]);

export const linkWidgetId = (key: string): string => `link-${key}`;

/** Whether the widget stands alone on the page of its link, with nothing around it. */
export const isLinkWidget = ({ id }: Pick<WidgetRecord, 'id'>): boolean => id.startsWith(linkWidgetId(''));

const wholeFrame: WidgetRect = { x: 0, y: 0, w: 100, h: 100 };

export function linkWidget(
  data: Pick<AppData, 'links'> | null | undefined,
  key: string,
): WidgetRecord | null {
  const target = parseLinkKey(key);
  if (!target) return null;
  const id = linkWidgetId(key);
  const stored = data?.links.find(link => link.id === id);
  const base = stored ?? { ...newWidget(target.kind), id };
  return {
    ...base,
    visible: true,
    scale: 1,
    rect: { portrait: wholeFrame, landscape: wholeFrame },
    settings: { ...base.settings, ...(stored ? {} : linkDefaults.get(key)), ...target.fixed },
  };
}

/** The `links` list with this widget in place of the key's former one, or at the end. */
export function upsertLinkWidget(
  data: Pick<AppData, 'links'>,
  key: string,
  widget: WidgetRecord,
): WidgetRecord[] {
  const link = { ...widget, id: linkWidgetId(key) };
  const index = data.links.findIndex(({ id }) => id === link.id);
  return index < 0 ? [...data.links, link] : data.links.with(index, link);
}
