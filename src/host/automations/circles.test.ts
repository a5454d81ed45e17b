/*
 * Counts how many of thirty equal greetings watchCircles lets a chat rule answer, with steady time
 * moved by hand and the wall clock set back on demand.
 */
import { expect, test } from 'vitest';
import type { AutomationRule } from '@/core/model/automations/automations';
import type { LiveEvent } from '@/core/model/events/events';
import { handClock } from '../testing/handClock';
import { watchCircles } from './circles';

const rule = { id: 'greeting', actions: [{ type: 'chat' }] } as unknown as AutomationRule;
const says = (id: string): LiveEvent => ({ type: 'chat', user: { id, name: id }, text: 'hello' });

/** How many of 30 greetings are answered, when they come so far apart and the clock is set back before them. */
function answered(apartMs: number, setBackMs = 0): number {
  const hand = handClock();
  let back = 0;
  const circles = watchCircles({ ...hand, now: () => hand.now() - back });
  circles.writes('hello noa');
  // Past the 120 seconds of an echo. Measured by the clock that is set back, the text would seem
  // new again.
  hand.pass(150_000);
  back = setBackMs;
  let count = 0;
  for (let time = 0; time < 30; time++) {
    if (!setBackMs) circles.writes('hello dana');
    if (circles.mayAnswer(rule, says('noa'))) count++;
    hand.pass(apartMs);
  }
  return count;
}

test('a rule that hears itself is stopped, one that answers the same viewer all evening is not', () => {
  // Gaps of five seconds stay in one row and end at ten; three minutes start it afresh.
  expect(answered(5000)).toBe(10);
  expect(answered(3 * 60_000)).toBe(30);
  expect(answered(5000, 60 * 60_000)).toBe(30);
});
