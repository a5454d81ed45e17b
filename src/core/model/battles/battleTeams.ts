import type { BattleSupporter, BattleTeams } from './battleEvent';
import type { BattleSideView, ScoreBasis } from './battleView';

/** All who take part, each with their team-mates. */
export function inTeams<Side extends { id: string }>(
  sides: readonly Side[],
  teams: BattleTeams = [],
): Side[][] {
  const members = new Map<unknown, Side[]>();
  for (const side of sides) {
    const team = teams.find(ids => ids.includes(side.id)) ?? side;
    members.set(team, [...(members.get(team) ?? []), side]);
  }
  return [...members.values()];
}

/** A sum is known no better than its least certain part. */
const leastCertainFirst: readonly ScoreBasis[] = ['estimate', 'held', 'revealed', 'live'];

/**
 * One side of the battle as it is shown: a broadcaster, or a team under the name of its first member. The views hold all
 * supporters; of the answer's there are three.
 */
export function joinViews(views: readonly BattleSideView[]): BattleSideView | null {
  const [first, ...mates] = views;
  if (!first) return null;
  const sumOf = (figure: 'score' | 'reported') => views.reduce((sum, view) => sum + view[figure], 0);
  const supporters = mates.length > 0 ? joinSupporters(views.flatMap(({ top }) => top)) : first.top;
  return {
    ...first,
    score: sumOf('score'),
    reported: sumOf('reported'),
    basis: leastCertainFirst.find(basis => views.some(view => view.basis === basis)) ?? first.basis,
    top: supporters.slice(0, 3),
  };
}

/** Some give to several broadcasters of a team. */
function joinSupporters(supporters: readonly BattleSupporter[]): BattleSupporter[] {
  const joined = new Map<string, BattleSupporter>();
  for (const supporter of supporters) {
    const score = supporter.score + (joined.get(supporter.id)?.score ?? 0);
    joined.set(supporter.id, { ...supporter, score });
  }
  return [...joined.values()].sort((a, b) => b.score - a.score);
}
