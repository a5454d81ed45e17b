import { z } from 'zod';
import {
  type GameEngine,
  type Refusal,
  refuseSaying,
  type Turn,
  withBody,
} from '@/core/model/games/gameEngine';
import { type GameEvent, giftCoins } from '@/core/model/games/gameEvent';
import { gameViewer } from '@/core/model/games/gameViewer';
import { Ledger } from '@/core/model/games/Ledger';
import { translate } from '@/core/model/text/translate';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import {
  applyBossHit,
  type BossBook,
  type BossHit,
  bossPublicView,
  bossWithoutTests,
  newBossBook,
  nextBossWave,
} from './book';
import { type BossFighter, type BossRules, bossRulesDefaults } from './rules';
import { bossRulesSchema } from './rulesSchema';

/** The boss battle as the host plays it: a boss stands from the start, and gifts and likes hit it. */
interface BossGame {
  /** As the streamer has saved them. */
  rules: BossRules;
  /** Under which the present wave is fought: changes come with the next one. */
  inForce: BossRules;
  book: BossBook;
  /** The streamer has brought it to this state before the stream, which begins with it: no viewer has fought since. */
  isPrepared: boolean;
}

/** As version 1 kept it. */
interface Older extends Pick<BossGame, 'rules' | 'inForce'> {
  book: Omit<BossBook, 'likesUsed' | 'fighters'>;
  likesUsed?: [string, number][];
  fighters?: [string, BossFighter][];
  at: number;
}

const begin = (rules: BossRules, turn: Turn): BossGame => ({
  rules,
  inForce: rules,
  book: newBossBook(rules, turn.nextId()),
  isPrepared: false,
});

function strike(game: BossGame, hit: BossHit, turn: Turn): BossGame {
  const { book, killed } = applyBossHit(game.book, hit, game.inForce, turn.now);
  if (book === game.book) return game;
  if (killed) turn.automation(game.inForce.onKill, hit.kind === 'manual' ? null : gameViewer(hit));
  const isPrepared = hit.kind === 'manual' ? !turn.onAir : game.isPrepared && isTestViewer(hit);
  return { ...game, book, isPrepared };
}

function strikeByHand(game: BossGame, amount: number, turn: Turn): BossGame | Refusal {
  const struck = strike(game, { kind: 'manual', amount }, turn);
  return struck === game ? refuseSaying(translate('הבוס כבר מובס.')) : struck;
}

const isLastWave = ({ rules, book }: BossGame): boolean => rules.maxWaves > 0 && book.wave >= rules.maxWaves;

const goOn = (game: BossGame): BossGame => ({
  ...game,
  inForce: game.rules,
  book: nextBossWave(game.book, game.rules),
});

export default {
  load(kept, turn) {
    const game = { ...begin(kept?.rules ?? bossRulesDefaults, turn), ...kept };
    const { likesUsed, fighters, ...book } = game.book;
    return { ...game, book: { ...book, likesUsed: Ledger.of(likesUsed), fighters: Ledger.of(fighters) } };
  },
  keeps: { always: ['rules'], stream: ['inForce', 'book', 'isPrepared'] },
  isOver: ({ book }) => book.cleared,
  isPaid: () => true,
  version: 2,
  upgrades: {
    1: ({ book, likesUsed, fighters, at, ...rules }: Older) => ({
      ...rules,
      ...(book && {
        book: { ...book, likesUsed: new Map(likesUsed), fighters: new Map(fighters) },
        playedAt: at,
      }),
    }),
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
    revive(game, { onAir }) {
      const risen = { ko: false, koAt: 0, respawnAt: 0, cleared: false, mvp: null, killer: null };
      return { ...game, book: { ...game.book, ...risen, hp: game.book.maxHp }, isPrepared: !onAir };
    },
    next: (game, { onAir }) =>
      isLastWave(game) ? refuseSaying(translate('זה הגל האחרון.')) : { ...goOn(game), isPrepared: !onAir },
    reset: ({ rules }, turn) => begin(rules, turn),
    config: withBody(bossRulesSchema, (game, rules) => ({ ...game, rules })),
  },

  onEvent(game, event, turn) {
    const hit = hitOf(event);
    return hit ? strike(game, hit, turn) : game;
  },
  always: true,
  // Each stream has a battle of its own: nobody comes in on the wave of the last one, or of gifts that were tried out.
  onStream: (game, turn) => (game.isPrepared ? game : begin(game.rules, turn)),
  withoutTests(game) {
    const book = bossWithoutTests(game.book);
    return book === game.book ? game : { ...game, book };
  },

  due: ({ book }) => book.respawnAt || null,
  tick(game) {
    if (!isLastWave(game)) return goOn(game);
    // The streamer has set fewer waves meanwhile, and this was the last of them.
    const { wave } = game.book;
    return { ...game, book: { ...game.book, respawnAt: 0, cleared: true, maxWaves: wave } };
  },
} satisfies GameEngine<BossGame>;

function hitOf(event: GameEvent): BossHit | null {
  if (event.type !== 'like' && event.type !== 'gift') return null;
  const { id, name, avatar } = gameViewer(event.user);
  if (event.type === 'like') return { kind: 'like', id, name, avatar, likes: event.count };
  const { gift, image } = event;
  return { kind: 'gift', id, name, avatar, coins: giftCoins(event), gift, image };
}
