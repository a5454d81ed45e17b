import { parseRecord } from '@/core/model/data/parseRecord';
import type { ChatUser, LiveAlert } from '@/core/model/events/events';
import { giftNameOf, isCountedGift } from '@/core/model/gifts/giftMerge';
import type { ChatLine } from '@/core/model/live/stats';
import { clampNumber } from '@/core/model/text/format';

export const rowKinds = ['chat', 'gift', 'follow', 'share', 'subscribe'] as const;
export type RowKind = (typeof rowKinds)[number];

// ---- What the streamer chose ------------------------------------------------------------------------

export const dockThemes = ['holo', 'glass', 'mono'] as const;
export type DockTheme = (typeof dockThemes)[number];

export interface DockPrefs {
  show: Record<RowKind, boolean>;
  /** The strip with the stream's numbers. */
  stats: boolean;
  /** Gifts of this many coins stand out. */
  highlight: number;
  newestOnTop: boolean;
  theme: DockTheme;
  /** How many rows are listed at most. */
  max: number;
  /** Whether gifts that stand out play their animation. */
  anims: boolean;
}

export const mostHighlight = 1_000_000;

export function readPrefs(stored: string | null): DockPrefs {
  const { show, stats, highlight, newestOnTop, theme, max, anims } = parseRecord(stored ?? '') ?? {};
  const flags = (show ?? {}) as Partial<Record<RowKind, unknown>>;
  return {
    show: Object.fromEntries(rowKinds.map(kind => [kind, flags[kind] !== false])) as DockPrefs['show'],
    stats: stats !== false,
    highlight: clampNumber(highlight, 1000, 1, mostHighlight),
    newestOnTop: newestOnTop !== false,
    theme: dockThemes.find(each => each === theme) ?? 'holo',
    max: clampNumber(max, 80, 10, 200),
    anims: anims !== false,
  };
}

// ---- What has happened ------------------------------------------------------------------------------

interface RowOf<Kind extends RowKind> {
  kind: Kind;
  /** Stays the same while a row grows. */
  key: string;
  /** Of the chat line, or of the newest alert in the row. */
  id: number;
  at: number;
  user: ChatUser;
}

interface ChatRow extends RowOf<'chat'> {
  text: string;
}

export interface GiftRow extends RowOf<'gift'> {
  gift: string;
  image: string;
  count: number;
  coins: number;
  /** How many alerts the row is made of. */
  hits: number;
}

export type DockRow = ChatRow | GiftRow | RowOf<'follow' | 'share' | 'subscribe'>;

export interface DockFeed {
  /** The newest first. */
  rows: DockRow[];
  /** The highest id of the chat lines taken in. It outlives the rows, so that a cleared line doesn't come back. */
  chatSeen: number;
}

export const emptyFeed: DockFeed = { rows: [], chatSeen: 0 };

export function readFeed(stored: string | null): DockFeed {
  const { rows, chatSeen } = parseRecord(stored ?? '') ?? {};
  return Array.isArray(rows) && typeof chatSeen === 'number' ? { rows, chatSeen } : emptyFeed;
}

type Limits = Pick<DockPrefs, 'max' | 'show'>;

/** What is hidden has a limit of its own: a busy chat that nobody wants to see must not push the gifts out. */
function within(rows: DockRow[], { max, show }: Limits): DockRow[] {
  if (rows.length <= max) return rows;
  const kept = { shown: 0, hidden: 0 };
  return rows.filter(({ kind }) => kept[show[kind] ? 'shown' : 'hidden']++ < max);
}

/** The statistics hold the latest chat lines, and come again and again. */
export function takeChat(feed: DockFeed, lines: readonly ChatLine[], limits: Limits, at: number): DockFeed {
  const fresh = lines.filter(({ id }) => id > feed.chatSeen).sort((one, other) => other.id - one.id);
  const [newest] = fresh;
  if (!newest) return feed;
  const rows = fresh.map(
    ({ id, user, text }): ChatRow => ({ kind: 'chat', key: `c${id}`, id, at, user, text }),
  );
  return { rows: within([...rows, ...feed.rows], limits), chatSeen: newest.id };
}

/** As a source in OBS the dock is seen by viewers, too, from whom a moderator has taken these lines. */
export const dropLines = (feed: DockFeed, lines: readonly number[]): DockFeed => ({
  ...feed,
  rows: feed.rows.filter(({ kind, id }) => kind !== 'chat' || !lines.includes(id)),
});

/** Longer pauses begin a new row. */
const mergeMs = 3500;

const senderOf = ({ id, name }: ChatUser): string => id || name;

export function takeAlert(feed: DockFeed, alert: LiveAlert, limits: Limits, at: number): DockFeed {
  const { id, kind, user, replayed } = alert;
  if (replayed || feed.rows.some(row => row.kind !== 'chat' && row.id === id)) return feed;
  const onTop = (row: DockRow, others = feed.rows): DockFeed => ({
    ...feed,
    rows: within([row, ...others], limits),
  });
  if (kind !== 'gift') return onTop({ kind, key: `${kind[0]}${id}`, id, at, user });
  if (!isCountedGift(alert)) return feed;

  const { coins, count, image = '' } = alert;
  const gift = giftNameOf(alert);
  const same = feed.rows.find(
    (row): row is GiftRow =>
      row.kind === 'gift' &&
      senderOf(row.user) === senderOf(user) &&
      row.gift.toLowerCase() === gift.toLowerCase() &&
      at - row.at <= mergeMs,
  );
  if (!same) return onTop({ kind, key: `g${id}`, id, at, user, gift, image, count, coins, hits: 1 });
  return onTop(
    {
      ...same,
      id,
      at,
      user,
      image: image || same.image,
      count: same.count + count,
      coins: same.coins + coins,
      hits: same.hits + 1,
    },
    feed.rows.filter(row => row !== same),
  );
}
