import { isTrial, type Turn } from '@/core/model/games/gameEngine';
import type { Fighter } from './battle';

/** A point of luck takes so much off the chance of being hit. */
const luckWorth = 0.2;

/**
 * Whom a storm takes out of those who stand, and whom a shield saves from it. It hits its share of them, at least one,
 * and never all.
 */
export function strike(
  players: readonly Fighter[],
  percent: number,
  turn: Pick<Turn, 'random' | 'onAir'>,
): { hit: Fighter[]; saved: Fighter[] } {
  const standing = players.filter(({ fell }) => fell === 0);
  const count = Math.min(standing.length - 1, Math.max(1, Math.round((standing.length * percent) / 100)));
  // A draw by weight in one go: among two, the one with half the weight is hit half as often.
  const struck = standing
    .map(player => {
      const draw = turn.random() ** (1 / (1 - luckWorth * player.luck));
      // Whoever is only tried out falls first.
      return { player, draw: isTrial(turn, player.user) ? 1 : draw };
    })
    .sort((one, other) => other.draw - one.draw)
    .slice(0, Math.max(0, count))
    .map(({ player }) => player);
  return {
    hit: struck.filter(({ shields }) => shields === 0),
    saved: struck.filter(({ shields }) => shields > 0),
  };
}
