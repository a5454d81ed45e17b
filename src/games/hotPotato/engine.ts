/*
 * Runs the game for its host: it restores a kept game, carries out start, stop and reset, turns
 * viewers' events into moves and says when the next thing falls due. The state is the last setup
 * and one play, or null when there is none; the moves come from ./play/bomb. Due names a moment
 * and tick takes one step at it, such as a burst, the next round or the end. Pages get only what
 * shown builds from the play, so the drawn length of the fuse stays in here.
 */
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type GameEngine, isTrial, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import { type GameEvent, giftReaches } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { isLeftBehind } from '@/core/model/games/party/leftBehind';
import {
  type BombGame,
  burnFuse,
  buyEscape,
  catchBomb,
  finish,
  goOn,
  lightAnew,
  newGame,
  nextMoment,
  noteWriter,
  passOn,
  withoutTests,
} from './play/bomb';
import { isPotatoActive, type PotatoSetup, type PotatoState, potatoDefaults } from './rules';
import { potatoSetupSchema } from './setupSchema';

interface PotatoGame {
  /** Of the last game: the next one begins with it. */
  setup: PotatoSetup;
  play: BombGame | null;
}

const withSetup = z.object({ setup: potatoSetupSchema });

export default {
  load(kept, turn) {
    const game = { setup: potatoDefaults, play: null, ...kept };
    // A fuse that ran out while the host was away can be lit again: it keeps its drawn length but
    // counts from now, with nothing burnt by likes.
    return { ...game, play: game.play && lightAnew(game.play, turn) };
  },
  keeps: { always: ['setup'], stream: ['play'] },
  isOver: ({ play }) => play !== null && !isPotatoActive(play),
  backup: withSetup,

  state: ({ setup, play }, { points }) => ({ play: { hotPotato: shown(setup, play, points.name) } }),

  ops: {
    start: withBody(withSetup, (_game: PotatoGame, { setup }, turn) => ({
      setup,
      play: newGame(setup, turn),
    })),
    // Stopping in mid-fuse burns nobody: finish drops the bomb and leaves the board as the last
    // burst made it.
    stop: ({ setup, play }, turn) =>
      play && isPotatoActive(play) ? { setup, play: finish(play, turn) } : refuse('not-open'),
    reset: ({ setup }) => ({ setup, play: null }),
  },

  onEvent(game, event, turn) {
    const { play } = game;
    if (!play || !isPotatoActive(play)) return game;
    // Nobody made up gets the bomb: it would never be passed on.
    if (isTrial(turn, event.user)) return game;
    const next = hear(play, event, turn);
    // The same object means that nothing changed, as with likes while nobody holds the bomb.
    return next === play ? game : { ...game, play: next };
  },
  withoutTests(game) {
    const play = game.play && withoutTests(game.play);
    return play === game.play ? game : { ...game, play };
  },
  // Only chat lines renew playedAt, not likes or gifts. The setup outlives the dropped play.
  onStream: (game, turn) =>
    game.play && isLeftBehind(game.play.playedAt, turn) ? { ...game, play: null } : game,
  commands: ({ play }) => (play && isPotatoActive(play) ? passCommands(play.setup) : []),

  due: ({ play }) => play && nextMoment(play),
  // One step per call: a burst at 60,000 with a pause of 5 seconds makes the next round due at
  // 65,000.
  tick: (game, turn) => (game.play ? { ...game, play: goOn(game.play, turn) } : game),
} satisfies GameEngine<PotatoGame>;

const passCommands = ({ pass }: PotatoSetup): string[] => [pass, '!pass'];

function hear(play: BombGame, event: GameEvent, turn: Turn): BombGame {
  if (event.type === 'like') return burnFuse(play, event.count);
  if (event.type === 'gift')
    return giftReaches(event, play.setup.escapeCoins) ? buyEscape(play, gameViewer(event.user), turn) : play;
  if (event.type !== 'chat') return play;

  const user = gameViewer(event.user);
  const after = noteWriter(play, user, turn);
  // The writer is noted first, so even somebody who catches nothing now can be handed the bomb
  // later. A gift alone doesn't put anybody in the crowd.
  if (play.holder?.user.id !== user.id) return catchBomb(after, user, turn);
  // The setup's own word is tried before '!pass', and the first match counts. Its params may name
  // the receiver; before holdSec is over, passOn changes nothing.
  const call = passCommands(play.setup).flatMap(command => matchCommand(event.text, command) ?? [])[0];
  return call ? passOn(after, call.params, turn) : after;
}

function shown(setup: PotatoSetup, play: BombGame | null, currency: string): PotatoState {
  // A play goes by the setup it began with; the kept one serves when there is no play.
  const { rounds, maxFuseSec, pass, escapeCoins } = play?.setup ?? setup;
  const rules = { rounds, maxFuseMs: 1000 * maxFuseSec, pass, escapeCoins, currency, setup };
  if (!play) {
    const moments = { startedAt: 0, nextAt: 0, endedAt: 0 };
    const nothing = { holder: null, from: null, chain: [], boom: null, safe: [], board: [] };
    return {
      id: 0,
      phase: 'idle',
      round: 0,
      burnt: 0,
      passes: 0,
      players: 0,
      ...moments,
      ...nothing,
      ...rules,
    };
  }
  // Fields are picked by name, since spreading the play would publish fuseMs. The crowd goes out
  // as a number, and of the immune only the last five, who are the latest to have paid.
  const { id, phase, round, startedAt, burnt, holder, from, passes, chain, boom, nextAt, endedAt, board } =
    play;
  return {
    id,
    phase,
    round,
    startedAt,
    burnt,
    holder,
    from,
    passes,
    chain,
    boom,
    nextAt,
    endedAt,
    board,
    ...rules,
    players: play.crowd.size,
    safe: play.safe.slice(-mostSafe).map(({ user }) => user),
  };
}

/** There is no room for more names. */
const mostSafe = 5;
