/*
 * Plays a made-up auction in a loop for previews. The script keeps a step and the time at which it
 * came, and a pure function turns the two into a full auction state, so tests can ask for any step
 * without a clock.
 */
import { arenaDemoViewers } from '@/overlay/art';
import { useScript } from '@/overlay/time/useScript';
import type { AuctionState } from '../rules';

/**
 * One step a second: after step 27 it begins again at 0.
 */
const steps = 28;
const snipeFrom = 15;
const endsFrom = 22;

const script = {
  everyMs: 1000,
  start: (now: number) => ({ step: 0, now }),
  step: ({ step }: { step: number }, _: number, now: number) => ({ step: (step + 1) % steps, now }),
};

/** In previews an auction plays itself, with a change of the lead at the last moment. */
export function useAuctionDemo(active: boolean): AuctionState | null {
  const at = useScript(active, script);
  return at && auctionDemo(at.step, at.now);
}

export function auctionDemo(step: number, now: number): AuctionState {
  const isSniped = step >= snipeFrom;
  // At step 15 the second bidder leaps from 412 to 790 and passes the first, who has 700. Sorting
  // then puts the new leader on top.
  const values = [520 + 12 * step, isSniped ? 640 + 10 * step : 300 + 8 * step, 160 + 3 * step];
  const bids = values
    .map((value, index) => {
      const { id, name, avatar } = arenaDemoViewers[index]!;
      return { user: { id, name, avatar }, value };
    })
    .sort((one, other) => other.value - one.value);
  const [leader] = bids;
  const shared = { bids, bidders: bids.length, winner: null };
  if (!isSniped)
    return { ...shared, running: true, phase: 'running', endsAt: now + (22 - step) * 1000, totalMs: 22_000 };
  const sniped = { ...shared, phase: 'snipe', totalMs: 50_000 } as const;
  // Has to come before the running state below, as these steps are also past the snipe.
  if (step >= endsFrom) return { ...sniped, running: false, endsAt: 0, winner: leader! };
  const extendedBy = step < snipeFrom + 2 ? { name: leader!.user.name, seconds: 30, at: now } : null;
  return { ...sniped, running: true, endsAt: now + (30 - step) * 1000, extendedBy };
}
