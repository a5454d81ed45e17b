import type { BattleView } from '../model/battles/battleView';
import { useTicker } from '../time/useTicker';

/** The time for the digits: it comes with every whole second that is left of the battle, a fog or a boost. */
export function useBattleTime(battle: Pick<BattleView, 'phase' | 'endsAt' | 'boosts'> | null): number {
  const boosts = battle?.boosts ?? [];
  const lastOf = (all: typeof boosts) => Math.max(0, ...all.map(({ until }) => until));
  const fogEnd = lastOf(boosts.filter(({ kind }) => kind === 'fog'));
  const boostEnd = lastOf(boosts);
  return Math.max(
    useTicker(battle?.phase === 'live', battle?.endsAt ?? 0),
    useTicker(fogEnd > 0, fogEnd),
    useTicker(boostEnd > 0, boostEnd),
  );
}
