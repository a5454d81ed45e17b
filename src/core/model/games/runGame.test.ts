/*
 * Plays small made-up engines at a test table to check what a running game promises about points,
 * time, limits and storage. Requests run an engine's ops, chat and gifts reach its `onEvent`, and
 * passing time calls `tick` once `due` has come. Steps take effect only when they are neither
 * refused nor fail, so the tests compare accounts and stakes before and after. A restart loads the
 * game anew from what it keeps.
 */
import { expect, test } from 'vitest';
import { z } from 'zod';
import { matchCommand } from '../chat/chatRules';
import { type GameEngine, refuse, withBody } from './gameEngine';
import { type GameViewer, gameViewer } from './gameViewer';
import { giftGrowth } from './giftGrowth';
import { timesPoints } from './sums';
import { tryGame } from './tryGame';

/** Viewers stake points on a round; when its time is over, the first one wins and the others lose. */
interface Toss {
  rules: { factor: number; seconds: number };
  /**
   * Null between rounds, which also leaves `due` without a time.
   */
  round: { id: number; endsAt: number; players: GameViewer[] } | null;
  rounds: number;
}

const rules = z.object({ factor: z.number().min(0).max(10), seconds: z.int().min(1).default(10) });

const toss: GameEngine<Toss> = {
  // `kept` is null when nothing was saved; spreading that adds nothing, so the defaults stand.
  load: kept => ({ rounds: 0, rules: { factor: 2, seconds: 10 }, round: null, ...kept }),
  keeps: { always: ['rules', 'rounds'], stream: ['round'] },
  state: ({ rules, round }) => ({ play: { toss: { rules, players: round?.players.length ?? 0 } } as object }),
  ops: {
    config: withBody(rules, (game, rules) => ({ ...game, rules })),
    // A start may replace a round that is still open. Its stakes go back first, or they would be
    // settled along with those of the new round.
    start: (game, turn) => {
      turn.points.refundAll();
      const round = { id: turn.nextId(), endsAt: turn.now + game.rules.seconds * 1000, players: [] };
      return { ...game, round };
    },
    // The refund may come before the check: a refused step ends before its points are settled.
    cancel(game, turn) {
      turn.points.refundAll();
      return game.round ? { ...game, round: null } : refuse('not-open');
    },
    // Fails after the refund on purpose, to show that half a step moves no points.
    stumble(_game, turn) {
      turn.points.refundAll();
      throw new Error('stumbled');
    },
  },
  onEvent(game, event, turn) {
    if (!game.round || event.type !== 'chat') return game;
    const bet = matchCommand(event.text, '!toss');
    const viewer = gameViewer(event.user);
    // Returning the same game tells the table that the message had nothing to do with it, as when
    // the stake can't be taken.
    if (!bet || !turn.points.take(viewer, Number(bet.params))) return game;
    return { ...game, round: { ...game.round, players: [...game.round.players, viewer] } };
  },
  due: game => game.round?.endsAt ?? null,
  // The winner has to be paid before `keepRest`, which ends every bet still open as lost. Clearing
  // the round makes `due` null, so the payment can't repeat.
  tick(game, turn) {
    const [winner] = game.round?.players ?? [];
    if (winner) {
      turn.points.pay(winner, timesPoints(100, game.rules.factor));
      turn.automation('cheer', winner);
    }
    turn.points.keepRest();
    return { ...game, round: null, rounds: game.rounds + 1 };
  },
};

test('points at stake leave the account at once and come back when the round is cancelled, replaced or lost', () => {
  const table = tryGame(toss, { points: { noa: 100, constructor: 30 } });
  expect(table.chat('noa', '!toss 50')).toBe(false);
  const openWithBets = () => {
    table.ask('start');
    expect(table.chat('noa', 'TOSS! 50')).toBe(true);
    // 30.5 is more than the 30 in the account, and a negative stake would add points.
    expect(table.chat('constructor', '!toss 30.5')).toBe(false);
    expect(table.chat('constructor', '!toss -5')).toBe(false);
    expect(table.chat('constructor', '!toss 30')).toBe(true);
    expect([table.pointsOf('noa'), table.pointsOf('constructor'), table.staked()]).toEqual([50, 0, 80]);
  };
  // The round that the second end leaves open is replaced by the next `openWithBets`. The last
  // cancel makes sure that none is open for the refusal below.
  for (const end of [
    () => table.ask('cancel'),
    () => table.ask('start'),
    () => table.restart(),
    () => table.ask('cancel'),
  ]) {
    openWithBets();
    end();
    expect([table.pointsOf('noa'), table.pointsOf('constructor'), table.staked()]).toEqual([100, 30, 0]);
  }
  expect(table.ask('cancel')).toEqual({ ok: false, message: 'not-open' });

  openWithBets();
  expect(() => table.ask('stumble')).toThrow('stumbled');
  expect(table.staked()).toBe(80);
});

