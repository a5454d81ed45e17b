/*
 * Computes a complete battle state for any elapsed time, so a sample can be drawn without an
 * engine or a timer. The elapsed time gives the phase, the round and the number of players, and
 * the fixed list of storms then tells who has fallen by that round. Nothing is remembered between
 * calls: the same two arguments lead to the same course of the battle, and the start merely shifts
 * its moments.
 */
import { translate } from '@/core/model/text/translate';
import { demoPlayer } from '@/overlay/party/demoCrowd';
import { type RoyalePlayer, type RoyaleState, type RoyaleStorm, royaleDefaults } from './rules';

const gatesMs = 3000;
const roundMs = 1500;
const enterEveryMs = 300;
const players = 14;
/** Whom each storm takes. The last one finds nobody but the winner. */
const storms = [[3, 7, 11, 1], [5, 9, 13], [0, 12], [2, 8], [6, 10], []];
const winner = 4;
const shieldedIn = 2;
/**
 * The sixth storm strikes at the very moment of the win, so five intervals count: 3000 + 5 * 1500
 * = 10,500.
 */
const endMs = gatesMs + (storms.length - 1) * roundMs;

/** Fourteen enter the arena, and the storm takes one after another until the battle is won. */
export function royaleDemo(elapsed: number, start: number): RoyaleState {
  const isJoining = elapsed < gatesMs;
  // The first storm strikes as the gates close, so 3000 ms is already round 1. The cap holds the
  // round at 6 however long the sample runs.
  const round = isJoining ? 0 : Math.min(storms.length, Math.floor((elapsed - gatesMs) / roundMs) + 1);
  const isWon = elapsed >= endMs;
  // Four are there at once and one more comes every 300 ms: 4 + 3000 / 300 = 14, so the arena is
  // full just as the gates close.
  const total = Math.min(players, 4 + Math.floor(elapsed / enterEveryMs));

  const stormOf = (player: number) => {
    // findIndex gives -1 for the winner, which becomes 0, the mark of a player who stands. A storm
    // still to come also counts as 0: player 2 belongs to storm 4, so in round 2 he has not
    // fallen.
    const storm = storms.findIndex(taken => taken.includes(player)) + 1;
    return storm <= round ? storm : 0;
  };
  const roster = Array.from(
    { length: total },
    (_, player): RoyalePlayer => ({
      user: demoPlayer(player),
      shields: player === winner && round < 3 ? 1 : 0,
      luck: player % 5 === 0 ? 2 : 0,
      revived: 0,
      fell: stormOf(player),
    }),
  );
  const standing = roster.filter(({ fell }) => fell === 0);
  // The latest to fall come first, and those of one storm keep the order in which they entered, as
  // the sort is stable. With the standing put before them, the winner ends up first in the roster.
  const fallen = roster.filter(({ fell }) => fell > 0).sort((one, other) => other.fell - one.fell);

  return {
    id: 1,
    phase: isJoining ? 'joining' : isWon ? 'won' : 'fighting',
    round,
    joinEndsAt: start + gatesMs,
    nextAt: isJoining ? 0 : start + gatesMs + round * roundMs,
    roundMs,
    alive: standing.length,
    total,
    roster: [...standing, ...fallen],
    storm: round > 0 ? stormIn(round, start) : null,
    last: isJoining ? { kind: 'join', user: demoPlayer(total - 1), at: start + total * enterEveryMs } : null,
    comeback: null,
    winner: isWon ? demoPlayer(winner) : null,
    endedAt: isWon ? start + endMs : 0,
    pot: 0,
    currency: translate('נקודות¦unit'),
    join: royaleDefaults.join,
    shield: '',
    setup: royaleDefaults,
  };
}

/**
 * Rounds count from 1 and the list from 0, so this must not be called for round 0. The caller
 * gives null there instead.
 */
function stormIn(round: number, start: number): RoyaleStorm {
  const taken = storms[round - 1]!;
  return {
    round,
    at: start + gatesMs + (round - 1) * roundMs,
    fallen: taken.map(player => demoPlayer(player)),
    saved: round === shieldedIn ? [demoPlayer(winner)] : [],
    count: taken.length,
  };
}
