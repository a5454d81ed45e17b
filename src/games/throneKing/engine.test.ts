/*
 * Plays the engine on a test table whose time moves only when a test moves it. Each test saves its
 * rules through the config op, sends gifts and ops, and reads the public state back. Together they
 * cover ties, late extensions, restarts, new streams, clock changes and test viewers. Steps within
 * a test build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import throneKing from './engine';
import { type ThroneRules, throneRulesDefaults } from './rules';

/**
 * Saves the rules before handing out the table, and fails at once if the host refuses them. The
 * returned save lays its change over these same rules, not over what an earlier save changed.
 */
function playThrone(rules: Partial<ThroneRules> = {}) {
  const table = tryGame(throneKing);
  const save = (change: Partial<ThroneRules> = {}) =>
    table.ask('config', { ...throneRulesDefaults, ...rules, ...change });
  expect(save()).toEqual({ ok: true });
  return { ...table, save, throne: () => table.state().arena!.throneKing! };
}
const inRounds = { mode: 'round', roundSeconds: 60 } as const;

test('whoever has given most sits on the throne until somebody gives more', () => {
  const table = playThrone({ minGift: 5, onNewKing: 'fanfare' });
  expect(table.throne()).toMatchObject({
    phase: 'running',
    king: null,
    court: [],
    longest: null,
    minGift: 5,
  });
  // A gift of 4 is below the minimum of 5 and does not count at all.
  expect([table.gift('noa', 4), table.gift('noa', 100)]).toEqual([false, true]);
  table.pass(5000);
  // Dan draws level at 100, which is not enough: the king falls only to a higher total. The next 5
  // coins make 105 and end noa's reign of 5000 ms.
  table.gift('dan', 100);
  expect(table.throne()).toMatchObject({ king: { id: 'noa' }, handover: 1, dethroned: null });
  table.gift('dan', 5);
  expect(table.throne()).toMatchObject({
    king: { id: 'dan', coins: 105 },
    dethroned: { id: 'noa', coins: 100 },
    since: table.now(),
    handover: 2,
    longest: { name: 'noa', ms: 5000 },
  });
  table.gift('dan', 10);
  // Three equal totals: the earlier giver ranks higher, and ron falls off because the public court
  // stops at four.
  for (const viewer of ['tal', 'gil', 'ron']) {
    table.pass(1);
    table.gift(viewer, 50);
  }
  expect(table.throne().court.map(({ id, coins }) => `${id} ${coins}`)).toEqual([
    'dan 115',
    'noa 100',
    'tal 50',
    'gil 50',
  ]);
  // Dan's later 10 coins raised his total without a change of king, so they set off nothing.
  expect(table.automations).toEqual(['fanfare noa', 'fanfare dan']);
  // The reset empties the book but carries the handover count on.
  table.ask('reset');
  expect(table.throne()).toMatchObject({ king: null, court: [], dethroned: null, handover: 2 });
  // An endless throne has no end time to close and no rounds to start.
  expect([table.ask('end').ok, table.ask('start').ok]).toEqual([false, false]);
});

test('a round ends with a winner, and a late change of king makes it longer twice at most', () => {
  const table = playThrone({ ...inRounds, onWin: 'crown' });
  expect([table.throne().phase, table.gift('noa', 10)]).toEqual(['idle', false]);
  table.ask('start');
  expect(table.ask('start').ok).toBe(false);
  const left = () => table.throne().endsAt - table.now();
  table.pass(44_000);
  // Noa takes the empty throne with 16 seconds left, too early to make the round longer.
  table.gift('noa', 10);
  expect([left(), table.throne().phase]).toEqual([16_000, 'running']);
  table.pass(6000);
  // Ten seconds are left, but the king only adds to his own total. Without a change of king there
  // is no extension.
  table.gift('noa', 10);
  expect(left()).toBe(10_000);
  // Dan's 30 beat noa's 20 at ten seconds left, so 20 seconds are added and the phase turns to
  // snipe.
  table.gift('dan', 30);
  expect([left(), table.throne().phase]).toEqual([30_000, 'snipe']);
  table.pass(20_000);
  table.gift('noa', 30);
  expect(left()).toBe(30_000);
  table.pass(20_000);
  // Dan takes the throne back with 60 against 50, but both extensions are used up and the ten
  // seconds stay.
  table.gift('dan', 30);
  expect(left()).toBe(10_000);
  table.pass(10_000);
  expect(table.throne()).toMatchObject({ phase: 'ended', endsAt: 0, winner: { id: 'dan', coins: 60 } });
  const crowned = () => table.automations.filter(run => run.startsWith('crown'));
  expect([table.gift('noa', 900), crowned()]).toEqual([false, ['crown dan']]);

  table.ask('start');
  expect(table.throne()).toMatchObject({ phase: 'running', king: null, winner: null, court: [] });
  table.gift('noa', 10);
  // What came just in time is read after the end.
  table.sleep(62_000);
  // The round is 2 seconds past its end but has not been closed, so the gift counts. Dan's
  // takeover adds 20 seconds, which leaves 18.
  table.gift('dan', 30);
  expect(left()).toBe(18_000);
  // A reset keeps the round running with an empty throne. Ending it then gives no winner and runs
  // no automation, so the count stays at 1.
  table.ask('reset');
  table.ask('end');
  expect([table.throne().winner, crowned().length]).toEqual([null, 1]);
  table.save({ mode: 'endless' });
  expect(table.throne()).toMatchObject({ phase: 'running', king: null });
});

