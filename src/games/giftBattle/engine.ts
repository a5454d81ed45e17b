/*
 * Runs a battle in which gifts score for the teams that list them, until the clock or a lead in
 * sudden death decides it. A gift event becomes scores by team, these go into the round, and
 * decide() checks whether that ends it. The shared challenge steps handle orders and the clock,
 * and call back here for a new round or when time is up. Each battle carries the rules it began
 * with, so changed settings reach it at once only while it is idle.
 */
import { challengeSteps } from '@/core/model/challenges/challengeSteps';
import { newTeams } from '@/core/model/challenges/newTeams';
import { isChallengeLive } from '@/core/model/challenges/teamChallenge';
import {
  addByHand,
  addScores,
  leadingTeam,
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
import type { GiftBattleConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { type GameEngine, isTrial, Refusal, type Turn, withBody } from '@/core/model/games/gameEngine';
import { type GameGift, giftCoins } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { mostOvertimes } from './rules';

interface GiftBattle extends TeamRound {
  /** What this round goes by: changes come with the next one. */
  rules: GiftBattleConfig;
}

/**
 * Gifts start without images or points. The round counts on from previousRev, so viewers of the
 * state can tell one round from the next.
 */
function newBattle(rules: GiftBattleConfig, previousRev: number): GiftBattle {
  const teams = rules.teams.map(({ name, color, gifts }) => ({
    name,
    color,
    gifts: gifts.map(gift => ({ name: gift, image: '', points: 0 })),
  }));
  const round = {
    teams,
    durationMs: rules.durationSec * 1000,
    resultMs: rules.resultSec * 1000,
    target: 0,
  };
  return { ...newTeamRound(round, previousRev), rules };
}

const steps = challengeSteps<GiftBattle>({
  next: ({ state }, { data }) => newBattle(data.giftBattle, state.rev),
  close: withResult,
  // A tie is when no team leads. Overtimes 0, 1 and 2 each lead to one more, so the fourth tie in
  // a row ends as a draw. An overtime of 30 seconds after an end at 120,000 ms runs to 150,000 ms,
  // counted from at.
  timeUp(battle, at): GiftBattle {
    const { state, rules } = battle;
    const isTie = leadingTeam(state.teams) === null;
    if (isTie && rules.tieBreak === 'sudden')
      return { ...battle, state: { ...state, status: 'sudden', endsAt: 0, remainingMs: 0 } };
    if (isTie && rules.tieBreak === 'overtime' && state.overtime < mostOvertimes) {
      const overtime = { overtime: state.overtime + 1, endsAt: at + rules.overtimeSec * 1000 };
      return { ...battle, state: { ...state, ...overtime } };
    }
    return steps.end(battle, at);
  },
});

/** In sudden death the first team to get ahead has won, by whatever points. */
function decide(battle: GiftBattle, { now }: Turn): GiftBattle {
  const { status, teams } = battle.state;
  return status === 'sudden' && leadingTeam(teams) !== null ? steps.end(battle, now) : battle;
}

/** A gift that several teams have scores for all of them. */
function scoresOf(gift: GameGift, { teams, scoreBy }: GiftBattleConfig): Score[] {
  // Both sides of the comparison are normalized, and some() gives a team one score even if it
  // lists the gift twice.
  const name = normalizeGiftName(gift.gift);
  const points = scoreBy === 'coins' ? giftCoins(gift) : gift.count;
  const by = gameViewer(gift.user);
  return teams.flatMap(({ gifts }, team) =>
    gifts.some(each => normalizeGiftName(each) === name) ? [{ team, points, by }] : [],
  );
}

export default {
  load(kept, { data }) {
    // Kept fields win over fresh ones, so a battle under way goes on with its own rules. An idle
    // one is set up again from the current settings, which may have changed since.
    const battle = { ...newBattle(data.giftBattle, -1), ...kept };
    return battle.state.status === 'idle' ? setUpAnew(battle, data.giftBattle) : battle;
  },
  keeps: { always: ['state', 'points', 'brought', 'tried', 'rules'] },
  version: 2,
  upgrades: { 1: olderTeamRound },
  texts: () => [defaultAppData().giftBattle, newTeams()],
  state: ({ state }) => ({ giftBattle: state }),

  ops: {
    ...steps.ops,
    '/api/gift-battle/points': withBody(pointsOrder, (battle: GiftBattle, order, turn) => {
      // Points by hand can break a tie in sudden death as well, so they pass through decide() too.
      // A refusal goes back as it is.
      const next = addByHand(battle, order, turn);
      return next instanceof Refusal ? next : decide(next, turn);
    }),
  },

  onEvent(battle, event, turn) {
    if (event.type !== 'gift' || !isChallengeLive(battle.state)) return battle;
    const scores = scoresOf(event, battle.rules);
    // A trial is told but not added, and it returns before decide(), so it can't end sudden death.
    if (isTrial(turn, event.user)) return tellScores(battle, scores, turn.nextId);
    return scores.length > 0
      ? decide(addScores(battle, scores, turn.nextId, isTestViewer(event.user)), turn)
      : battle;
  },
  withoutTests,

  due: steps.due,
  tick: steps.tick,
  onStream: steps.onStream,

  // A battle under way or ended is left alone; it takes the new settings with its next round.
  onData: (battle, changed, { data }) =>
    changed.has('giftBattle') && battle.state.status === 'idle' ? setUpAnew(battle, data.giftBattle) : battle,
} satisfies GameEngine<GiftBattle>;

/**
 * Keeps the points already given. Since a new round counts one up from the rev it gets, passing
 * one less leaves the rev unchanged: this is still the same round.
 */
const setUpAnew = (battle: GiftBattle, rules: GiftBattleConfig): GiftBattle =>
  withPointsOf(newBattle(rules, battle.state.rev - 1), battle);
