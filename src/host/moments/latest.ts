import type { LiveEvent } from '@/core/model/events/events';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { type EventLane, type LaneEntries, type LaneEntry, laneEnabled } from '@/widgets/eventBar/rules';
import { type HostContext, RawAnswer } from '../contract';
import { noteReached } from './reached';
import { shownUser } from './shownUser';

/** On a busy stream somebody likes or comes in at every moment, and nobody reads as fast. */
const busyLanes: ReadonlySet<EventLane> = new Set(['like', 'join']);
const busyMs = 1000;
const keptMs = 24 * 60 * 60_000;

/** The latest event of each kind on this stream. It stays until the next one, also over a restart. */
export function tellLatest(context: HostContext): void {
  const { road, routes, store, live, services, clock } = context;
  const section = store.section<LaneEntries>('latestEvents', { version: 1, initial: () => ({}) });
  const part = live.part('games', () => ({ moments: { eventBar: { lanes: section.get() } } }));
  let tellsLater = false;
  /** Who was the latest before a test, and is again after it. */
  const replaced = new Map<EventLane, LaneEntry | undefined>();

  function keepOnly(isKept: (entry: LaneEntry) => boolean): void {
    const lanes = Object.entries(section.get());
    const rest = lanes.filter(([, entry]) => isKept(entry));
    if (rest.length === lanes.length) return;
    section.set(Object.fromEntries(rest));
    part.changed();
  }
  const isFresh = ({ at }: LaneEntry) => clock.now() - at < keptMs;
  const isReal = ({ user }: LaneEntry) => !isTestViewer(user);

  // What was tried out before the stream isn't for its viewers. And a bad disk may have lost whose event it was.
  keepOnly(entry => Boolean(entry.user) && isFresh(entry) && isReal(entry));
  services.when('stream', stream => {
    stream.onBegin(() => {
      replaced.clear();
      keepOnly(() => false);
    });
    stream.onTestsOver(() => {
      const back = Array.from(replaced).filter(([, entry]) => entry && isFresh(entry));
      replaced.clear();
      keepOnly(isReal);
      if (back.length === 0) return;
      section.set({ ...section.get(), ...Object.fromEntries(back) });
      part.changed();
    });
  });
  clock.every(60 * 60_000, () => keepOnly(isFresh));

  road.join('games', 'whole', ({ event, at, outcome }) => {
    const lane = laneOf(event);
    if (!lane || event.type === 'viewers') return;
    if (!isTestViewer(event.user)) replaced.delete(lane);
    else if (!replaced.has(lane)) replaced.set(lane, section.get()[lane]);
    section.set({ ...section.get(), [lane]: { user: shownUser(event.user), at, ...detailsOf(event) } });
    if (!busyLanes.has(lane)) part.changed();
    else if (!tellsLater) {
      tellsLater = true;
      clock.after(busyMs, () => {
        tellsLater = false;
        part.changed();
      });
    }
    noteReached(context, outcome, 'eventBar', settings => laneEnabled(settings, lane));
  });

  routes.post('/api/games/moments/clear', ({ body }) => {
    // The page goes by the status alone.
    if ((body as { what?: unknown } | null | undefined)?.what !== 'lanes')
      return new RawAnswer(null, {}, 400);
    section.set({});
    replaced.clear();
    part.changed();
    return { ok: true };
  });
}

const lanes: readonly string[] = [
  'follow',
  'gift',
  'share',
  'like',
  'subscribe',
  'join',
] satisfies EventLane[];

const laneOf = ({ type }: LiveEvent): EventLane | null => (lanes.includes(type) ? (type as EventLane) : null);

function detailsOf(event: LiveEvent): Omit<LaneEntry, 'user' | 'at'> {
  if (event.type === 'like') return { count: event.count };
  if (event.type !== 'gift') return {};
  const { gift, image, count, coins } = event;
  return { gift, ...(image ? { image } : {}), count, coins: coins * count };
}
