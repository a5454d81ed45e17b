import type { HostContext } from '../contract';

/** Much fails for one reason, as when OBS is closed: nobody wants to read it for each rule and each gift. */
const sameReasonMs = 10 * 60_000;

export interface Reasons {
  /**
   * Shows `text` on the dashboards, unless the same reason was told a moment ago; answers whether it did. Whoever tries
   * something out is answered each time, but once for all that a `trial`, such as a simulated event, sets off.
   */
  tell(reason: string, text: string, trial?: object): boolean;
}

/** Tells the streamer why something was not played. */
export function tellReasons({ send, clock }: Pick<HostContext, 'send' | 'clock'>): Reasons {
  const told = new Map<string, number>();
  const ofTrials = new WeakMap<object, Set<string>>();

  function isNew(reason: string, trial: object | undefined): boolean {
    if (!trial) return clock.steady() - (told.get(reason) ?? Number.NEGATIVE_INFINITY) >= sameReasonMs;
    const ofTrial = ofTrials.get(trial) ?? new Set();
    const isKnown = ofTrial.has(reason);
    ofTrials.set(trial, ofTrial.add(reason));
    return !isKnown;
  }

  return {
    tell(reason, text, trial) {
      if (!isNew(reason, trial)) return false;
      told.set(reason, clock.steady());
      send.dashboards({ t: 'notice', text });
      return true;
    },
  };
}
