/*
 * Runs a contest between teams that viewers join by a chat command and score for with gifts,
 * likes, follows and shares. A round carries the rules it was built from, and events are judged by
 * those, so a changed setup waits for the next round; an idle round is rebuilt at once. Chat leads
 * to join, other events to scoresOf, addScores and decide, which ends the round at the target. The
 * maps in brought are the source for membership, and the member counts in the state are worked out
 * from them after each change.
 */
import { z } from 'zod';
import { challengeSteps, isUnderWay } from '@/core/model/challenges/challengeSteps';
import { newTeams } from '@/core/model/challenges/newTeams';
import { isChallengeLive } from '@/core/model/challenges/teamChallenge';
import { sameTeamCommands } from '@/core/model/challenges/teamCommands';
import { placesOfTeams } from '@/core/model/challenges/teamPlaces';
import {
  addByHand,
  addScores,
  newTeamRound,
  olderTeamRound,
  pointsOrder,
  type Score,
  type TeamRound,
  tellScores,
  withoutTests,
  withPointsOf,
  withResult,
} from '@/core/model/challenges/teamRound';
import { matchCommand } from '@/core/model/chat/chatRules';
import type { TeamsConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import {
  type GameEngine,
  isTrial,
  Refusal,
  refuse,
  type Turn,
  withBody,
} from '@/core/model/games/gameEngine';
import { type GameEvent, giftCoins } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { isTestViewer } from '@/core/model/viewers/testViewer';

/** Who has joined a team stands in `brought`, also with nothing yet. */
interface TeamsGame extends TeamRound {
  /** What this round goes by: changes come with the next one. */
  rules: TeamsConfig;
  /** In which somebody joined last. */
  stream: number;
}

/**
 * Starts without members and with stream 0; withMembersOf fills in both where they should carry
 * over. previousRev links the state's revision to the one before.
 */
function newRound(rules: TeamsConfig, previousRev: number): TeamsGame {
  // The team's index is its identity within a round: gift rules, points and brought all go by it.
  const teams = rules.teams.map(({ name, color }, team) => ({
    name,
    color,
    gifts: rules.giftPoints
      .filter(rule => rule.team === team)
      .map(({ gift, points }) => ({ name: gift, image: '', points })),
  }));
  // The setup holds seconds, the round milliseconds.
  const [durationMs, resultMs] = [rules.durationSec * 1000, rules.resultSec * 1000];
  const round = { teams, durationMs, resultMs, target: rules.target };
  return { ...newTeamRound(round, previousRev), rules, stream: 0 };
}

/** Whoever has joined stays in the team, wherever the streamer has put it. */
function withMembersOf(round: TeamsGame, { rules, brought, stream }: TeamsGame): TeamsGame {
  // Pairs each old team's index with its place in the new round. A team that is gone has no place,
  // so its members drop out. Members come in with 0, as what they brought belongs to the old
  // round.
  for (const [team, place] of placesOfTeams(rules.teams, round.rules.teams).entries()) {
    for (const id of brought[team]!.keys()) round.brought[place]?.set(id, 0);
  }
  return withMemberCounts({ ...round, stream });
}

const withMemberCounts = (game: TeamsGame): TeamsGame => ({
  ...game,
  state: {
    ...game.state,
    teams: game.state.teams.map((team, index) => ({ ...team, members: game.brought[index]!.size })),
  },
});

/** Between rounds, those who joined on another stream are forgotten: they would find themselves in a team unasked. */
const ofThisStream = (game: TeamsGame, { stream }: Turn): TeamsGame =>
  isUnderWay(game.state) || game.stream === stream
    ? game
    : withMemberCounts({ ...game, brought: game.brought.map(() => new Map()), stream });

/**
 * The next round takes its rules from the stored setup at that moment, which is where waiting
 * changes come in. Members of an earlier stream are dropped before the rest are carried over.
 */
const steps = challengeSteps<TeamsGame>({
  next: (game, turn) => withMembersOf(newRound(turn.data.teams, game.state.rev), ofThisStream(game, turn)),
  close: withResult,
});

/** The first team to reach the target has won. */
function decide(game: TeamsGame, { now }: Turn): TeamsGame {
  const { target, teams } = game.state;
  // A target of 0 means none; without that check a score of 0 would win at once.
  const isReached = target > 0 && teams.some(({ score }) => score >= target);
  // Points can also be given before the start, and reaching the target then must not end a round
  // that hasn't begun.
  return isReached && isUnderWay(game.state) ? steps.end(game, now) : game;
}

function givePoints(game: TeamsGame, order: z.output<typeof pointsOrder>, turn: Turn): TeamsGame | Refusal {
  const next = addByHand(game, order, turn);
  return next instanceof Refusal ? next : decide(next, turn);
}

/** The keys are set up for the teams as they are stored, which may be others than those that play. */
function pressKey(game: TeamsGame, { key }: { key: string }, turn: Turn): TeamsGame | Refusal {
  // The key's team is an index into the stored teams, so it is first translated to a place in the
  // running round. With blue at 1 in the setup and at 2 in the round, the points go to 2.
  const { hotkeys, teams } = turn.data.teams;
  const hotkey = hotkeys.find(each => each.key === key);
  // An unknown key looks up -1 and finds nothing, which leads to the refusal below.
  const team = placesOfTeams(teams, game.rules.teams)[hotkey?.team ?? -1];
  return hotkey && team !== undefined
    ? givePoints(game, { team, points: hotkey.points }, turn)
    : refuse('invalid');
}

/**
 * Gives -1 for a viewer in no team.
 */
const teamOf = ({ brought }: TeamsGame, viewer: string): number =>
  brought.findIndex(members => members.has(viewer));

/** What a team is joined by as it stands in the setup goes before what the program takes for the same. */
function teamAskedFor({ teams }: TeamsConfig, text: string): number {
  const isSaid = (command: string) => matchCommand(text, command) !== null;
  // Two passes over the teams, not one: an equivalent command of the first team would otherwise
  // beat the exact command of the second.
  const asked = teams.findIndex(({ command }) => isSaid(command));
  return asked >= 0 ? asked : teams.findIndex(({ command }) => sameTeamCommands(command).some(isSaid));
}

/** The first choice holds as long as the round does. */
function join(game: TeamsGame, viewer: string, text: string, turn: Turn): TeamsGame {
  const wanted = teamAskedFor(game.rules, text);
  if (wanted < 0) return game;
  // Forgets members of an earlier stream first, so that someone who was in a team back then counts
  // as new.
  const current = ofThisStream(game, turn);
  const present = teamOf(current, viewer);
  // Asking for the same team again changes nothing, and a switch is allowed until the round is
  // under way. Returning the same object tells that nothing happened.
  if (present === wanted || (present >= 0 && isUnderWay(game.state))) return game;
  // For a newcomer present is -1, so there is nothing to delete. Leaving the old team comes before
  // joining, or the viewer would be counted in both.
  current.brought[present]?.delete(viewer);
  current.brought[wanted]!.set(viewer, 0);
  return withMemberCounts({ ...current, stream: turn.stream });
}

/** What an event is worth: by the rates to its viewer's team, and as one of the listed gifts to that gift's team. */
function scoresOf(event: GameEvent, game: TeamsGame): Score[] {
  // With 1 point per coin, a blue member's gift of 1 coin that is listed as -5 for red and 10 for
  // blue makes three scores: 1 and 10 for blue under the viewer's name, and -5 for red under
  // nobody's.
  const { rates, giftPoints } = game.rules;
  const by = gameViewer(event.user);
  const own = teamOf(game, by.id);
  const byRate = own < 0 ? 0 : worth(event, rates);
  const scores: Score[] = byRate > 0 ? [{ team: own, points: byRate, by }] : [];
  if (event.type !== 'gift') return scores;
  const name = normalizeGiftName(event.gift);
  for (const { team, gift, points } of giftPoints) {
    // A rule may still point to a team beyond those in the round. Names are compared in normalized
    // form on both sides, so case doesn't matter.
    if (normalizeGiftName(gift) !== name || !(team in game.points)) continue;
    scores.push({ team, points: points * event.count, by: team === own ? by : null });
  }
  return scores;
}

/**
 * May give a fraction, such as 0.1 for one like.
 */
function worth(event: GameEvent, rates: TeamsConfig['rates']): number {
  switch (event.type) {
    case 'gift':
      return giftCoins(event) * rates.coins;
    case 'like':
      return event.count * rates.likes;
    case 'follow':
      return rates.follows;
    case 'share':
      return rates.shares;
    default:
      return 0;
  }
}

export default {
  // Kept fields lie over a fresh round, so a field that wasn't kept still has a value. An idle
  // round then follows the current setup, while one that has started goes on by its kept rules.
  load(kept, { data }) {
    const game = { ...newRound(data.teams, -1), ...kept };
    return game.state.status === 'idle' ? setUpAnew(game, data.teams) : game;
  },
  keeps: { always: ['state', 'points', 'brought', 'tried', 'rules', 'stream'] },
  version: 2,
  upgrades: { 1: olderTeamRound },
  texts: () => [defaultAppData().teams, newTeams()],
  state: ({ state }) => ({ teams: state }),

  ops: {
    ...steps.ops,
    // An ended round isn't under way, so a start on a later stream begins with empty teams.
    start: (game, turn) => steps.ops.start(ofThisStream(game, turn), turn),
    // Builds the round without withMembersOf, which is what empties the teams; restarting keeps
    // them.
    reset: ({ state }, { data }) => newRound(data.teams, state.rev),
    '/api/teams/points': withBody(pointsOrder, givePoints),
    '/api/teams/key': withBody(z.object({ key: z.string() }), pressKey),
  },

  onEvent(game, event, turn) {
    // Comes before the check for a live round, because viewers may join before the start.
    if (event.type === 'chat') return join(game, event.user.id, event.text, turn);
    if (!isChallengeLive(game.state)) return game;
    const scores = scoresOf(event, game);
    // A trial is told with its scores but never reaches addScores or decide, so it can't end the
    // round.
    if (isTrial(turn, event.user)) return tellScores(game, scores, turn.nextId);
    return scores.length > 0
      ? decide(addScores(game, scores, turn.nextId, isTestViewer(event.user)), turn)
      : game;
  },
  withoutTests(game, turn) {
    const next = withoutTests(game, turn);
    // An unchanged object means there was nothing to forget. Otherwise members may have gone, and
    // the counts have to follow.
    return next === game ? game : withMemberCounts(next);
  },
  // Goes by the round's own rules, as join does, and includes the equivalent commands it accepts.
  // Blank ones are left out.
  commands: ({ rules }) =>
    rules.teams.flatMap(({ command }) => sameTeamCommands(command)).filter(command => command.trim()),

  due: steps.due,
  tick: steps.tick,
  // The step runs first, so members are forgotten or kept by the state that it leaves behind.
  onStream: (game, turn) => ofThisStream(steps.onStream(game, turn), turn),

  // A round that has started or ended isn't touched here; it meets the new setup when the next one
  // is built.
  onData: (game, changed, { data }) =>
    changed.has('teams') && game.state.status === 'idle' ? setUpAnew(game, data.teams) : game,
} satisfies GameEngine<TeamsGame>;

/**
 * Points given by hand and members both move to the teams' new places, so editing the setup before
 * the start loses neither for teams that remain.
 */
const setUpAnew = (game: TeamsGame, rules: TeamsConfig): TeamsGame =>
  withMembersOf(withPointsOf(newRound(rules, game.state.rev - 1), game), game);
