import { matchCommand } from '@/core/model/chat/chatRules';
import { shuffled } from '@/core/model/games/chance';
import { type GameEngine, refuse, refuseSaying } from '@/core/model/games/gameEngine';
import { type GameViewer, gameViewer } from '@/core/model/games/gameViewer';
import { withMaps } from '@/core/model/games/keeping';
import { translate } from '@/core/model/text/translate';
import { isTestViewer, realFirst } from '@/core/model/viewers/testViewer';
import { normalizeUsername } from '@/core/model/viewers/username';

interface Giveaway {
  open: boolean;
  /** The one that it was opened with; empty before the first. */
  keyword: string;
  /**
   * The names by the viewers' ids, in the order in which they came. Without their pictures, whose addresses are ten times
   * as long: all of it is written again with new entrants.
   */
  entrants: Map<string, string>;
  /** TikTok's permanent numbers of the same viewers: a new user name is no second ticket. */
  accounts: Set<string>;
  /** Who came last stands first. */
  recent: readonly GameViewer[];
  winners: readonly GameViewer[];
  /** They have won on an earlier stream. */
  past?: boolean;
  /** The keyword of the one that has closed, while viewers, who see the stream some seconds late, still write it. */
  late: string;
  closedAt: number;
}

const mostRecent = 12;
const stillWrittenMs = 15_000;

const newGiveaway = (keyword = ''): Giveaway => ({
  open: keyword !== '',
  keyword,
  entrants: new Map(),
  accounts: new Set(),
  recent: [],
  winners: [],
  late: '',
  closedAt: 0,
});

const closed = (game: Giveaway, now: number): Giveaway =>
  game.open ? { ...game, open: false, late: game.keyword, closedAt: now } : game;

export default {
  load: kept => ({ ...newGiveaway(), ...kept }),
  keeps: { always: ['open', 'keyword', 'entrants', 'accounts', 'recent', 'winners', 'past'] },
  version: 2,
  upgrades: { 1: withMaps('entrants') },

  state: ({ entrants, accounts: _, closedAt: __, recent, winners, ...shown }) => ({
    giveaway: { ...shown, entries: entrants.size, recent: [...recent], winners: [...winners] },
  }),

  ops: {
    // A second press must not wipe out those who have entered.
    open: (game, { data }) =>
      game.open && game.entrants.size > 0 ? game : newGiveaway(data.giveaway.keyword),
    close: (game, { now }) => closed(game, now),
    reopen: game => (game.keyword ? { ...game, open: true } : refuse('not-open')),
    reset(game, { now }) {
      const { late, closedAt } = closed(game, now);
      return { ...newGiveaway(), late, closedAt };
    },

    draw(game, turn) {
      const { entrants, winners } = game;
      if (entrants.size === 0) return refuseSaying(translate('עוד אף אחד לא נכנס להגרלה.'));
      const won = new Set(winners.map(({ id }) => id));
      const left = Array.from(entrants, ([id, name]): GameViewer => ({ id, name, avatar: '' })).filter(
        ({ id }) => !won.has(id),
      );
      if (left.length === 0) return refuseSaying(translate('כל המשתתפים כבר זכו'));
      // Who has only tried it out doesn't win what others have come for.
      const drawn = shuffled(realFirst(left), turn).slice(0, turn.data.giveaway.winners);
      const faces = drawn.map(viewer => turn.viewer(viewer.id) ?? viewer);
      return { ...closed(game, turn.now), winners: [...winners, ...faces], past: false };
    },
  },

  unseen: {
    ops: ['draw'],
    text: () => translate('אף אוברליי פתוח לא מציג את זה, אז זה לא נראה בשידור.'),
  },

  onEvent(game, event, { data }) {
    const { open, keyword, entrants, accounts, recent } = game;
    if (!open || event.type !== 'chat' || !matchCommand(event.text, keyword)) return game;
    const { id, uid = '' } = event.user;
    const isStreamer = id === normalizeUsername(data.settings.tiktokUsername);
    if (isStreamer || entrants.has(id) || accounts.has(uid)) return game;
    const viewer = gameViewer(event.user);
    return {
      ...game,
      accounts: uid ? accounts.add(uid) : accounts,
      entrants: entrants.set(viewer.id, viewer.name),
      recent: [viewer, ...recent].slice(0, mostRecent),
    };
  },
  withoutTests(game) {
    const isReal = ({ id }: Pick<GameViewer, 'id'>) => !isTestViewer({ id });
    const entrants = new Map([...game.entrants].filter(([id]) => isReal({ id })));
    if (entrants.size === game.entrants.size) return game;
    return { ...game, entrants, recent: game.recent.filter(isReal), winners: game.winners.filter(isReal) };
  },
  onStream: game => (game.winners.length > 0 && !game.past ? { ...game, past: true } : game),
  // Whoever comes too late for it doesn't want to stand in the queue, which may obey the same word.
  commands: ({ open, keyword, late }) => [open ? keyword : late].filter(Boolean),
  comesFirst: true,
  due: ({ late, closedAt }) => (late ? closedAt + stillWrittenMs : null),
  tick: game => ({ ...game, late: '' }),
} satisfies GameEngine<Giveaway>;
