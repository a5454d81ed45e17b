import { z } from 'zod';
import {
  type GiftChallengeConfig,
  type GiftChallengeState,
  maxChallengeTarget,
} from '@/core/model/challenges/giftChallenges';
import { earlier } from '@/core/model/games/earlier';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import type { HostContext } from '../contract';
import { watchClock } from '../server/clockWatch';
import { adjust, countGift, endOf, follow, newState } from './counting';
import { giftPictures } from './giftPictures';
import { watchRaceEnds } from './raceEnds';
import { farewellMs, viewOf } from './view';

const picturesEveryMs = 10_000;
const changeShape = z.object({ delta: z.int().min(-maxChallengeTarget).max(maxChallengeTarget) });

type States = Record<string, GiftChallengeState>;
type Step = (state: GiftChallengeState) => GiftChallengeState;

interface Kept {
  /** The live room whose gifts these are; empty between streams. */
  room: string;
  states: States;
  /** What was left for another room, and goes on when the streamer comes back. */
  left: { room: string; states: States } | null;
  /** How those that a test has moved would stand without it. */
  untested?: States;
}

/** Counts gifts for the streamer's challenges. */
export default function giftChallenges(context: HostContext) {
  const { routes, road, store, live, data, services, clock, refuse } = context;
  const section = store.section<Kept>('giftChallenges', {
    version: 1,
    initial: () => ({ room: '', states: {}, left: null }),
  });
  const raceEnds = watchRaceEnds(clock);
  const pictures = giftPictures(() => services.find('room')?.gifts.gifts ?? []);
  const part = live.part('stats', () => ({
    giftChallenges: items().map(config => {
      const { gift, image, rival, rivalImage } = config;
      return viewOf({
        config,
        state: stateOf(config),
        now: clock.now(),
        image: image || pictures.of(gift),
        rivalImage: rivalImage || pictures.of(rival),
      });
    }),
  }));

  const items = () => data.current.giftChallenges.items;
  const stateOf = (config: GiftChallengeConfig): GiftChallengeState =>
    stateIn(section.get().states, config) ?? newState(config);

  function keep(states: States, more: Partial<Kept> = {}): void {
    section.set({ ...section.get(), ...more, states });
    part.changed();
  }

  /** Answers whether it shows. `realStep` is what becomes of it without the tests; null for a test. */
  function move(config: GiftChallengeConfig, step: Step, realStep: Step | null = step): boolean {
    const { states, untested = {} } = section.get();
    const state = stateOf(config);
    const next = step(state);
    const before = stateIn(untested, config);
    const real = realStep ? before && realStep(before) : (before ?? state);
    // A test may have reached the target, so that what viewers give counts no more for now.
    if (next === state && (!realStep || real === before)) return false;
    if (next.done && !state.done) clock.after(farewellMs, () => part.changed());
    keep(
      { ...states, [config.id]: next },
      { untested: real ? { ...untested, [config.id]: real } : untested },
    );
    return next !== state;
  }

  const withoutTests = (): States => ({ ...section.get().states, ...section.get().untested });

  /** Those that are there no longer are forgotten, and their progress with them. */
  function followSetup(): void {
    const followed = (config: GiftChallengeConfig, state: GiftChallengeState | null) => {
      if (!state) return [];
      const next = follow(state, config);
      raceEnds.watch(endOf(next, config));
      return [[config.id, next]];
    };
    const { untested = {} } = section.get();
    keep(Object.fromEntries(items().flatMap(config => followed(config, stateOf(config)))), {
      untested: Object.fromEntries(items().flatMap(config => followed(config, stateIn(untested, config)))),
    });
  }
  followSetup();
  data.onChange(changed => {
    if (changed.has('giftChallenges')) followSetup();
  });

  road.join('games', 'increments', ({ event, at, lasting, outcome }) => {
    if (event.type !== 'gift') return;
    pictures.learn(event);
    for (const config of items()) {
      const count: Step = state => {
        const endsAt = endOf(state, config);
        const next = countGift(state, config, event, raceEnds.heardAt(at, endsAt));
        if (endOf(next, config) !== endsAt) raceEnds.watch(endOf(next, config));
        return next;
      };
      if (!move(config, count, lasting ? count : null)) continue;
      const { name } = widgetKindInfo().giftCounter;
      if (!outcome.games.includes(name)) outcome.games.push(name);
    }
  });

  clock.every(picturesEveryMs, () => {
    if (pictures.findMissing()) part.changed();
  });

  watchClock(clock, ms => {
    section.set(earlier(section.get(), ms));
    raceEnds.setBack(ms);
    part.changed();
  });

  services.when('stream', stream => {
    stream.onTestsOver(() => {
      if (Object.keys(section.get().untested ?? {}).length === 0) return;
      keep(withoutTests(), { untested: {} });
      // What a viewer has completed in the last moment still says farewell.
      clock.after(farewellMs, () => part.changed());
    });
    stream.onBegin(() => {
      // The last stream is over before the next room is known.
      const room = stream.startedAt ? services.find('room')?.current?.id : '';
      const { room: last, left } = section.get();
      // The same one goes on after a break, and when its figures are started again.
      if (room === undefined || room === last) return;
      const states = withoutTests();
      const untested = {};
      if (!data.current.giftChallenges.resetOnNewStream) return keep(states, { room, untested });
      const goesOn = room !== '' && left?.room === room;
      keep(goesOn ? left.states : {}, {
        room,
        left: last ? { room: last, states } : left,
        untested,
      });
      followSetup();
    });
  });

  /** Whoever takes something off after a test means what the test has added, which would go by itself. */
  function adjustBy(config: GiftChallengeConfig, delta: number): void {
    const by =
      (change: number): Step =>
      state =>
        adjust(state, config, change, clock.now());
    const { value } = stateOf(config);
    const tested = Math.max(0, value - (stateIn(section.get().untested ?? {}, config)?.value ?? value));
    move(config, by(delta), by(delta < 0 ? Math.min(0, delta + tested) : delta));
  }

  const failed = () => refuse('הפעולה נכשלה. נסה שוב.');
  const find = (id: string | undefined) => items().find(config => config.id === id);

  routes.post('/api/gift-challenges/:id/adjust', { body: changeShape }, ({ params, body }) => {
    const config = find(params.id);
    if (!config) return failed();
    adjustBy(config, body.delta);
    return { ok: true };
  });

  routes.post('/api/gift-challenges/:id/reset', ({ params }) => {
    const config = find(params.id);
    if (!config) return failed();
    move(config, () => newState(config));
    return { ok: true };
  });

  routes.post('/api/gift-challenges/reset', () => {
    keep({}, { untested: {} });
    return { ok: true };
  });
}

/** An id may read "constructor". */
const stateIn = (states: States, { id }: GiftChallengeConfig): GiftChallengeState | null =>
  Object.hasOwn(states, id) ? states[id]! : null;
