import { z } from 'zod';
import { counterName, type GoalCounters } from '@/core/model/goals/goalValue';
import type { HostContext } from '../contract';
import { watchGoals } from './reached';

const highest = 1_000_000_000;
const amount = z.number().min(-highest).max(highest);
const name = z.string().optional();
const changeShape = z.object({ name, delta: amount });
const valueShape = z.object({ name, value: amount });
const refused = () => ({ ok: false });

/** What only goals count: the stream's subscribers, and counters that the streamer moves by hand. */
export default function goals(context: HostContext) {
  const { routes, road, store, live, services, clock } = context;
  const counters = store.section<GoalCounters>('goals', {
    version: 1,
    initial: () => ({ subs: [], subsResetAt: 0, custom: {} }),
  });
  const part = live.part('games', () => ({ goals: { counters: counters.get() } }));

  function change(next: Partial<GoalCounters>): void {
    counters.set({ ...counters.get(), ...next });
    part.changed();
  }

  road.join('games', 'whole', ({ event, at }) => {
    if (event.type !== 'subscribe') return;
    const streamStart = services.find('stream')?.startedAt ?? 0;
    // Those of streams before are of no use to anybody.
    const subs = counters.get().subs.filter(time => time >= streamStart);
    change({ subs: [...subs, Math.max(at, streamStart)] });
  });

  /** A counter stops at 0: below it, the next presses of the plus button would seem to do nothing. */
  function setCounter(name: unknown, next: (now: number) => number) {
    const key = counterName(name);
    const { custom } = counters.get();
    const now = Object.hasOwn(custom, key) ? custom[key]! : 0;
    const value = Math.min(highest, Math.max(0, Math.round(next(now))));
    change({ custom: { ...custom, [key]: value } });
    return { ok: true };
  }

  routes.post('/api/games/meters/counter-add', { body: changeShape, refused }, ({ body: { name, delta } }) =>
    setCounter(name, now => now + delta),
  );

  routes.post('/api/games/meters/counter-set', { body: valueShape, refused }, ({ body: { name, value } }) =>
    setCounter(name, () => value),
  );

  routes.post('/api/games/meters/subs-reset', () => {
    change({ subs: [], subsResetAt: clock.now() });
    return { ok: true };
  });

  services.offer('goals', watchGoals(context));
}
