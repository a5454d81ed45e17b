/*
 * Runs the loot drop on the host: gifts or the streamer start a round, chat commands grab coins,
 * and the clock ends it. The state is one LootRound, which handlers replace rather than change and
 * which goes to overlays whole. What a round may do is decided in the rules module; here the
 * settings, the time and the random numbers are gathered for it. Settings are looked up anew for
 * each event, while the command is fixed when a round starts.
 */
import { z } from 'zod';
import { matchCommand } from '@/core/model/chat/chatRules';
import { type AppData, activeProfile } from '@/core/model/data/appData';
import { type GameEngine, type Turn, withBody } from '@/core/model/games/gameEngine';
import { giftReaches } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { defaultWidgetSettings } from '@/core/model/widgets/widgetDefaults';
import { linkWidgetId } from '@/core/model/widgets/widgetLinks';
import {
  advanceLootRound,
  grabLootCoin,
  idleLootRound,
  type LootRound,
  type LootRules,
  lootRules,
  resultsMs,
  startLootRound,
} from './rules';

/** Rounds are the same for all overlays: the widget that viewers see sets them up, else the one behind its own link. */
function rulesIn(data: Readonly<AppData>): LootRules {
  const shown = activeProfile(data)?.widgets.find(({ kind, visible }) => kind === 'lootDrop' && visible);
  const widget = shown ?? data.links.find(({ id }) => id === linkWidgetId('lootDrop'));
  return lootRules(widget?.settings ?? defaultWidgetSettings('lootDrop'));
}

/** What came just in time may be read a moment after the end: until the clock has ended it, the round runs. */
const heardAt = ({ phase, endsAt }: LootRound, { now }: Turn): number =>
  phase === 'drop' ? Math.min(now, endsAt - 1) : now;

/**
 * A gift heard after the end but before the tick counts as 1 ms before the end, so its coins join
 * the old round instead of wiping its grabs.
 */
function drop(round: LootRound, coins: number, { durationMs, command }: LootRules, turn: Turn): LootRound {
  // A fraction below 1 becomes a whole number from 0 to 4,294,967,295, which fits the unsigned 32
  // bits of a seed. In a running round it goes unused, as that keeps its own.
  const seed = Math.floor(turn.random() * 2 ** 32);
  return startLootRound(round, { now: heardAt(round, turn), coins, durationMs, seed, command });
}

export default {
  // Fields that weren't kept come from the idle round, so a restart leads to `idle` with the old
  // count.
  load: kept => ({ ...idleLootRound, ...kept }),
  keeps: { always: ['round'] },
  version: 2,
  upgrades: { 1: ({ rounds }: { rounds: number }) => ({ round: rounds }) },
  state: round => ({ reactions: { lootDrop: round } }),

  ops: {
    start: withBody(z.object({ coins: z.number().optional() }), (round, { coins }, turn) => {
      const rules = rulesIn(turn.data);
      return drop(round, coins ?? rules.coinCount, rules, turn);
    }),
    // Whoever has grabbed coins is still named.
    stop: (round, { now }) => (round.phase === 'drop' ? { ...round, phase: 'done', doneAt: now } : round),
  },

  onEvent(round, event, turn) {
    if (event.type === 'gift') {
      const rules = rulesIn(turn.data);
      const isWorthIt = rules.minCoins !== null && giftReaches(event, rules.minCoins);
      return isWorthIt && turn.isShown('lootDrop') ? drop(round, rules.coinCount, rules, turn) : round;
    }
    // Compares with the round's own command, so changing the setting mid-round doesn't shut out
    // viewers who write what the overlay shows.
    if (event.type !== 'chat' || round.phase !== 'drop' || !matchCommand(event.text, round.command)) {
      return round;
    }
    const viewer = gameViewer(event.user);
    return grabLootCoin(round, viewer, heardAt(round, turn), rulesIn(turn.data).limit, turn.random());
  },
  always: true,
  // Many come too late.
  commands: ({ phase, command }) => (phase === 'idle' ? [] : [command]),

  due({ phase, endsAt, doneAt }) {
    if (phase === 'idle') return null;
    // The same moments at which advanceLootRound changes phase, both inclusive, so a tick exactly
    // then is not too early.
    return phase === 'drop' ? endsAt : doneAt + resultsMs;
  },
  tick: (round, { now }) => advanceLootRound(round, now),
} satisfies GameEngine<LootRound>;
