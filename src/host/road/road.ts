import type { EventOutcome, GiftEvent, LiveEvent } from '@/core/model/events/events';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import {
  type Clock,
  type EventSource,
  type GiftShare,
  type Log,
  type Passage,
  type Road,
  type RoadStep,
  roadSteps,
  type Store,
} from '../contract';
import { followStreaks, type KnownStreak, type StreakReport } from './streaks';

interface Stop {
  gifts: GiftShare;
  handler: (passage: Passage) => void;
}

export interface RoadOptions {
  clock: Clock;
  log: Log;
  store: Pick<Store, 'section'>;
  /** Runs before the last step: pages first get the figures, then the alert that goes with them. */
  beforeAlert: () => void;
}

export function buildRoad({ clock, log, store, beforeAlert }: RoadOptions): Road {
  const stops = new Map<RoadStep, Stop[]>(roadSteps.map(step => [step, []]));
  const running = store.section<KnownStreak[]>('road.streaks', { version: 1, initial: () => [] });
  // Only the live room reports streaks.
  const streaks = followStreaks(clock, running, report => travelGift(report, 'live', newOutcome()));

  function travel(read: (gifts: GiftShare) => LiveEvent | null, rest: Omit<Passage, 'event'>): void {
    const passages = { increments: passageOf('increments'), whole: passageOf('whole') };
    for (const [step, handlers] of stops) {
      if (step === 'alert') beforeAlert();
      for (const { gifts, handler } of handlers) {
        const passage = passages[gifts];
        if (!passage) continue;
        try {
          handler(passage);
        } catch (error) {
          log.error(`An event was not fully handled (${step}, ${passage.event.type})`, error);
        }
      }
    }
    function passageOf(gifts: GiftShare): Passage | null {
      const event = read(gifts);
      return event && { ...rest, event };
    }
  }

  function travelGift(
    { event, streak, added, told }: StreakReport,
    source: EventSource,
    outcome: EventOutcome,
  ) {
    const part = (count: number): GiftEvent | null => (count > 0 ? { ...event, count } : null);
    travel(gifts => part(gifts === 'whole' ? told : added), {
      source,
      at: clock.now(),
      lasting: !isTestViewer(event.user),
      streak,
      outcome,
    });
  }

  return {
    join(step, gifts, handler) {
      stops.get(step)!.push({ gifts, handler });
    },

    handle(event, { source, streak }) {
      const outcome = newOutcome();
      if (event.type === 'gift') {
        const reports = streak ? streaks.report(event, streak) : [streaks.single(event)];
        for (const report of reports) travelGift(report, source, outcome);
      } else {
        const lasting = event.type === 'viewers' || !isTestViewer(event.user);
        travel(() => event, { source, at: clock.now(), lasting, streak: null, outcome });
      }
      return outcome;
    },
  };
}

const newOutcome = (): EventOutcome => ({ automations: [], vips: [], games: [], alert: false, points: 0 });
