import { z } from 'zod';
import { refuse, type Turn } from '../games/gameEngine';
import type { GameViewer } from '../games/gameViewer';
import { isTestViewer } from '../viewers/testViewer';
import {
  type ChallengeRound,
  type ChallengeState,
  type ChallengeTeam,
  newTeamChallenge,
} from './teamChallenge';
import { placesOfTeams } from './teamPlaces';

/** A round between teams as the host plays it. */
export interface TeamRound {
  /** What pages see. Scores are whole there, so that no leader is ahead by something that nobody can see. */
  state: ChallengeState;
  /** The scores with their fractions, which many small likes bring. */
  points: readonly number[];
  /** Of each team: what its viewers have brought it, by their ids. */
  brought: readonly Map<string, number>[];
  /** Of each team: what of its points was only tried out, while no viewer was there. */
  tried: readonly number[];
}

/** Points for a team; negative ones are taken. */
export interface Score {
  team: number;
  points: number;
  /** Who has brought them, where that counts. */
  by?: GameViewer | null;
}

export const newTeamRound = (round: ChallengeRound, previousRev: number): TeamRound => ({
  state: newTeamChallenge(round, previousRev),
  points: round.teams.map(() => 0),
  brought: round.teams.map(() => new Map()),
  tried: [],
});

/** A round that hasn't begun, set up anew: teams that were given a start keep it. */
export function withPointsOf<Round extends TeamRound>(round: Round, before: TeamRound): Round {
  const places = placesOfTeams(before.state.teams, round.state.teams);
  const points = round.points.map((_, team) => before.points[places.indexOf(team)] ?? 0);
  const teams = round.state.teams.map((team, index) => ({ ...team, score: wholePoints(points[index]!) }));
  return { ...round, points, state: { ...round.state, teams } };
}

/** Ten tenths are one, also where they add up to 0.9999999. */
const wholePoints = (points: number): number => Math.floor(points + 1e-6);

/** One event may score for several teams, and several times for one. */
export function addScores<Round extends TeamRound>(
  round: Round,
  scores: readonly Score[],
  nextId: () => number,
  isTest = false,
): Round {
  const points = [...round.points];
  const tried = round.points.map((_, team) => round.tried[team] ?? 0);
  const teams = [...round.state.teams];
  for (const { team, points: won, by } of scores) {
    points[team]! += won;
    if (isTest) tried[team]! += won;
    if (by && won > 0) teams[team] = withHelper(teams[team]!, round.brought[team]!, won, by);
  }
  const changes = teams.map(({ score }, team) => wholePoints(points[team]!) - score);
  const [most] = changes.map((change, team) => ({ team, change })).sort(byWeight);
  return {
    ...round,
    points,
    tried,
    state: {
      ...round.state,
      teams: teams.map((team, index) => ({ ...team, score: team.score + changes[index]! })),
      last: most?.change ? { id: nextId(), team: most.team, points: most.change } : round.state.last,
    },
  };
}

/** What is tried out on air shows beside its team, and decides nothing between them. */
export function tellScores<Round extends TeamRound>(
  round: Round,
  scores: readonly Score[],
  nextId: () => number,
): Round {
  const most = scores.toSorted((one, other) => other.points - one.points)[0];
  const points = wholePoints(most?.points ?? 0);
  if (!most || points === 0) return round;
  return { ...round, state: { ...round.state, last: { id: nextId(), team: most.team, points } } };
}

/** The same without the test viewer, and without what was tried out before the stream. A result stands as it was told. */
export function withoutTests<Round extends TeamRound>(round: Round, { viewer }: Pick<Turn, 'viewer'>): Round {
  const { state, tried } = round;
  const brought = round.brought.map(viewers => new Map([...viewers].filter(([id]) => !isTestViewer({ id }))));
  const isSame = (team: number) => brought[team]!.size === round.brought[team]!.size;
  if (state.status === 'ended' || tried.every(points => points === 0))
    return brought.every((_, team) => isSame(team)) ? round : { ...round, brought };
  const points = round.points.map((sum, team) => sum - (tried[team] ?? 0));
  const teams = state.teams.map((team, place) => ({
    ...team,
    score: wholePoints(points[place]!),
    mvp: isSame(place) ? team.mvp : bestOf(brought[place]!, viewer),
  }));
  return { ...round, points, brought, tried: [], state: { ...state, teams } };
}

function bestOf(brought: Map<string, number>, viewer: Turn['viewer']): ChallengeTeam['mvp'] {
  const [best] = [...brought].sort(([, one], [, other]) => other - one);
  const score = wholePoints(best?.[1] ?? 0);
  const known = best && score > 0 ? viewer(best[0]) : null;
  return known && { name: known.name, avatar: known.avatar, score };
}

/** What the streamer sends to give a team points, or to take some. */
export const pointsOrder = z.object({
  team: z.int().min(0),
  points: z.number().min(-1_000_000).max(1_000_000),
});

/** The streamer's own hand, which may also give a team a start. */
export function addByHand<Round extends TeamRound>(
  round: Round,
  { team, points }: z.output<typeof pointsOrder>,
  { nextId }: Pick<Turn, 'nextId'>,
) {
  if (round.state.status === 'ended') return refuse('not-open');
  return team in round.points ? addScores(round, [{ team, points }], nextId) : refuse('invalid');
}

const byWeight = (one: { change: number }, other: { change: number }) =>
  Math.abs(other.change) - Math.abs(one.change);

function withHelper(
  team: ChallengeTeam,
  brought: Map<string, number>,
  won: number,
  { id, name, avatar }: GameViewer,
): ChallengeTeam {
  const total = (brought.get(id) ?? 0) + won;
  brought.set(id, total);
  const score = wholePoints(total);
  return score > (team.mvp?.score ?? 0) ? { ...team, mvp: { name, avatar, score } } : team;
}

/** The one team that is ahead of all others; null while the best are level. */
export function leadingTeam(teams: readonly Pick<ChallengeTeam, 'score'>[]): number | null {
  const best = Math.max(...teams.map(({ score }) => score));
  const ahead = teams.flatMap(({ score }, team) => (score === best ? [team] : []));
  return ahead.length === 1 ? ahead[0]! : null;
}

/** The result as the scores stand. */
export function withResult<Round extends TeamRound>(round: Round): Round {
  const winner = leadingTeam(round.state.teams);
  return { ...round, state: { ...round.state, winner, draw: winner === null } };
}

/** A round as version 1 of its game kept it. */
export const olderTeamRound = ({ brought, ...round }: { brought: [string, number][][] }): object => ({
  ...round,
  brought: brought.map(viewers => new Map(viewers)),
});
