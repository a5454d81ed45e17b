import { emptyTeamChallenge } from '../model/challenges/teamChallenge';
import type { FeedItem } from '../model/events/events';
import { feedLength, hasSetOff, newestItems } from '../model/events/newestItems';
import type { GamesState, HostMessage, LiveState } from '../model/live/live';
import { emptyLiveStats, type LastEvents, type StatsRecord } from '../model/live/stats';
import { stabilize } from './stabilize';

/**
 * What pages may read before the host's first `games` message. Each game declares its own section beside its
 * rules; only these are there from the start.
 */
const initialGames = {
  wheel: null,
  timer: { running: false, remainingMs: 0, endsAt: 0 },
  auction: { running: false, endsAt: 0, bids: [], winner: null },
  teams: emptyTeamChallenge,
  giveaway: { open: false, keyword: '', entries: 0, recent: [], winners: [] },
} as unknown as GamesState;

export const initialLiveState: LiveState = {
  online: false,
  data: null,
  stats: emptyLiveStats,
  conn: { status: 'idle', username: '', message: '' },
  presence: { portrait: 0, landscape: 0, links: {} },
  feed: [],
  music: { current: null, queue: [], paused: false, volume: 60 },
  games: initialGames,
  integrations: {
    obs: { status: 'off', message: '', scenes: [] },
    eventApi: { status: 'off', message: '', clients: 0 },
  },
  cloud: null,
  relay: null,
};

/**
 * The state after a message, or the same record when the message doesn't change it. Whatever a message leaves
 * alone keeps its identity, which is how readers see what changed.
 */
export function nextLiveState(state: LiveState, message: HostMessage): LiveState {
  switch (message.t) {
    case 'data': {
      const data = stabilize(state.data, message.data);
      return data === state.data ? state : { ...state, data };
    }
    case 'music':
      return { ...state, music: message.music };
    case 'stats':
      return { ...state, stats: mergeStats(state.stats, message.stats) };
    case 'conn':
      return { ...state, conn: message.conn };
    case 'presence':
      return { ...state, presence: message.presence };
    case 'event':
      return {
        ...state,
        feed: newestItems([message.item, ...state.feed], item => item.again || hasSetOff(item)),
      };
    case 'history':
      return { ...state, feed: keepKnown(state.feed, message.items.slice(0, feedLength)) };
    case 'games':
      return withGames(state, message.games);
    case 'integrations':
      return { ...state, integrations: message.status };
    case 'cloud':
      return { ...state, cloud: message.cloud };
    case 'relay':
      return { ...state, relay: message.relay };
    default:
      return state;
  }
}

/** The host sends all games whenever anything in one of them changes: the others stay the objects that they were. */
function withGames(state: LiveState, incoming: GamesState): LiveState {
  const games = stabilize(state.games, incoming);
  return games === state.games ? state : { ...state, games };
}

/** A busy host sends the whole list several times a second, and only what is new in it is to be drawn. */
function keepKnown(old: readonly FeedItem[], incoming: readonly FeedItem[]): FeedItem[] {
  const known = new Map(old.map(item => [item.id, item]));
  return incoming.map(item => known.get(item.id) ?? item);
}

/** Widgets restart their entrance when an entry of `last` is a new object, so what is equal stays the old one. */
function mergeStats(old: StatsRecord, incoming: StatsRecord): StatsRecord {
  const kept: Record<string, unknown> = {};
  let allKept = Object.keys(old.last).length === Object.keys(incoming.last).length;
  for (const key of Object.keys(incoming.last) as (keyof LastEvents)[]) {
    const same = key in old.last && JSON.stringify(old.last[key]) === JSON.stringify(incoming.last[key]);
    kept[key] = (same ? old : incoming).last[key];
    allKept &&= same;
  }
  return { ...incoming, last: allKept ? old.last : (kept as unknown as LastEvents) };
}
