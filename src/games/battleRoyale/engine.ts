/*
 * Connects the battle's rules to the game host: it keeps the setup and the battle, and turns
 * requests, viewer events and the clock into calls of the functions in play/battle. Those take a
 * battle and return one, and handlers here put the result into a new game. Time drives the course:
 * due names the next moment, and tick closes the gates or sends a storm. Stakes are paid back
 * before a battle is replaced or dropped, and shown builds what the panel and the overlay read.
 */
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type GameEngine, refuse, refuseSaying, type Turn, withBody } from '@/core/model/games/gameEngine';
import { type GameEvent, giftReaches } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { isLeftBehind } from '@/core/model/games/party/leftBehind';
import { translate } from '@/core/model/text/translate';
import {
  type Battle,
  buyShield,
  closeGates,
  countLikes,
  end,
  enter,
  giveShield,
  nextStorm,
  openGates,
  revive,
  rosterOf,
  withoutFees,
  withoutTests,
} from './play/battle';
import { isRoyaleActive, type RoyaleSetup, type RoyaleState, royaleDefaults } from './rules';
import { royaleSetupSchema } from './setupSchema';

interface RoyaleGame {
  /** Of the last battle: the next one begins with it. */
  setup: RoyaleSetup;
  battle: Battle | null;
}

const withSetup = z.object({ setup: royaleSetupSchema });

export default {
  // What was kept is spread last, so it wins over the defaults, which fill in whatever is absent.
  load: kept => ({ setup: royaleDefaults, battle: null, ...kept }),
  keeps: { always: ['setup'], stream: ['battle'] },
  isOver: ({ battle }) => battle !== null && !isRoyaleActive(battle),
  // The streamer may have promised the winner more than points.
  isPaid: ({ battle }) => battle?.phase === 'won',
  withoutStakes: ({ setup, battle }) => ({ setup, battle: battle && withoutFees(battle) }),
  backup: withSetup,

  state: ({ setup, battle }, { points }) => ({ play: { battleRoyale: shown(setup, battle, points) } }),

  ops: {
    start: withBody(withSetup, (_game: RoyaleGame, { setup }, turn) => {
      // Checked before anything is paid back, so a refused start leaves a running battle and its
      // stakes alone.
      if (setup.entry > 0 && !turn.points.on) return refuse('no-points');
      // Stakes of the battle that is being replaced go back first, before the new gates open and
      // fees are taken again.
      turn.points.refundAll();
      return { setup, battle: openGates(setup, turn) };
    }),
    begin({ setup, battle }, turn) {
      if (battle?.phase !== 'joining') return refuse('not-open');
      // Holds for the button alone. When the time runs out, tick closes the gates with any number
      // of players.
      if (battle.players.size < 2) return refuseSaying(translate('צריך לפחות שני שחקנים בזירה.'));
      return { setup, battle: closeGates(battle, turn) };
    },
    stop: ({ setup, battle }, turn) =>
      battle && isRoyaleActive(battle) ? { setup, battle: end(battle, turn) } : refuse('not-open'),
    reset({ setup }, turn) {
      turn.points.refundAll();
      return { setup, battle: null };
    },
  },

  onEvent(game, event, turn) {
    const { battle } = game;
    if (!battle || !isRoyaleActive(battle)) return game;
    const next = hear(battle, event, turn);
    // The same battle object means that the event had no effect, and then the game is passed on as
    // the same object too. Battle functions must therefore not copy a battle that they leave
    // unchanged.
    return next === battle ? game : { ...game, battle: next };
  },
  withoutTests(game) {
    const battle = game.battle && withoutTests(game.battle);
    return battle === game.battle ? game : { ...game, battle };
  },
  /** A battle that goes on is over in minutes, unless the computer has slept through it. */
  onStream(game, turn) {
    const { battle } = game;
    // A nextAt of 0 means that no storm is set, and then the closing of the gates is the moment to
    // compare.
    if (!battle || !isLeftBehind(battle.nextAt || battle.joinEndsAt, turn)) return game;
    turn.points.refundAll();
    return { ...game, battle: null };
  },
  commands({ battle }) {
    if (!battle || !isRoyaleActive(battle)) return [];
    const { setup } = battle;
    // Shield commands are left out when shields have no price, as they can't be bought then.
    return setup.shieldPrice > 0 ? [...joinCommands(setup), ...shieldCommands(setup)] : joinCommands(setup);
  },

  due({ battle }) {
    // Null means that nothing is to come, as with a battle that is won or ended.
    if (battle?.phase === 'joining') return battle.joinEndsAt;
    return battle?.phase === 'fighting' ? battle.nextAt : null;
  },
  // Relies on due, which gives a moment for joining and fighting alone: whatever is not joining is
  // treated here as a battle due for a storm.
  tick(game, turn) {
    const { battle } = game;
    if (!battle) return game;
    return {
      ...game,
      battle: battle.phase === 'joining' ? closeGates(battle, turn) : nextStorm(battle, turn),
    };
  },
} satisfies GameEngine<RoyaleGame>;