test('a round ends at its time, pays once, and leaves what is kept', () => {
  const table = tryGame(toss, { points: { noa: 100, dan: 100 } });
  table.ask('config', { factor: 1.13, seconds: 5 });
  table.ask('start');
  table.chat('noa', '!toss 100');
  // The first stake took all 100 points, so this one is turned down and noa plays only once.
  table.chat('noa', '!toss 1');
  table.chat('dan', '!toss 40');
  table.pass(4999);
  expect(table.pointsOf('noa')).toBe(0);
  table.pass(1);
  // The prize is 100 times 1.13, whatever was staked; dan's 40 are lost, which leaves 60.
  expect([table.pointsOf('noa'), table.pointsOf('dan'), table.staked()]).toEqual([113, 60, 0]);
  expect(table.automations).toEqual(['cheer noa']);
  table.pass(60_000);
  expect(table.pointsOf('noa')).toBe(113);
  table.restart();
  expect(table.state()).toEqual({ play: { toss: { rules: { factor: 1.13, seconds: 5 }, players: 0 } } });
});

test('a round of the last stream is gone after half an hour, one that was made ready for the next is not', () => {
  // Without a time of its own, the round can only be ended here by the break between the streams.
  const endless = { ...toss, due: () => null } satisfies GameEngine<Toss>;
  const minute = 60_000;
  // The limit is 30 minutes since somebody last played on air. A round started off the air has no
  // such moment, so 40 minutes don't end it.
  for (const [startsOnAir, breakMs, goesOn] of [
    [true, 20 * minute, true],
    [true, 40 * minute, false],
    [false, 40 * minute, true],
  ] as const) {
    const table = tryGame(endless, { onAir: startsOnAir });
    table.ask('start');
    table.goOnAir(false);
    // The moment of the last play has to survive a restart too, or the break couldn't be measured.
    table.restart();
    table.pass(breakMs);
    table.newStream();
    expect(table.ask('cancel').ok).toBe(goesOn);
  }
});

test('what is out of bounds is refused, and what is right is kept as it was sent', () => {
  const table = tryGame(toss);
  for (const body of [undefined, {}, { factor: 11 }, { factor: 2, seconds: 0 }, 'factor'])
    expect(table.ask('config', body)).toEqual({ ok: false, message: 'invalid' });
  expect(table.ask('nonsense')).toEqual({ ok: false, message: 'unknown game' });
  // Every plain object inherits this name, so only an op of the engine's own may be found.
  expect(table.ask('constructor')).toEqual({ ok: false, message: 'unknown game' });

  // Compared as text, because `toEqual` would overlook the order of the fields.
  const kept = () => JSON.stringify((table.state().play as { toss: Toss }).toss.rules);
  table.ask('config', { seconds: 3, factor: 2 });
  expect(kept()).toBe('{"seconds":3,"factor":2}');
  table.ask('config', { factor: 2 });
  expect(kept()).toBe('{"factor":2,"seconds":10}');
});

test('a growing gift is worth as much in parts as at once, and a refused step uses no limit up', () => {
  const race = {
    load: () => ({ coins: 0 }),
    state: ({ coins }) => ({ play: { coins } as object }),
    ops: {
      // Refuses even when the limit lets it through, so asking again must give the same answer:
      // the refused step gave its use back.
      full: (_game, turn) => (turn.limits.pass({ daily: 'day' }) ? refuse('too-many') : refuse('empty')),
      // Within one step the first pass already counts for the second. The step is accepted, so the
      // next request finds the limit used up.
      twice: (game, turn) =>
        turn.limits.pass({ daily: 'day' }) && !turn.limits.pass({ daily: 'day' })
          ? { ...game }
          : refuse('empty'),
    },
    onEvent(game, event, turn) {
      if (event.type !== 'gift') return game;
      const pause = { key: `gift ${event.user.id}`, ms: 10_000 };
      const coins = giftGrowth(event, { least: 20, most: 50, pause }, turn);
      return coins > 0 ? { coins: game.coins + coins } : game;
    },
  } satisfies GameEngine<{ coins: number }>;
  const table = tryGame(race);
  const send = (streak: string, count: number, total: number, viewer = 'noa') => {
    table.gift(viewer, 5, { streak, count, total });
    return (table.state().play as { coins: number }).coins;
  };
  // At 5 coins each the totals are 15, 25, 30 and 75: below 20 brings nothing, then all 25 count
  // at once, and the last part stops at 50.
  expect([send('a', 3, 3), send('a', 2, 5), send('a', 1, 6), send('a', 9, 15)]).toEqual([0, 25, 30, 50]);
  // The next streak of the same viewer has to wait, one that came before the pause doesn't.
  expect([send('b', 4, 4), send('c', 4, 4, 'dan')]).toEqual([50, 70]);
  table.pass(10_000);
  expect(send('d', 4, 4)).toBe(90);

  const asked = ['full', 'full', 'twice', 'twice'].map(op => table.ask(op).message);
  expect(asked).toEqual(['too-many', 'too-many', undefined, 'empty']);
});

test('a game whose clock leads nowhere, or fails, does not hold up the host', () => {
  const stuck = (tick: GameEngine<number>['tick']) =>
    tryGame({ load: () => 1, state: () => ({}), ops: {}, due: () => 5, tick } satisfies GameEngine<number>);
  stuck(game => game).pass(10);
  // The game changes with every tick while its time stays at 5, so only the cap on ticks at once
  // ends the loop.
  stuck(game => game + 1).pass(10);
  const failing = stuck(() => {
    throw new Error('broken');
  });
  expect(() => failing.pass(10)).toThrow('broken');
  // The time that failed was marked as passed over before the tick ran, so it isn't tried again
  // and nothing is thrown.
  failing.pass(10);
});
