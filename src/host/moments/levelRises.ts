import { matchCommand } from '@/core/model/chat/chatRules';
import type { EventOutcome, LiveUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import { recent } from '@/core/model/live/recent';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { isCelebrated, type LevelRise } from '@/widgets/levelUp/rules';
import type { HostContext, Passage } from '../contract';
import { openFanLevels } from './fanLevels';
import { noteReached } from './reached';
import { shownUser } from './shownUser';

const kept = { most: 12, ms: 8000 };
const mostWithout = 20_000;
/** What the test viewer rises to. */
const testLevel = 12;

/** Viewers who rise in the fan club. The room tells a viewer's level with all that they do, but never that it rose. */
export function tellLevelRises(context: HostContext): void {
  const { road, store, live, chatCommands, clock, nextId } = context;
  const levels = openFanLevels(store);
  /** What the streamer makes up isn't remembered of anybody. */
  const madeUp = new Map<string, number>();
  /** Those who wrote or gave something in this run and weren't members: they may join under our eyes. */
  const without = new Set<string>();
  let ups: readonly LevelRise[] = [];
  const epoch = clock.now();
  const part = live.part('games', () => ({
    moments: { levelUp: { ups: recent(ups, clock.now(), kept), epoch } },
  }));

  function tell(rise: Pick<LevelRise, 'from' | 'to' | 'test'>, user: LiveUser, outcome: EventOutcome): void {
    const at = clock.now();
    ups = recent([...ups, { id: nextId(), user: shownUser(user), ...rise, at, ladder: 'fan' }], at, kept);
    part.changed();
    noteReached(context, outcome, 'levelUp', settings => isCelebrated(rise, settings));
  }

  /** From which level the viewer has just risen to this one; null for who is only getting known, or hasn't risen. */
  function risenFrom(user: LiveUser, level: number, source: Passage['source']): number | null {
    const key = viewerKey(user);
    const stored = levels.of(user);
    const last = source === 'live' ? stored : (madeUp.get(key) ?? stored);
    // A message may come late and tell a level that has been passed.
    if (level <= last) return null;
    if (source === 'live') levels.keep(user, level);
    else madeUp.set(key, level);
    const hasJoined = level === 1 && without.has(key);
    return last > 0 || hasJoined ? last : null;
  }

  road.join('games', 'increments', ({ event, source, outcome }) => {
    if (event.type === 'viewers') return;
    const { user } = event;
    if (isTestViewer(user)) {
      // Whoever tries out a command doesn't want to see a celebration.
      const isPlain =
        event.type === 'chat' && !chatCommands.read().some(each => matchCommand(event.text, each));
      if (isPlain) tell({ from: testLevel - 1, to: testLevel, test: true }, user, outcome);
      return;
    }
    const { teamLevel: level = 0 } = user;
    if (level > 0) {
      const from = risenFrom(user, level, source);
      if (from !== null) tell({ from, to: level, test: false }, user, outcome);
    } else if (event.type === 'chat' || event.type === 'gift') {
      if (without.size >= mostWithout) without.clear();
      without.add(viewerKey(user));
    }
  });
}
