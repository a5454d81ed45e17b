/*
 * Computes a sample game from the elapsed time alone, without timers or stored state, so the same
 * moment gives the same hands, times and phase. The list of holders is cut at the current pass and
 * reversed, and the holder, the sender and the victim are read from its front.
 */
import { translate } from '@/core/model/text/translate';
import { demoPlayer } from '@/overlay/party/demoCrowd';
import { type PotatoHold, type PotatoState, potatoDefaults } from './rules';

const passEveryMs = 1300;
/**
 * The sixth pass comes at 7,800, so the last holder has the bomb for 1,200 ms.
 */
const boomMs = 9000;
const pauseMs = 7000;
const holders = [0, 3, 1, 5, 2, 6, 4];
/** Who escapes with a gift is immune from here on. */
const escaped = { place: 4, player: 2, fromMs: 5000 };

/** The bomb goes through seven hands, once thrown away with a gift, and explodes in the last ones. */
export function potatoDemo(elapsed: number, start: number): PotatoState {
  const isBoom = elapsed >= boomMs;
  // Time stops counting at the explosion: 9,000 / 1,300 gives 6, the last index.
  const passes = Math.min(holders.length - 1, Math.floor(Math.min(elapsed, boomMs) / passEveryMs));
  const chain = holders
    .slice(0, passes + 1)
    .map(
      (player, place): PotatoHold => ({
        user: demoPlayer(player),
        at: start + place * passEveryMs,
        thrown: place === escaped.place,
      }),
    )
    .reverse();
  // There is at least one hand, even at 0 passes.
  const newest = chain[0]!;
  const from = chain[1]?.user ?? null;

  return {
    id: 1,
    phase: isBoom ? 'boom' : 'running',
    round: 2,
    rounds: 5,
    startedAt: start,
    maxFuseMs: 12_000,
    burnt: Math.min(2000, Math.floor(elapsed / 3)),
    holder: isBoom ? null : newest,
    from,
    passes,
    chain,
    boom: isBoom ? { victim: newest.user, by: from, at: start + boomMs, passes } : null,
    nextAt: isBoom ? start + boomMs + pauseMs : 0,
    endedAt: 0,
    players: 18,
    safe: elapsed > escaped.fromMs ? [demoPlayer(escaped.player)] : [],
    board: [5, 1, 3].map((player, place) => ({
      user: demoPlayer(player),
      kills: 3 - place,
      burns: place,
      passes: 6 - place,
    })),
    pass: potatoDefaults.pass,
    escapeCoins: 1,
    currency: translate('נקודות¦unit'),
    setup: potatoDefaults,
  };
}