test('the king survives a crash of the host, but not the night', () => {
  const table = playThrone();
  table.gift('77', 10);
  table.gift('5', 5);
  const before = table.throne();
  table.restart();
  expect(table.throne()).toEqual(before);
  // 5 + 6 = 11 beats the 10 from before the restart, so the totals must have come back as well as
  // the king.
  table.gift('5', 6);
  expect(table.throne().king?.coins).toBe(11);
  table.pass(12 * 60 * 60 * 1000);
  table.newStream();
  // A single coin is enough here, which shows that the old totals are gone.
  table.gift('77', 1);
  expect(table.throne().king).toMatchObject({ id: '77', coins: 1 });
});

test('each stream has an endless throne of its own, and a round goes on', () => {
  const table = playThrone();
  table.gift('noa', 500);
  table.pass(3 * 3_600_000);
  table.newStream();
  // The throne is empty again but the handover stays at 1, so the next king is number 2.
  expect(table.throne()).toMatchObject({
    phase: 'running',
    king: null,
    court: [],
    longest: null,
    handover: 1,
  });
  table.gift('dan', 1);
  expect(table.throne()).toMatchObject({ king: { id: 'dan' }, longest: { name: 'dan' }, handover: 2 });

  // The change of mode clears the throne. From here on a new stream leaves the round and its king
  // alone.
  table.save(inRounds);
  table.ask('start');
  table.gift('noa', 10);
  table.newStream();
  expect(table.throne().king?.id).toBe('noa');
});

test('a round that the host was cut off in, or that ends while it is away, still has its winner', () => {
  const table = playThrone({ ...inRounds, onWin: 'crown' });
  // The automation count covers the whole test, so a later 1 means that nothing was added.
  const winnerAfter = (awayMs: number) => {
    table.ask('start');
    table.gift('noa', 10);
    table.sleep(awayMs);
    table.restart();
    table.pass(60_000);
    const { phase, winner } = table.throne();
    return [phase, winner?.id, table.automations.filter(run => run === 'crown noa').length];
  };
  expect(winnerAfter(0)).toEqual(['ended', 'noa', 1]);
  table.restart();
  expect(table.throne()).toMatchObject({ phase: 'ended', winner: { id: 'noa' } });
  // What was to celebrate it an hour ago would burst into something else.
  expect(winnerAfter(3_600_000)).toEqual(['ended', 'noa', 1]);
  // After twelve hours the round is not resumed: the rules are kept, but the throne waits for a
  // start without a winner.
  expect(winnerAfter(12 * 3_600_000)).toEqual(['idle', undefined, 1]);
});

test('a clock that is set back neither holds up a round nor shortens a reign', () => {
  const table = playThrone(inRounds);
  table.ask('start');
  table.gift('noa', 10);
  table.pass(30_000);
  // The clock goes back an hour in mid-round, yet 30 + 30 seconds still make a full round and a
  // reign of 60,000 ms.
  table.setBack(3_600_000);
  table.pass(30_000);
  expect(table.throne()).toMatchObject({ phase: 'ended', longest: { ms: 60_000 } });
});

test('thousands of givers cost little', () => {
  const table = playThrone();
  const begin = process.cpuUsage();
  // Each gift is larger than the one before, so every one of the 4000 changes the king, also when
  // the 2000 givers come round again.
  for (let i = 0; i < 4000; i++) {
    const id = `v${i % 2000}`;
    table.gift(id, 1 + i, { user: { id, name: id, avatar: `https://pictures.test/${'x'.repeat(200)}` } });
  }
  // cpuUsage counts in microseconds, so the limit is four seconds of processor time.
  expect(process.cpuUsage(begin).user).toBeLessThan(4_000_000);
  expect(JSON.stringify(table.state()).length).toBeLessThan(4000);
  // Allows 50 characters a giver. The picture addresses alone are over 200 long, so they cannot be
  // kept for everybody.
  expect(JSON.stringify(table.restart()).length).toBeLessThan(50 * 2000);
});

test('a test on air sits on the throne for a moment, and never wins a round from those who gave', () => {
  const table = playThrone(inRounds);
  table.ask('start');
  for (const [viewer, coins] of Object.entries({ noa: 50, dan: 40, tal: 30, gil: 20, ron: 10 }))
    table.gift(viewer, coins);
  table.gift('test_viewer', 29_999);
  expect(table.throne()).toMatchObject({ king: { id: 'test_viewer' }, handover: 2 });
  table.pass(5000);
  // Noa returns with her own total and ron stays fifth, outside the court. The handover does not
  // go up for her return.
  table.forgetTests();
  const court = ['noa', 'dan', 'tal', 'gil'].map(id => ({ id }));
  expect(table.throne()).toMatchObject({ king: { id: 'noa', coins: 50 }, court, handover: 2 });
  // The forgotten 29,999 do not come back: the test viewer starts again from zero.
  table.gift('test_viewer', 100);
  expect(table.throne().king).toMatchObject({ id: 'test_viewer', coins: 100 });
  table.pass(60_000);
  // The end of a round sets test viewers aside when a real giver has a king's place to take, so
  // noa wins although she was not on the throne.
  expect(table.throne()).toMatchObject({ phase: 'ended', winner: { id: 'noa' }, longest: { name: 'noa' } });
});
