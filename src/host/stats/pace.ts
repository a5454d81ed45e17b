import type { LiveEvent } from '@/core/model/events/events';
import {
  emptyTotals,
  type StatsTrackerSample,
  type StreamTotals,
  type TrackerWindow,
} from '@/core/model/live/streamTracker';

/** What happened in each short span of the last hour, from which the sums of the last minutes are made. */
export interface Pace {
  count(event: LiveEvent, at: number): void;
  /** Those that no event tells of. */
  addLikes(likes: number, at: number): void;
  /** Once a minute while the stream runs. */
  noteViewers(viewers: number): void;
  read(now: number): Pick<StatsTrackerSample, 'sums' | 'minutes' | 'viewers'>;
  /** Whether the last hour holds anything at all. */
  busy(now: number): boolean;
  clear(): void;
  save(): StoredPace;
}

export interface StoredPace {
  /** Number of the newest span. */
  newest: number;
  /** How many spans ago, and its six figures. */
  spans: [ago: number, ...figures: number[]][];
  viewers: number[];
}

const fields = [
  'likes',
  'comments',
  'shares',
  'follows',
  'gifts',
  'coins',
] as const satisfies readonly (keyof StreamTotals)[];
const spanMs = 5000;
const spansPerMinute = 60_000 / spanMs;
const spanCount = 60 * spansPerMinute;
const minutesSent = 30;
const windows: Record<TrackerWindow, number> = { m1: 1, m5: 5, m15: 15, m60: 60 };

/** What an event adds to the totals. */
export function addToTotals(totals: StreamTotals, event: LiveEvent): void {
  switch (event.type) {
    case 'gift':
      totals.gifts += event.count;
      totals.coins += event.count * event.coins;
      break;
    case 'like':
      totals.likes += event.count;
      break;
    case 'chat':
      totals.comments++;
      break;
    case 'share':
      totals.shares++;
      break;
    case 'follow':
      totals.follows++;
      break;
  }
}

export function keepPace(kept: StoredPace | null): Pace {
  // A bad disk may have lost when it was.
  const stored = Number.isInteger(kept?.newest) ? kept : null;
  // A ring: a span's place is its number modulo the length.
  const spans = Array.from({ length: spanCount }, emptyTotals);
  let newest = stored?.newest ?? 0;
  let viewers = stored?.viewers ?? [];
  for (const [ago, ...figures] of stored?.spans ?? []) {
    fields.forEach((field, index) => {
      spans[(newest - ago) % spanCount]![field] = figures[index] ?? 0;
    });
  }

  const spanAgo = (ago: number) => spans[(newest - ago) % spanCount]!;

  function advance(now: number): void {
    const current = Math.floor(now / spanMs);
    // A clock set back must neither wipe the hour nor gather all that follows in its latest span.
    if (current < newest) {
      const known = spans.map((_, ago) => spanAgo(ago));
      newest = current;
      for (const [ago, totals] of known.entries()) spans[(current - ago) % spanCount] = totals;
    }
    if (current === newest) return;
    for (let passed = Math.min(current - newest, spanCount); passed > 0; passed--) {
      spans[(current - passed + 1) % spanCount] = emptyTotals();
    }
    newest = current;
  }

  return {
    count(event, at) {
      advance(at);
      addToTotals(spanAgo(0), event);
    },

    addLikes(likes, at) {
      advance(at);
      spanAgo(0).likes += likes;
    },

    noteViewers(count) {
      viewers = [...viewers, count].slice(-minutesSent);
    },

    read(now) {
      advance(now);
      const minutes = Array.from({ length: 60 }, (_, minute) => {
        const totals = emptyTotals();
        for (let span = 0; span < spansPerMinute; span++) {
          const part = spanAgo(minute * spansPerMinute + span);
          for (const field of fields) totals[field] += part[field];
        }
        return totals;
      });
      const sumOf = (count: number) => {
        const totals = emptyTotals();
        for (const minute of minutes.slice(0, count))
          for (const field of fields) totals[field] += minute[field];
        return totals;
      };
      const series = (field: keyof StreamTotals) =>
        minutes
          .slice(0, minutesSent)
          .map(minute => minute[field])
          .reverse();
      return {
        sums: {
          m1: sumOf(windows.m1),
          m5: sumOf(windows.m5),
          m15: sumOf(windows.m15),
          m60: sumOf(windows.m60),
        },
        minutes: Object.fromEntries(
          fields.map(field => [field, series(field)]),
        ) as StatsTrackerSample['minutes'],
        viewers,
      };
    },

    busy(now) {
      advance(now);
      return spans.some(span => fields.some(field => span[field] > 0));
    },

    clear() {
      for (let place = 0; place < spanCount; place++) spans[place] = emptyTotals();
      viewers = [];
    },

    save() {
      const kept: StoredPace['spans'] = [];
      for (let ago = 0; ago < Math.min(spanCount, newest); ago++) {
        const figures = fields.map(field => spanAgo(ago)[field]);
        if (figures.some(figure => figure > 0)) kept.push([ago, ...figures]);
      }
      return { newest, spans: kept, viewers };
    },
  };
}
