/*
 * Feeds host messages to `nextLiveState` and checks both the content of the new state and which
 * objects in it are still the very ones from before. Most incoming values are clones, equal but
 * separate like those parsed from a frame, so `toBe` passes only when the old object was really
 * kept.
 */
import { describe, expect, it } from 'vitest';
import { defaultAppData } from '../model/data/defaultAppData';
import type { FeedItem } from '../model/events/events';
import type { LiveState } from '../model/live/live';
import type { LastEvents } from '../model/live/stats';
import { initialLiveState, nextLiveState } from './liveState';

const item = (id: number): FeedItem => ({
  id,
  at: id,
  event: { type: 'viewers', count: id },
  fired: { automations: [], vips: [] },
});

it('keeps the newest 60 items of the feed, each as the record that it was', () => {
  // Ids run from 100 down to 1, newest first. The history is cut to 100 through 41, then event 101
  // goes in front and pushes out 41, which leaves 101 through 42.
  const items = Array.from({ length: 100 }, (_, i) => item(100 - i));
  const history = nextLiveState(initialLiveState, { t: 'history', items });
  const next = nextLiveState(history, { t: 'event', item: item(101) });
  expect(next.feed.map(({ id }) => id)).toEqual(Array.from({ length: 60 }, (_, i) => 101 - i));
  expect(next.games).toBe(initialLiveState.games);

  // The clones are matched by id: 102 is new, while 101 behind it must be the object that the feed
  // already held.
  const again = nextLiveState(next, { t: 'history', items: structuredClone([item(102), ...next.feed]) });
  expect(again.feed).toHaveLength(60);
  expect(again.feed[1]).toBe(next.feed[0]);
});

it('keeps what the stream has shown while a busy chat goes by', () => {
  const shown: FeedItem = { ...item(1), fired: { automations: ['Airhorn'], vips: [] } };
  const again: FeedItem = { ...item(2), again: true };
  // Each item arrives as its own event, so the last argument ends up as the newest.
  const feedAfter = (...items: FeedItem[]) =>
    items.reduce((state, item) => nextLiveState(state, { t: 'event', item }), initialLiveState).feed;

  const chat = Array.from({ length: 200 }, (_, i) => item(i + 3));
  // The two marked items outlast 200 plain ones: 58 places go to ids 202 through 145, and 2 and 1
  // stay at the end.
  const ids = feedAfter(shown, again, ...chat).map(({ id }) => id);
  expect([ids.length, ...ids.slice(-3)]).toEqual([60, 145, 2, 1]);

  // The gifts repeat the chat's ids with `again` set. Only the newest 30 of them stay, 202 through
  // 173, so marked items are limited too.
  const gifts = chat.map(each => ({ ...each, again: true as const }));
  const half = feedAfter(...chat, ...gifts).filter(each => each.again);
  expect([half.length, half.at(-1)?.id]).toEqual([30, 173]);
});

it('leaves alone what a change of the setup has not touched', () => {
  const data = defaultAppData();
  const old = nextLiveState(initialLiveState, { t: 'data', data });
  // An equal copy gives back the whole state, not just the same `data`, so `LiveClient.reduce`
  // tells no listener.
  expect(nextLiveState(old, { t: 'data', data: structuredClone(data) })).toBe(old);
  const next = nextLiveState(old, { t: 'data', data: structuredClone({ ...data, soundsEnabled: false }) });
  expect(next.data).toEqual({ ...data, soundsEnabled: false });
  expect(next.data!.profiles).toBe(data.profiles);
});

it('draws no game anew for what happens in another one', () => {
  const { timer, giveaway } = initialLiveState.games;
  // Sends every game each time, as the host does, with only the given sections replaced.
  const say = (state: LiveState, games: object) =>
    nextLiveState(state, { t: 'games', games: structuredClone({ ...state.games, ...games }) });
  const next = say(initialLiveState, { timer: { ...timer, running: true } });
  expect([next.games.timer.running, next.games.giveaway]).toEqual([true, giveaway]);
  expect(next.games.giveaway).toBe(giveaway);
  expect(say(next, {})).toBe(next);
});

describe('the last events of the statistics', () => {
  const viewer = (id: string) => ({ id, name: id, avatar: '' });
  // Builds `last` from the initial statistics, not from `state`: an entry that isn't passed is
  // missing from the message.
  const withLast = (state: LiveState, last: Partial<LastEvents>) =>
    nextLiveState(state, {
      t: 'stats',
      // As they come out of a frame: equal, yet never the same objects.
      stats: structuredClone({
        ...initialLiveState.stats,
        last: { ...initialLiveState.stats.last, ...last },
      }),
    });
  const donation = { amount: 500, currency: 'ILS', user: viewer('lia') };
  const before = withLast(initialLiveState, { follow: viewer('noa'), join: viewer('dan'), donation });

  it('stay the same objects while nothing about them changed', () => {
    const same = withLast(before, { follow: viewer('noa'), join: viewer('dan'), donation });
    // The `stats` record is new with every message; only `last` and its entries keep their
    // identity.
    expect(same.stats).not.toBe(before.stats);
    expect(same.stats.last).toBe(before.stats.last);
  });

  it('change one by one', () => {
    const joined = withLast(before, { follow: viewer('noa'), join: viewer('gal'), donation });
    expect(joined.stats.last.join?.id).toBe('gal');
    expect(joined.stats.last.follow).toBe(before.stats.last.follow);
  });

  it('lose what the host has dropped', () => {
    // Both entries left are equal to the old ones, so only the differing number of keys shows that
    // `donation` went. Without that comparison the old `last` would stay, donation included.
    const reset = withLast(before, { follow: viewer('noa'), join: viewer('dan') });
    expect(reset.stats.last).not.toHaveProperty('donation');
    expect(reset.stats.last.follow).toBe(before.stats.last.follow);
  });
});
