/*
 * Keeps the chests of the stream in the store and shows the recent ones in the live "games" part.
 * Each treasure event is added to the stored list, which is cut by number and age both when
 * written and when read, so an old chest vanishes without a write. The end of a test and a jump of
 * the clock rewrite the same list.
 */
import { earlier } from '@/core/model/games/earlier';
import { recent } from '@/core/model/live/recent';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { longestTreasureMs, type TreasureBox } from '@/widgets/treasureBox/rules';
import type { HostContext } from '../contract';
import { watchClock } from '../server/clockWatch';
import { noteReached } from './reached';
import { shownUser } from './shownUser';

const kept = { most: 20, ms: longestTreasureMs };

/** The chests that may still be on screen. A restart of the program takes none of them away. */
export function tellTreasure(context: HostContext): void {
  const { road, store, live, services, clock, nextId } = context;
  const section = store.section<readonly TreasureBox[]>('treasureBoxes', { version: 1, initial: () => [] });
  const part = live.part('games', () => ({
    moments: { treasureBox: { boxes: recent(section.get(), clock.now(), kept) } },
  }));

  services.when('stream', stream => {
    stream.onTestsOver(() => {
      const boxes = section.get();
      const real = boxes.filter(({ user }) => !isTestViewer(user));
      if (real.length === boxes.length) return;
      section.set(real);
      part.changed();
    });
  });

  // A chest's age is reckoned from its stored time, so when the clock jumps the stored times have
  // to move along.
  watchClock(clock, ms => {
    if (section.get().length === 0) return;
    section.set(earlier(section.get(), ms));
    part.changed();
  });

  road.join('games', 'whole', ({ event, at, outcome }) => {
    if (event.type !== 'treasure') return;
    const box = { id: nextId(), user: shownUser(event.user), coins: event.coins, at };
    // Trimmed here too, or the stored list would grow with every chest.
    section.set(recent([...section.get(), box], at, kept));
    part.changed();
    noteReached(context, outcome, 'treasureBox');
  });
}
