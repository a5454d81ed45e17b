/*
 * Checks that games which were under way when their record was kept in its version 1 form can go
 * on from it. Each entry of the table holds such a record, a step to play next and part of the
 * state expected afterwards. The record goes through the engine's upgrade, a trial table is set up
 * from the result, the step is played and the state is compared. The expected numbers join old and
 * new, so a record that loads but loses its amounts still fails.
 */
import { expect, test } from 'vitest';
import { type GameTable, tryGame } from '@/core/model/games/tryGame';
import { loadEngines } from './engines';

/**
 * Loaded once, before the tests are registered, and shared by them all.
 */
const engines = await loadEngines(() => {});
/**
 * Months count from zero, so this is 5 January 2026, 18:00 UTC. The records' times are set from
 * it: the next scramble round is due at `at + 5000`, and its step lets just 5000 ms pass.
 */
const at = Date.UTC(2026, 0, 5, 18);
/**
 * The id is also the key in the kept pairs, so a gift from 'noa' must add to what is there: 10
 * coins and 5 more give 15, not a second player with 5.
 */
const user = { id: 'noa', name: 'noa', avatar: '' };
const score = { name: 'noa', avatar: '', score: 10 };
/**
 * A minute ahead, so the auction, gift battle and coin challenge are still running when the gift
 * comes.
 */
const endsAt = at + 60_000;

/** As version 1 wrote it, what happens next, and what has come of both. */
const records: Record<string, [kept: object, next: (table: GameTable) => void, state: object]> = {
  auction: [
    {
      running: {
        ...{ rules: { minBid: 1 }, phase: 'running', endsAt, totalMs: 60_000, snipes: 0, winner: null },
        ...{ sums: [['noa', 10]], leading: [{ user, value: 10 }] },
      },
    },
    table => table.gift('noa', 5),
    { auction: { running: true, endsAt, bidders: 1, bids: [{ value: 15 }] } },
  ],
  bossBattle: [
    {
      at,
      book: { wave: 2, hp: 90, maxHp: 100, maxWaves: 0, round: 7, hits: [], hitSeq: 2, sessionDamage: 60 },
      likesUsed: [['noa', 50]],
      fighters: [['noa', { ...user, damage: 10, crits: 0 }]],
    },
    table => table.gift('noa', 5),
    { arena: { bossBattle: { wave: 2, hp: 85, round: 7, top: [{ id: 'noa', damage: 15 }] } } },
  ],
  throneKing: [
    {
      ...{ phase: 'running', endsAt: 0, winner: null, extensions: 0, at },
      book: { court: [], king: { ...user, coins: 10 }, crownedAt: at, handover: 3 },
      totals: [['noa', { ...user, coins: 10, at }]],
    },
    table => table.gift('noa', 5),
    { arena: { throneKing: { handover: 3, king: { id: 'noa', coins: 15 } } } },
  ],
  bingo: [
    {
      round: {
        ...{ id: 7, startedAt: at, last: -1, lastAt: 0, lines: [] },
        card: {
          title: 'Card',
          size: 3,
          claim: 'chat',
          command: '!bingo',
          reward: 0,
          cells: [{ word: 'hi' }],
        },
        cells: [{ kind: 'chat', need: 2, have: 0, done: false }],
      },
    },
    table => [table.chat('noa', 'hi'), table.chat('noa', 'hi')],
    { play: { bingo: { id: 7, status: 'running', title: 'Card', cells: [{ have: 1 }] } } },
  ],
  giftBattle: [
    {
      state: {
        status: 'running',
        endsAt,
        rev: 4,
        teams: [{ name: 'A', score: 10, mvp: score }, { score: 0 }],
      },
      points: [10, 0],
      rules: { teams: [{ gifts: ['Rose'] }, { gifts: [] }], scoreBy: 'coins' },
      brought: [[['noa', 10]], []],
    },
    table => table.gift('noa', 5),
    { giftBattle: { status: 'running', rev: 4, teams: [{ score: 15, mvp: { score: 15 } }, { score: 0 }] } },
  ],
  coinChallenge: [
    {
      state: {
        status: 'running',
        endsAt,
        rev: 4,
        coins: 10,
        slots: 5,
        target: 0,
        top: [{ user, coins: 10, at }],
      },
      minCoins: 0,
      players: [['noa', 10]],
    },
    table => table.gift('noa', 5),
    { coinChallenge: { rev: 4, coins: 15, players: 1, top: [{ coins: 15 }] } },
  ],
  timer: [
    {
      ...{ endsAt: 0, leftMs: 60_000, started: true, startMs: 60_000, peakMs: 60_000, happyEndsAt: 0 },
      ...{ rest: 0, likes: [['d-likes', 99]] },
    },
    table => [table.ask('start'), table.hear({ type: 'like', user, count: 1 })],
    { timer: { running: true, deltas: [{ trigger: 'likes' }] } },
  ],
  hypeTrain: [
    {
      ...{ hype: 10, level: 1, cheered: 1, rate: 0, levelUps: 2, sampledAt: at, graceEndsAt: at + 1000 },
      ...{ top: [{ ...user, points: 10 }], shares: [['noa', { points: 10, free: 0 }]] },
    },
    table => table.gift('noa', 5),
    { goals: { hypeTrain: { hype: 15, levelUps: 2, top: [{ points: 15 }] } } },
  ],
  giveaway: [
    { open: true, keyword: '!join', recent: [user], winners: [], entrants: [['noa', 'noa']] },
    table => [table.chat('noa', '!join'), table.chat('dan', '!join')],
    { giveaway: { open: true, entries: 2, recent: [{ id: 'dan' }, { id: 'noa' }] } },
  ],
  lootDrop: [{ rounds: 6 }, table => table.ask('start', {}), { reactions: { lootDrop: { round: 7 } } }],
  scramble: [
    {
      count: 3,
      best: 0,
      dealt: ['word'],
      board: { stream: at, scores: [] },
      playing: null,
      nextAt: at + 5000,
    },
    table => table.pass(5000),
    { words: { scramble: { phase: 'playing', round: 4 } } },
  ],
};

test.each(Object.entries(records))('what version 1 of %s kept is still read', (kind, [kept, next, state]) => {
  // A key that has no engine gives undefined here, and its test fails at the next line.
  const engine = engines.get(kind)!;
  // Calls the upgrade from version 1 directly, without the store.
  const saved = engine.upgrades![1]!(kept as never);
  const table = tryGame(engine, { saved });
  // Steps that return an array only put two calls in one expression; they run from left to right,
  // so the timer starts before its like arrives.
  next(table);
  // Fields left out of the expected state aren't compared, but lists must match in length and
  // order: 'dan' joined last and stands before 'noa'.
  expect(table.state()).toMatchObject(state);
});
