import { z } from 'zod';
import { type GameEngine, type Refusal, refuse, type Turn, withBody } from '@/core/model/games/gameEngine';
import { type GameEvent, giftCoins } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { applyBossHit, type BossBook, type BossHit, bossPublicView, newBossBook, nextBossWave } from './book';
import { Ledger } from './Ledger';
import { type BossFighter, type BossRules, bossRulesDefaults } from './rules';
import { bossRulesSchema } from './rulesSchema';

/** The boss battle as the host plays it: a boss stands from the start, and gifts and likes hit it. */
interface BossGame {
  /** As the streamer has saved them. */
  rules: BossRules;
  /** Under which the present wave is fought: changes come with the next one. */
  inForce: BossRules;
  book: BossBook;
  /** When something last happened to the boss. */
  at: number;
}

/** Ledgers are no JSON. */
interface Kept extends Omit<BossGame, 'book'> {
  book: Omit<BossBook, 'likesUsed' | 'fighters'>;
  likesUsed: [string, number][];
  fighters: [string, BossFighter][];
}

/** A battle goes on when the host ends in the middle of a stream, but not on the next day. */
const oldBattleMs = 6 * 60 * 60 * 1000;
const isOld = ({ at }: Pick<BossGame, 'at'>, { now }: Turn): boolean => now - at > oldBattleMs;

const begin = (rules: BossRules, turn: Turn): BossGame => ({
  rules,
  inForce: rules,
  book: newBossBook(rules, turn.nextId()),
  at: turn.now,
});

function strike(game: BossGame, hit: BossHit, turn: Turn): BossGame {
  const { book, killed } = applyBossHit(game.book, hit, game.inForce, turn.now);
  if (book === game.book) return game;
  if (killed) turn.automation(game.inForce.onKill, hit.kind === 'manual' ? null : gameViewer(hit));
  return { ...game, book, at: turn.now };
}

function strikeByHand(game: BossGame, amount: number, turn: Turn): BossGame | Refusal {
  const struck = strike(game, { kind: 'manual', amount }, turn);
  return struck === game ? refuse('not-open') : struck;
}

const isLastWave = ({ rules, book }: BossGame): boolean => rules.maxWaves > 0 && book.wave >= rules.maxWaves;

const goOn = ({ rules, book }: BossGame, turn: Turn): BossGame => ({
  rules,
  inForce: rules,
  book: nextBossWave(book, rules),
  at: turn.now,
});

export default {
  load(saved, turn) {
    if (!saved) return begin(bossRulesDefaults, turn);
    if (isOld(saved, turn)) return begin(saved.rules, turn);
    const { book, likesUsed, fighters, ...game } = saved;
    return {
      ...game,
      book: { ...book, likesUsed: new Ledger(new Map(likesUsed)), fighters: new Ledger(new Map(fighters)) },
    };
  },
  save({ book: { likesUsed, fighters, ...book }, ...game }) {
    return { ...game, book, likesUsed: likesUsed.entries(), fighters: fighters.entries() };
  },
  backup: z.object({ rules: bossRulesSchema }),

  state({ rules, inForce, book }) {
    // Who wants attackers hidden wants it now, not with the next wave.
    const showAttacker = inForce.showAttacker && rules.showAttacker;
    return { arena: { bossBattle: bossPublicView(book, { ...inForce, showAttacker }), bossRules: rules } };
  },

  ops: {
    damage: withBody(z.object({ amount: z.number().positive() }), (game, { amount }, turn) =>
      strikeByHand(game, amount, turn),
    ),
    kill: (game, turn) => strikeByHand(game, game.book.hp, turn),
    revive(game, turn) {
      const risen = { ko: false, koAt: 0, respawnAt: 0, cleared: false, mvp: null, killer: null };
      return { ...game, book: { ...game.book, ...risen, hp: game.book.maxHp }, at: turn.now };
    },
    next: (game, turn) => (isLastWave(game) ? refuse('not-open') : goOn(game, turn)),
    reset: ({ rules }, turn) => begin(rules, turn),
    config: withBody(bossRulesSchema, (game, rules) => ({ ...game, rules })),
  },

  onEvent(game, event, turn) {
    const hit = hitOf(event);
    return hit ? strike(game, hit, turn) : game;
  },
  // Where the host is never switched off, the last stream's boss may still stand there, or lie.
  onStream: (game, turn) => (isOld(game, turn) ? begin(game.rules, turn) : game),
  always: true,

  due: ({ book }) => book.respawnAt || null,
  tick(game, turn) {
    if (!isLastWave(game)) return goOn(game, turn);
    // The streamer has set fewer waves meanwhile, and this was the last of them.
    const { wave } = game.book;
    return { ...game, book: { ...game.book, respawnAt: 0, cleared: true, maxWaves: wave } };
  },
} satisfies GameEngine<BossGame, Kept>;

function hitOf(event: GameEvent): BossHit | null {
  if (event.type !== 'like' && event.type !== 'gift') return null;
  const { id, name, avatar } = gameViewer(event.user);
  if (event.type === 'like') return { kind: 'like', id, name, avatar, likes: event.count };
  const { gift, image } = event;
  return { kind: 'gift', id, name, avatar, coins: giftCoins(event), gift, image };
}