/** The usual ones are Hebrew, which few can type on a stream in another language. */
const joinCommands = ({ join }: RoyaleSetup): string[] => [join, '!in'];
const shieldCommands = ({ shield }: RoyaleSetup): string[] => [shield, '!shield'];

/**
 * Returns the battle it was given when the event changes nothing, which onEvent checks for.
 */
function hear(battle: Battle, event: GameEvent, turn: Turn): Battle {
  const { setup } = battle;
  const { followersOnly, shieldCoins, reviveCoins } = setup;
  if (event.type === 'like') return countLikes(battle, gameViewer(event.user), event.count, turn);
  if (event.type === 'gift') {
    const viewer = gameViewer(event.user);
    // A large gift is first tried as a revival. If that changes nothing, as for a player who still
    // stands, the same gift may count as a shield, but it does not do both.
    const after = giftReaches(event, reviveCoins) ? revive(battle, viewer, turn) : battle;
    if (after !== battle) return after;
    return giftReaches(event, shieldCoins) ? giveShield(battle, viewer, turn) : battle;
  }
  if (event.type !== 'chat') return battle;
  const says = (commands: string[]) => commands.some(command => matchCommand(event.text, command));
  // A viewer who may not join falls through to the shield commands, where a text that matches
  // neither leaves the battle unchanged.
  if (says(joinCommands(setup)) && (!followersOnly || event.user.follower))
    return enter(battle, gameViewer(event.user), turn);
  return says(shieldCommands(setup)) ? buyShield(battle, gameViewer(event.user), turn) : battle;
}

function shown(
  setup: RoyaleSetup,
  battle: Battle | null,
  points: { enabled: boolean; name: string },
): RoyaleState {
  // The commands, the price and the pace come from the battle's own setup while there is one, and
  // from the kept setup otherwise.
  const { join, shield, shieldPrice, roundSec } = battle?.setup ?? setup;
  const rules = {
    roundMs: 1000 * roundSec,
    currency: points.name,
    join,
    setup,
    shield: shieldPrice > 0 && points.enabled ? shield : '',
  };
  if (!battle) {
    const moments = { joinEndsAt: 0, nextAt: 0, endedAt: 0 };
    const nothing = { roster: [], storm: null, last: null, comeback: null, winner: null };
    return { id: 0, phase: 'idle', round: 0, alive: 0, total: 0, pot: 0, ...moments, ...nothing, ...rules };
  }
  // Fields are picked by name so that the full collection of players stays out of the state. Its
  // size is sent as the total, and rosterOf decides who is listed.
  const { id, phase, round, joinEndsAt, nextAt, alive, storm, last, comeback, winner, endedAt } = battle;
  return {
    id,
    phase,
    round,
    joinEndsAt,
    nextAt,
    alive,
    storm,
    last,
    comeback,
    winner,
    endedAt,
    ...rules,
    total: battle.players.size,
    roster: rosterOf(battle),
    pot: battle.fees + battle.reward,
  };
}
