/*
 * Computes a sample round for any moment, without an engine or stored state. The elapsed time
 * alone decides the phase, who is aboard and who has jumped, and start only turns these into clock
 * times, so the same arguments give the same round. The riders come first, and the jumps and sums
 * are derived from them.
 */
import { translate } from '@/core/model/text/translate';
import { demoPlayer } from '@/overlay/party/demoCrowd';
import { type RocketRider, type RocketState, rocketDefaults, rocketMultiplier, rocketPayout } from './rules';

const bets = [250, 100, 500, 50, 120, 80];
const boardEveryMs = 600;
const launchMs = 3000;
const flightMs = 7000;
const doublingMs = 4000;
const crashMs = launchMs + flightMs;
/**
 * 7000 ms at a doubling of 4000 ms give 3.36, above the latest jump at 2.97.
 */
const crashMult = rocketMultiplier(flightMs, doublingMs);
/** When the riders jump, from the launch on. */
const jumpMs: Record<number, number> = { 0: 6300, 1: 2400, 3: 4600 };
const parachutist = 2;

/** Six riders board, three of them jump in time, and one comes down by parachute. */
export function rocketDemo(elapsed: number, start: number): RocketState {
  const phase = elapsed < launchMs ? 'betting' : elapsed < crashMs ? 'flying' : 'crashed';
  const hasCrashed = phase === 'crashed';
  // Places without a jump time get infinity and therefore never jump.
  const jumpedIn = (place: number) => elapsed - launchMs >= (jumpMs[place] ?? Number.POSITIVE_INFINITY);

  // Two are aboard at the beginning and one more every 600 ms, so all six are there after 2400 ms,
  // before the launch at 3000.
  const riders = bets.slice(0, 2 + Math.floor(elapsed / boardEveryMs)).map((bet, place): RocketRider => {
    // Taken from the planned moment and not from elapsed, or the multiplier would keep growing
    // after the jump.
    const jumped = jumpedIn(place) ? rocketMultiplier(jumpMs[place]!, doublingMs) : 0;
    const crashed = hasCrashed && jumped === 0;
    const parachute = place === parachutist;
    const payout = jumped > 0 ? rocketPayout(bet, jumped) : crashed && parachute ? bet : 0;
    const at = start + place * boardEveryMs;
    return { user: demoPlayer(place), bet, auto: 0, jumped, payout, parachute, crashed, at };
  });
  // A rider's at is the time of boarding, while here it becomes the time of the jump. The copies
  // leave riders as they are.
  const jumps = riders
    .map((rider, place) => ({ ...rider, at: start + launchMs + (jumpMs[place] ?? 0) }))
    .filter(({ jumped }) => jumped > 0)
    .sort((one, other) => other.jumped - one.jumped);
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

  return {
    id: 1,
    round: 3,
    phase,
    bettingEndsAt: start + launchMs,
    launchedAt: phase === 'betting' ? 0 : start + launchMs,
    doublingMs,
    maxMult: rocketDefaults.maxMult,
    crashedAt: hasCrashed ? start + crashMs : 0,
    crashMult: hasCrashed ? crashMult : 0,
    delayMs: 0,
    nextAt: hasCrashed ? start + 2 * crashMs : 0,
    riders,
    players: riders.length + 7,
    pot: sum(riders.map(({ bet }) => bet)),
    paid: sum(riders.map(({ payout }) => payout)),
    jumps,
    board: riders.slice(0, 3).map(({ user }, place) => ({
      user,
      profit: 900 - 320 * place,
      best: [2.97, 2.47, 1.97][place]!,
    })),
    stakes: 'free',
    currency: translate('נקודות¦unit'),
    join: rocketDefaults.join,
    jump: rocketDefaults.jump,
    parachuteCoins: 1,
    setup: rocketDefaults,
  };
}
