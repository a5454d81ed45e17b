/** Time for whoever is overtaken in the last seconds to answer. */
export interface SnipeRules {
  snipeOn: boolean;
  snipeWindowSec: number;
  snipeAddSec: number;
  /** How many times in one round. */
  snipeMax: number;
}

/** How many seconds a change of the lead adds with so much time left; `given` is how often it has added some. */
export const secondsToAnswer = (rules: SnipeRules, leftMs: number, given: number): number =>
  rules.snipeOn && leftMs <= rules.snipeWindowSec * 1000 && given < rules.snipeMax ? rules.snipeAddSec : 0;
