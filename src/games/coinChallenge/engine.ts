/*
 * Runs a contest in which viewers gather coins by sending gifts until the time is up or a shared
 * target is met. Gifts reach `onEvent`, which adds them to the viewer's sum, sorts the leaders
 * anew and raises the shared total, while `challengeSteps` supplies the operations, ticks and
 * ending around it. The `players` map is changed in place, but `state` is replaced by a new object
 * on each change.
 */
import { challengeSteps } from '@/core/model/challenges/challengeSteps';
import { isChallengeLive, newChallengeStanding } from '@/core/model/challenges/teamChallenge';
import type { CoinChallengeConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { type GameEngine, isTrial } from '@/core/model/games/gameEngine';
import { giftCoins } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { withMaps } from '@/core/model/games/keeping';
import { isTestViewer, mostTestViewers } from '@/core/model/viewers/testViewer';
import type { CoinChallengeState, CoinPlayer } from './rules';

interface CoinChallenge {
  state: CoinChallengeState;
  /** What a single gift must be worth to count. */
  minCoins: number;
  /** The coins of all players, by their ids. */
  players: Map<string, number>;
  /** What of the coins was only tried out, while no viewer was there. */
  tried: number;
}

const newChallenge = (
  { title, target, topCount, minCoins, durationSec, resultSec }: CoinChallengeConfig,
  previousRev: number,
): CoinChallenge => ({
  state: {
    ...newChallengeStanding({ durationMs: durationSec * 1000, resultMs: resultSec * 1000 }, previousRev),
    title,
    target,
    slots: topCount,
    coins: 0,
    players: 0,
    top: [],
    last: null,
  },
  minCoins,
  players: new Map(),
  tried: 0,
});

/**
 * Takes test viewers off the board and out of `players`; when none of them is among the leaders,
 * the same object comes back. The map loses its entries in place, so its size must be read after
 * the loop.
 */
function withoutTests(game: CoinChallenge): CoinChallenge {
  const { state, players } = game;
  const top = state.top.filter(({ user }) => !isTestViewer(user));
  if (top.length === state.top.length) return game;
  for (const { user } of state.top) if (isTestViewer(user)) players.delete(user.id);
  return { ...game, state: { ...state, top, players: players.size } };
}

/** For a challenge that goes on. A result stands as it was told. */
const withoutTried = (game: CoinChallenge): CoinChallenge =>
  game.tried === 0 || game.state.status === 'ended'
    ? game
    : { ...game, tried: 0, state: { ...game.state, coins: game.state.coins - game.tried } };

const steps = challengeSteps<CoinChallenge>({
  next: ({ state }, { data }) => newChallenge(data.coinChallenge, state.rev),
  // An empty board passes `every` too. A round that test viewers alone played keeps them, or its
  // podium would stand empty.
  close: game => (game.state.top.every(({ user }) => isTestViewer(user)) ? game : withoutTests(game)),
});

/**
 * Of two with 500 coins each, the one with the smaller `at` comes first.
 */
const byCoins = (one: CoinPlayer, other: CoinPlayer) => other.coins - one.coins || one.at - other.at;

export default {
  load(kept, { data }) {
    const fresh = newChallenge(data.coinChallenge, (kept?.state?.rev ?? 0) - 1);
    // An idle challenge takes the current settings. One under way or ended keeps its own, and
    // `fresh` fills what the kept data lacks.
    return kept?.state?.status === 'idle' ? fresh : { ...fresh, ...kept };
  },
  keeps: { always: ['state', 'minCoins', 'players', 'tried'] },
  version: 2,
  upgrades: { 1: withMaps('players') },
  texts: () => defaultAppData().coinChallenge,
  state: ({ state }) => ({ coinChallenge: { ...state, top: state.top.slice(0, state.slots) } }),

  ops: steps.ops,

  onEvent(game, event, turn) {
    const { now, nextId } = turn;
    const { state, minCoins, players } = game;
    // The minimum is held against `event.coins`, not against the result of `giftCoins` or the
    // viewer's sum.
    if (event.type !== 'gift' || !isChallengeLive(state) || event.coins < minCoins) return game;
    const won = giftCoins(event);
    if (won <= 0) return game;

    const user = gameViewer(event.user);
    // The sum comes from the map and not from `top`, so a viewer who dropped off the list returns
    // with all they gathered.
    const coins = (players.get(user.id) ?? 0) + won;
    players.set(user.id, coins);
    const others = state.top.filter(player => player.user.id !== user.id);
    // What all of them gather is theirs alone.
    const counted = isTrial(turn, event.user) ? 0 : won;
    // `top` keeps `mostTestViewers` more than the board has places, so real viewers can move up
    // once the test viewers are taken out. `at` is renewed with each counted gift, so it tells
    // when the present sum was reached.
    const next = {
      ...game,
      tried: game.tried + (isTestViewer(event.user) ? counted : 0),
      state: {
        ...state,
        coins: state.coins + counted,
        players: players.size,
        top: [...others, { user, coins, at: now }].sort(byCoins).slice(0, state.slots + mostTestViewers),
        last: { id: nextId(), userId: user.id, coins: won },
      },
    };
    // With a target of 600, a gift of 50 on top of 580 makes 630 and ends the round at once. A
    // target of 0 never does.
    return state.target > 0 && next.state.coins >= state.target ? steps.end(next, now) : next;
  },

  withoutTests: game => withoutTests(withoutTried(game)),

  due: steps.due,
  tick: steps.tick,
  onStream: steps.onStream,

  onData: (game, changed, { data }) =>
    changed.has('coinChallenge') && game.state.status === 'idle'
      ? newChallenge(data.coinChallenge, game.state.rev - 1)
      : game,
} satisfies GameEngine<CoinChallenge>;
