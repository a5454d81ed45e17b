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
): Round {
  const points = [...round.points];
  const teams = [...round.state.teams];
  for (const { team, points: won, by } of scores) {
    points[team]! += won;
    if (by && won > 0) teams[team] = withHelper(teams[team]!, round.brought[team]!, won, by);
  }
  const changes = teams.map(({ score }, team) => wholePoints(points[team]!) - score);
  const [most] = changes.map((change, team) => ({ team, change })).sort(byWeight);
  return {
    ...round,
    points,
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

/** The same without the test viewer, and without what they brought before the stream. */
export function withoutTests<Round extends TeamRound>(round: Round): Round {
  const isTest = ([id]: [string, number]) => isTestViewer({ id });
  const tests = round.brought.map(viewers => [...viewers].filter(isTest).map(([, brought]) => brought));
  if (tests.every(({ length }) => length === 0)) return round;
  const points = round.points.map((sum, team) => tests[team]!.reduce((rest, brought) => rest - brought, sum));
  const teams = round.state.teams.map((team, index) => {
    const isMvp = tests[index]!.some(brought => wholePoints(brought) === team.mvp?.score);
    return { ...team, score: wholePoints(points[index]!), mvp: isMvp ? null : team.mvp };
  });
  const brought = round.brought.map(viewers => new Map([...viewers].filter(entry => !isTest(entry))));
  return { ...round, points, brought, state: { ...round.state, teams } };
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
