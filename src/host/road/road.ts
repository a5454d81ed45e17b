/*
 * Takes events of the room and of tests through the steps of `roadSteps` and hands them to the
 * handlers that joined there. A gift first becomes reports of its streak; each report travels with
 * two readings, the gifts newly added and the gifts now told of as one, and a handler gets the one
 * it joined for. Other events travel once, the same for both. Reports also come from a timer, when
 * a streak falls silent, without a call of `handle`. What handlers leave in the shared outcome is
 * the answer.
 */
import type { EventOutcome, GiftEvent, LiveEvent } from '@/core/model/events/events';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { expectOwnMessages } from '../chatBot/ownMessages';
import {
  type Clock,
  type EventSource,
  type GiftShare,
  type Limits,
  type Log,
  type Passage,
  type Road,
  type RoadStep,
  roadSteps,
  type Store,
  type Turnout,
} from '../contract';
import { followStreaks, type KnownStreak, type StreakReport } from './streaks';
import type { TurnoutKeeper } from './turnout';

/** They show what happens; the others react to it. */
const showingSteps: readonly RoadStep[] = ['statistics', 'feed'];

interface Stop {
  gifts: GiftShare;
  handler: (passage: Passage) => void;
}

export interface RoadOptions {
  clock: Clock;
  log: Log;
  store: Pick<Store, 'section'>;
  turnout: TurnoutKeeper;
  limits: Limits;
  /** Runs before the last step: pages first get the figures, then the alert that goes with them. */
  beforeAlert: () => void;
}

export function buildRoad({ clock, log, store, turnout, limits, beforeAlert }: RoadOptions): Road {
  const testLimits = limitsOfTests(limits);
  const stops = roadSteps.map(step => ({ step, handlers: [] as Stop[] }));
  const running = store.section<KnownStreak[]>('road.streaks', { version: 1, initial: () => [] });
  // Only the live room reports streaks.
  const streaks = followStreaks(clock, running, report => travelGift(report, 'live'));
  /** Of the streaks that run, by their keys. */
  const outcomes = new Map<string, EventOutcome>();
  const ownMessages = expectOwnMessages(clock);

  // `read` answers null for a share in which this event has nothing, and the handlers of that
  // share are then passed over.
  function travel(
    read: (gifts: GiftShare) => LiveEvent | null,
    rest: Omit<Passage, 'event' | 'turnout' | 'limits'>,
  ): void {
    const increments = passageOf('increments');
    // Thousands of events a second come this way, and only for gifts the two differ.
    const passages = { increments, whole: rest.streak ? passageOf('whole') : increments };
    for (const { step, handlers } of stops) {
      if (rest.own && !showingSteps.includes(step)) continue;
      // Not before: the statistics may have begun another stream with this event.
      if (step === 'viewers') noteTurnout();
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
    function passageOf(gifts: GiftShare): { -readonly [K in keyof Passage]: Passage[K] } | null {
      const event = read(gifts);
      const { source, at, lasting, streak, own, outcome } = rest;
      if (!event) return null;
      const allowed = source === 'simulated' ? testLimits : limits;
      return { event, source, at, lasting, streak, own, outcome, turnout: unknownTurnout, limits: allowed };
    }
    // When a streak only ends, there are no increments: the whole gift is looked up instead, and
    // `isNew` is false so that it isn't counted again.
    function noteTurnout(): void {
      const { whole } = passages;
      const event = (increments ?? whole)?.event;
      if (!event) return;
      const { source, streak } = rest;
      const known = turnout.count(event, { source, streak, isNew: increments !== null });
      if (increments) increments.turnout = known.increments;
      if (whole) whole.turnout = known.whole;
    }
  }

  function travelGift({ event, streak, added, told }: StreakReport, source: EventSource): EventOutcome {
    // The reports of a streak collect into one outcome until one of them is marked as ended, which
    // a silence does too. If the streak goes on after that, the rest begins a new outcome.
    const outcome = outcomes.get(streak.key) ?? newOutcome();
    if (streak.ended) outcomes.delete(streak.key);
    else outcomes.set(streak.key, outcome);
    // A total that rises from 4 to 9 with the end mark adds 5 and tells of 9, if nothing was told
    // before. A count of 0 gives null, not an empty gift.
    const part = (count: number): GiftEvent | null => (count > 0 ? { ...event, count } : null);
    travel(gifts => part(gifts === 'whole' ? told : added), {
      source,
      at: clock.now(),
      lasting: isLasting(event, source),
      streak,
      own: false,
      outcome,
    });
    return outcome;
  }

  return {
    expectOwn: ownMessages.expect,

    join(step, gifts, handler) {
      stops.find(stop => stop.step === step)!.handlers.push({ gifts, handler });
    },

    handle(event, { source, streak }) {
      let outcome = newOutcome();
      if (event.type === 'gift') {
        // The list is empty when a running total is only repeated: the answer is then the fresh,
        // empty outcome. With two reports it is that of the last, the streak just begun.
        const reports = streak ? streaks.report(event, streak) : [streaks.single(event)];
        for (const report of reports) outcome = travelGift(report, source);
      } else {
        const lasting = isLasting(event, source);
        // The source is asked first, because recognising a message uses up the expected one, and a
        // simulated message must not do that.
        const own = source === 'live' && ownMessages.recognise(event);
        travel(() => event, { source, at: clock.now(), lasting, streak: null, own, outcome });
      }
      return outcome;
    },
  };
}

const unknownTurnout: Turnout = { first: false, allLikes: 0, likes: 0, shares: 0 };

/** Viewers and donors can have any name, also that of the test viewer. */
const isLasting = (event: LiveEvent, source: EventSource): boolean =>
  source !== 'simulated' || event.type === 'viewers' || !isTestViewer(event.user);

const newOutcome = (): EventOutcome => ({ automations: [], vips: [], games: [], alert: false, points: 0 });

/** Tests ask what live events have used up, and use up only what is theirs. */
const limitsOfTests = (limits: Limits): Limits => ({
  pass(wanted, options) {
    // A limit under the key `x` is kept for tests as `test x`. If the live figures refuse, `&&`
    // leaves the test's own untouched.
    const own = Object.fromEntries(Object.entries(wanted).map(([key, limit]) => [`test ${key}`, limit]));
    return limits.pass(wanted, { ...options, test: true }) && limits.pass(own, options);
  },
});
