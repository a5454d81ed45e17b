import { type GameViewer, outsideGames } from '@/core/model/games/gameViewer';
import type { Bank, Stake } from '@/core/model/games/stepPurse';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import type { HostContext } from '../contract';
import type { ViewersService } from '../viewers/service';

/** What the test viewer may bet with: the streamer tries out a bet without owning points. */
const playMoney = 1000;

/**
 * The viewers' accounts as the games use them. Everything at stake is on disk from the moment when it leaves an
 * account, in the same write; what is still there at a start was cut off by the end of the host, and goes back.
 */
export function openGameBank({ store, services, data, log }: HostContext): Bank {
  const { sql } = store;
  store.tables('game_stakes', [
    `CREATE TABLE game_stakes (
       game TEXT NOT NULL, key TEXT NOT NULL, viewer TEXT NOT NULL, name TEXT NOT NULL, avatar TEXT NOT NULL,
       points REAL NOT NULL, PRIMARY KEY (game, key)
     ) STRICT, WITHOUT ROWID;`,
  ]);
  // As it stands by then: what a full disk has refused comes again in any order, and a stake that was won isn't open.
  const rows = store.rows<{ game: string; key: string }>(({ game, key }) => {
    const stake = stakesOf(game).get(key);
    if (!stake) sql.run('DELETE FROM game_stakes WHERE game = ? AND key = ?', game, key);
    else {
      const { viewer, points } = stake;
      const values = [game, key, viewer.id, viewer.name, viewer.avatar, points];
      sql.run('INSERT OR REPLACE INTO game_stakes VALUES (?, ?, ?, ?, ?, ?)', ...values);
    }
  });
  const open = new Map<string, Map<string, Stake>>();
  const stakesOf = (game: string): Map<string, Stake> => {
    const stakes = open.get(game) ?? new Map<string, Stake>();
    open.set(game, stakes);
    return stakes;
  };

  let cutOff = sql.all<{
    game: string;
    key: string;
    id: string;
    name: string;
    avatar: string;
    points: number;
  }>('SELECT game, key, viewer AS id, name, avatar, points FROM game_stakes');
  // Before the first page can ask for them.
  services.when('viewers', () => void accounts());

  /** The viewers' accounts, which open after the games. */
  function accounts() {
    const viewers = services.find('viewers');
    if (viewers && cutOff.length > 0) {
      const stakes = cutOff;
      cutOff = [];
      viewers.together(() => {
        for (const { game, key, points, ...viewer } of stakes) {
          move(viewers, viewer, points);
          rows.mark({ game, key });
        }
      });
      log.info(`${stakes.length} bets of games that were cut off went back to their viewers`);
    }
    return viewers;
  }

  return {
    get on() {
      return data.current.points.enabled && accounts() !== null;
    },

    balance(viewer: GameViewer) {
      if (isTestViewer(viewer)) return playMoney;
      return accounts()?.find(outsideGames(viewer).id)?.points ?? 0;
    },

    stakes: stakesOf,

    settle(game, { accounts: changes, stakes: changedStakes }) {
      const viewers = accounts();
      if (!viewers) return;
      const stakes = stakesOf(game);
      try {
        viewers.together(() => {
          for (const [key, stake] of changedStakes) {
            const isKnown = stakes.has(key);
            if (stake) stakes.set(key, stake);
            else stakes.delete(key);
            if (stake || isKnown) rows.mark({ game, key });
          }
          for (const { viewer, points } of changes) move(viewers, viewer, points);
        });
      } catch (error) {
        // In memory all of it holds, and what could not be written is written later.
        log.error('Points of a game could not be written', error);
      }
    },
  };
}

/** Play money comes from nowhere and goes nowhere: somebody else may really be called like the test viewer. */
function move(viewers: ViewersService, viewer: GameViewer, points: number): void {
  if (!isTestViewer(viewer)) viewers.addPoints(outsideGames(viewer), points);
}
