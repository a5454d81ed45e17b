import {
  type GiftChallengeConfig,
  type GiftChallengeState,
  maxChallengeTarget,
} from '@/core/model/challenges/giftChallenges';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import type { HostContext } from '../contract';
import { adjust, countGift, follow, newState } from './counting';
import { giftPictures } from './giftPictures';
import { farewellMs, viewOf } from './view';

type States = Record<string, GiftChallengeState>;

interface Kept {
  /** The live room whose gifts these are; empty between streams. */
  room: string;
  states: States;
  /** What was left for another room, and goes on when the streamer comes back. */
  left: { room: string; states: States } | null;
}

/** Counts gifts for the streamer's challenges. */
export default function giftChallenges(context: HostContext) {
  const { routes, road, store, live, data, services, clock, refuse } = context;
  const section = store.section<Kept>('giftChallenges', {
    version: 1,
    initial: () => ({ room: '', states: {}, left: null }),
  });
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
  const stateOf = (config: GiftChallengeConfig): GiftChallengeState => {
    const { states } = section.get();
    // An id may read "constructor".
    return Object.hasOwn(states, config.id) ? states[config.id]! : newState(config);
  };

  function keep(states: States, more: Partial<Kept> = {}): void {
    section.set({ ...section.get(), ...more, states });
    part.changed();
  }

  function move(config: GiftChallengeConfig, next: GiftChallengeState): void {
    if (next.done && !stateOf(config).done) clock.after(farewellMs, () => part.changed());
    keep({ ...section.get().states, [config.id]: next });
  }

  /** Those that are there no longer are forgotten, and their progress with them. */
  const followSetup = () =>
    keep(Object.fromEntries(items().map(config => [config.id, follow(stateOf(config), config)])));
  followSetup();
  data.onChange(changed => {
    if (changed.has('giftChallenges')) followSetup();
  });

  road.join('games', 'increments', ({ event, at, outcome }) => {
    if (event.type !== 'gift') return;
    pictures.learn(event);
    for (const config of items()) {
      const state = stateOf(config);
      const next = countGift(state, config, event, at);
      if (next === state) continue;
      move(config, next);
      const { name } = widgetKindInfo().giftCounter;
      if (!outcome.games.includes(name)) outcome.games.push(name);
    }
  });

  services.when('stream', stream =>
    stream.onBegin(() => {
      // The last stream is over before the next room is known.
      const room = stream.startedAt ? services.find('room')?.current?.id : '';
      const { room: last, states, left } = section.get();
      // The same one goes on after a break, and when its figures are started again.
      if (room === undefined || room === last) return;
      if (!data.current.giftChallenges.resetOnNewStream) return keep(states, { room });
      const goesOn = room !== '' && left?.room === room;
      keep(goesOn ? left.states : {}, { room, left: last ? { room: last, states } : left });
      followSetup();
    }),
  );

  const failed = () => refuse('הפעולה נכשלה. נסה שוב.');
  const find = (id: string | undefined) => items().find(config => config.id === id);

  routes.post('/api/gift-challenges/:id/adjust', ({ params, body }) => {
    const config = find(params.id);
    const delta = (body as { delta?: unknown } | undefined)?.delta;
    if (!config || !Number.isInteger(delta) || Math.abs(delta as number) > maxChallengeTarget)
      return failed();
    move(config, adjust(stateOf(config), config, delta as number, clock.now()));
    return { ok: true };
  });

  routes.post('/api/gift-challenges/:id/reset', ({ params }) => {
    const config = find(params.id);
    if (!config) return failed();
    move(config, newState(config));
    return { ok: true };
  });

  routes.post('/api/gift-challenges/reset', () => {
    keep({});
    return { ok: true };
  });
}
