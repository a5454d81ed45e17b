import { initialLiveState } from '@/core/live/liveState';
import { isRecord } from '@/core/model/data/parseRecord';
import type { Clock, LivePart, LiveRecordName, LiveRecords, LiveRecordTypes, Log } from '../contract';

export interface RecordKeeper extends Omit<LiveRecords, 'onChange'> {
  /** Sends what may not wait for others of its kind, now instead of at the end of the running work. */
  sendUrgent(): void;
  /** Sends every change that still waits. */
  sendAll(): void;
  /** What all pages have, after bringing them up to date. */
  latest(name: LiveRecordName): SentRecord;
}

export interface SentRecord {
  readonly record: LiveRecordTypes[LiveRecordName];
  /** The whole of it as a message; written when somebody reads it, as overlays get no more than a part. */
  readonly text: string;
}

interface RecordState {
  parts: (() => object)[];
  changed: boolean;
  urgent: boolean;
  cancel: (() => void) | null;
  /** What the pages were last sent. */
  sent: SentRecord;
  /** How long the latest updates took. */
  costMs: number;
}

/** Milliseconds over which changes of a record are gathered; the others go out with the next turn. */
const gatherMs: Partial<Record<LiveRecordName, number>> = { stats: 200, games: 100 };

/**
 * Urgent states go out one by one, as pages know a new follower only by `stats.last`. In a storm of them
 * nobody could tell one from the next, and whole records would choke the pages: then they are gathered too.
 */
const urgentBurst = 20;
const urgentPerSecond = 10;
/** One that takes longer counts for several: where a game leaves us little of the processor, events come first. */
const urgentMs = 20;
const restAfterUpdate = 4;
/** One that takes longer had to wait for a computer that stood still, and the next ones won't. */
const longestUpdateMs = 500;

export function keepRecords(options: {
  clock: Clock;
  log: Log;
  anyPage: () => boolean;
  send: (name: LiveRecordName, sent: SentRecord) => void;
}): RecordKeeper {
  const { clock, log, anyPage, send } = options;
  const records = new Map<LiveRecordName, RecordState>();
  let urgentLeft = urgentBurst;
  let urgentAt = clock.now();

  const stateOf = (name: LiveRecordName): RecordState => {
    let state = records.get(name);
    if (!state) {
      state = {
        parts: [],
        changed: true,
        urgent: false,
        cancel: null,
        sent: { record: null, text: '' },
        costMs: 0,
      };
      records.set(name, state);
    }
    return state;
  };

  function read<N extends LiveRecordName>(name: N): LiveRecordTypes[N] {
    let whole = startOf[name] as Record<string, unknown> | null;
    for (const part of stateOf(name).parts) {
      try {
        whole = merged(whole ?? {}, part() as Record<string, unknown>);
      } catch (error) {
        log.error(`A part of "${name}" can't be read`, error);
      }
    }
    return whole as unknown as LiveRecordTypes[N];
  }

  function update(name: LiveRecordName): void {
    const state = stateOf(name);
    state.cancel?.();
    state.cancel = null;
    state.urgent = false;
    if (!state.changed) return;
    state.changed = false;
    const begunAt = performance.now();
    state.sent = sentRecord(name, read(name));
    send(name, state.sent);
    state.costMs += (Math.min(performance.now() - begunAt, longestUpdateMs) - state.costMs) / 4;
  }

  /** Without a page there is nothing to put together; the first one to come gets it all. */
  function updateIfSeen(name: LiveRecordName): void {
    if (anyPage()) update(name);
  }

  function mayHurry({ costMs }: RecordState): boolean {
    const now = clock.now();
    const seconds = Math.max(0, now - urgentAt) / 1000;
    urgentLeft = Math.min(urgentBurst, urgentLeft + seconds * urgentPerSecond);
    urgentAt = now;
    const price = Math.min(Math.max(1, costMs / urgentMs), urgentBurst);
    if (urgentLeft < price) return false;
    urgentLeft -= price;
    return true;
  }

  function sendUrgent(): void {
    for (const [name, state] of records) {
      if (!state.urgent) continue;
      state.urgent = false;
      if (mayHurry(state)) updateIfSeen(name);
      else sendSoon(name, state, 1000 / urgentPerSecond);
    }
  }

  function sendSoon(name: LiveRecordName, state: RecordState, ms: number): void {
    state.cancel ??= clock.after(Math.max(ms, state.costMs * restAfterUpdate), () => {
      state.cancel = null;
      updateIfSeen(name);
    });
  }

  return {
    read,
    sendUrgent,

    part(name, read): LivePart {
      const state = stateOf(name);
      state.parts.push(read);
      state.changed = true;
      return {
        changed(when = 'soon') {
          state.changed = true;
          if (when === 'now' && !state.urgent) {
            state.urgent = true;
            queueMicrotask(sendUrgent);
          } else if (when === 'soon') {
            sendSoon(name, state, gatherMs[name] ?? 0);
          }
        },
      };
    },

    sendAll() {
      for (const [name, state] of records) if (state.changed) updateIfSeen(name);
    },

    latest(name) {
      update(name);
      return stateOf(name).sent;
    },
  };
}

function sentRecord<N extends LiveRecordName>(name: N, record: LiveRecordTypes[N]): SentRecord {
  let text: string | null = null;
  return {
    record,
    get text() {
      text ??= recordText(name, record);
      return text;
    },
  };
}

const startOf: { readonly [N in LiveRecordName]: LiveRecordTypes[N] } = {
  stats: initialLiveState.stats,
  games: initialLiveState.games,
  music: initialLiveState.music,
  conn: initialLiveState.conn,
  integrations: initialLiveState.integrations,
  cloud: initialLiveState.cloud,
  relay: initialLiveState.relay,
};

/** The message that carries a record, or what a page is to see of it. */
export const recordText = (name: LiveRecordName, record: unknown): string =>
  JSON.stringify({ t: name, [name === 'integrations' ? 'status' : name]: record });

/** Field by field, and one level deeper where both sides hold a record: domains share `games.feeds`. */
function merged(whole: Record<string, unknown>, part: Record<string, unknown>): Record<string, unknown> {
  const result = { ...whole };
  for (const key in part) {
    const [old, next] = [result[key], part[key]];
    result[key] = isRecord(old) && isRecord(next) ? { ...old, ...next } : next;
  }
  return result;
}
