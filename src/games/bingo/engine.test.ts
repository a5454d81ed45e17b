/*
 * Plays whole rounds of bingo through the engine's operations and events, and checks the state
 * that would be shown. The playBingo helper starts a round on a nine-cell card and wraps the table
 * with shortcuts to mark cells and to read cells and lines. Its lines read like "r0 noa" for a won
 * line and "r0 -" for one that is still waiting. Each test starts its own table, so nothing
 * carries over between them.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import { defaultBingoCard } from './defaultCard';
import bingo from './engine';
import { wordFinder } from './play/saysWord';
import { type BingoCard, type BingoState, blankBingoCell } from './rules';

/**
 * The same blank object nine times over; tests spread it into new cells instead of changing it.
 */
const plain = Array.from({ length: 9 }, () => blankBingoCell);

/** A card of nine cells without a free one, of which these are special. */
function playBingo(cells: Record<number, object> = {}, rules: Partial<BingoCard> = {}) {
  const table = tryGame(bingo);
  // The rules come last, so a test can replace anything, even the cells. The default size of 3
  // fits the nine cells.
  const card: BingoCard = {
    ...defaultBingoCard(),
    free: false,
    cells: plain.map((cell, place) => ({ ...cell, ...cells[place] })),
    ...rules,
  };
  // Checked here so that a card which the schema turns down fails at once, and not later as a
  // puzzling missing round.
  expect(table.ask('start', { card })).toEqual({ ok: true });
  // Reads the state anew on each call, so it has to be called again after a change.
  const shown = () => table.state().play!.bingo as BingoState;
  return {
    ...table,
    card,
    shown,
    // Marks one after the other in the order given, which decides the line that closes first.
    // Gives back the answer to each mark.
    mark: (...places: number[]) => places.map(index => table.ask('mark', { index, done: true })),
    unmark: (index: number) => table.ask('mark', { index, done: false }),
    cell: (place: number) => shown().cells[place]!,
    lines: () => shown().lines.map(({ id, winner }) => `${id} ${winner?.name ?? '-'}`),
  };
}

// Cell 0 wants five roses and cell 1 two gifts of whatever name, so the Lion counts for the second
// alone.
test('gifts of the right name fill a cell, however they come', () => {
  const table = playBingo({ 0: { kind: 'gift', gift: 'rose', need: 5 }, 1: { kind: 'gift', need: 2 } });
  expect(table.gift('noa', 1, { gift: 'Lion' })).toBe(true);
  expect([table.cell(0).have, table.cell(1).have]).toEqual([0, 1]);
  // Cell 0 goes from 0 to 3. Cell 1 has 1 already and needs 2, so it is filled and credited to
  // noa.
  table.gift('noa', 1, { count: 3, total: 3, streak: 'a' });
  expect([table.cell(0), table.cell(1)]).toMatchObject([
    { have: 3, done: false, by: '' },
    { done: true, by: 'noa' },
  ]);
  // The count is added, not the running total of the streak: 3 + 9 is 12, and have stops at the
  // need of 5.
  table.gift('dan', 1, { count: 9, total: 12, streak: 'a' });
  expect(table.cell(0)).toMatchObject({ have: 5, done: true, by: 'dan', at: table.now() });
  expect(table.shown()).toMatchObject({ last: 0, lastAt: table.now() });
  // Both gift cells are full, so another gift changes nothing.
  expect(table.gift('dan', 1)).toBe(false);
});

// A need of 5 keeps the cells open, so the answers tell only whether a gift was counted.
test('on air no test marks a square', () => {
  const table = tryGame(bingo, { onAir: true });
  const cells = plain.map(cell => ({ ...cell, kind: 'gift', need: 5 }));
  expect(table.ask('start', { card: { ...defaultBingoCard(), free: false, cells } }).ok).toBe(true);
  expect([table.gift('test_viewer', 1), table.gift('noa', 1)]).toEqual([false, true]);
});

// Trial events count while trying out, and are taken back afterwards without touching what real
// viewers did.
test('what was tried out before the stream is left for its viewers', () => {
  const rose = { kind: 'gift', gift: 'Rose', need: 3 };
  const word = { kind: 'chat', word: 'שלום', need: 1 };
  const table = playBingo({ 0: rose, 1: word, 2: { ...rose, need: 1 } }, { claim: 'auto' });
  // This rose brings cell 0 to 1 of 3 and fills cell 2. The test viewer then fills cells 0 and 1,
  // which closes the top row.
  table.gift('noa', 1);
  table.gift('test_viewer', 1, { count: 5 });
  table.chat('test_viewer', 'שלום');
  expect(table.lines()).toEqual(['r0 test_viewer']);
  table.newStream();
  table.forgetTests();
  expect([0, 1, 2].map(place => [table.cell(place).have, table.cell(place).by])).toEqual([
    [1, ''],
    [0, ''],
    [1, 'noa'],
  ]);
  expect([table.lines(), table.shown().last]).toEqual([[], -1]);

  // A viewer and the streamer go on from it before it is forgotten.
  table.gift('test_viewer', 1);
  // The trial rose made it 2 and this one makes it 3. Since a real viewer filled the cell, it
  // stays done although one of the three was a trial.
  table.gift('noa', 1);
  table.chat('test_viewer', 'שלום');
  // Opening the cell and marking it by hand makes it the streamer's own mark, which forgetting the
  // tests must keep.
  table.ask('mark', { index: 1, done: false });
  table.ask('mark', { index: 1, done: true });
  table.forgetTests();
  expect([table.cell(0), table.cell(1)]).toMatchObject([{ done: true, by: 'noa' }, { done: true }]);
});

// The second message of noa has the word but isn't counted again, and the one of dan lacks the
// word.
test('a word counts once for each viewer', () => {
  const table = playBingo({ 0: { kind: 'chat', word: 'שלום', need: 2 } });
  expect([table.chat('noa', 'שלום לכולם!'), table.chat('noa', 'שלום'), table.chat('dan', 'מה')]).toEqual([
    true,
    false,
    false,
  ]);
  expect(table.cell(0).have).toBe(1);
  // A stretched spelling of the word still counts.
  table.chat('dan', 'שלוםםםם');
  expect(table.cell(0)).toMatchObject({ done: true, by: 'dan' });
  // A cell that is opened again begins from the start, for everybody.
  table.unmark(0);
  // Opening the cell also clears who has written, otherwise noa could not count again.
  expect([table.cell(0).have, table.chat('noa', 'שלום'), table.cell(0).have]).toEqual([0, true, 1]);
});

// Letters may be stretched and capitals differ, but "good" isn't "god", a word inside another word
// doesn't count, and a blank word is never found.
test.each([
  ['חחחחחח', 'חח', true],
  ['אני בראש', 'אש', false],
  ['Wooow!!', 'wow', true],
  ['good', 'god', false],
  ['יש לי יום הולדת היום', 'יום הולדת', true],
  ['🔥🔥🔥', '🔥', true],
  ['ok :)', ':)', true],
  ['anything', ' ', false],
])('"%s" says "%s": %s', (message, word, says) => {
  expect(wordFinder(message)(word)).toBe(says);
});

test('a closed line waits for the first to claim it, the oldest line first', () => {
  const table = playBingo({}, { reward: 50 });
  expect(table.chat('noa', '!bingo')).toBe(false);
  // Cell 2 closes the top row and cell 6 the left column, so the row is the older of the two.
  table.mark(0, 1, 2, 3, 6);
  expect(table.lines()).toEqual(['r0 -', 'c0 -']);
  table.chat('noa', 'BINGO!');
  table.chat('dan', '!bingo');
  // Two lines were closed and both are taken, so the third claim finds nothing.
  expect(table.chat('omer', '!bingo')).toBe(false);
  expect(table.lines()).toEqual(['r0 noa', 'c0 dan']);
  expect([table.pointsOf('noa'), table.pointsOf('dan'), table.pointsOf('omer')]).toEqual([50, 50, 0]);
  // What was won stays won, and can't be won a second time.
  table.unmark(0);
  table.mark(0);
  expect(table.lines()).toEqual(['r0 noa', 'c0 dan']);
});

// An unclaimed line disappears with its cell, and closing it again adds it once more.
test('a mistaken mark takes back the line that nobody has won yet', () => {
  const table = playBingo();
  table.mark(0, 1, 2);
  table.unmark(2);
  expect(table.lines()).toEqual([]);
  expect(table.shown()).toMatchObject({ last: -1, status: 'running' });
  table.mark(2);
  expect(table.lines()).toEqual(['r0 -']);
});

test('with "auto" whoever closes a line has won it; one that the streamer closes still waits', () => {
  const table = playBingo({ 2: { kind: 'gift', gift: 'Rose' } }, { claim: 'auto', reward: 10 });
  // The streamer's last mark closes the left column. No viewer closed it, so it waits even with
  // "auto".
  table.mark(0, 1, 3, 6);
  expect(table.lines()).toEqual(['c0 -']);
  // This rose fills cell 2 and with it the top row, which goes to noa at once with the reward of
  // 10.
  table.gift('noa', 1);
  expect([table.lines(), table.pointsOf('noa')]).toEqual([['c0 -', 'r0 noa'], 10]);
  table.chat('dan', '!bingo');
  expect(table.lines()).toEqual(['c0 dan', 'r0 noa']);
});

test('a crash costs the audience nothing, nor the lines that nobody has claimed yet; another day has its own card', () => {
  const table = playBingo();
  table.mark(0, 1, 2);
  // Taken before the restart, to compare the whole state and not just the lines.
  const before = table.shown();
  table.restart();
  expect(table.shown()).toEqual(before);
  // After 13 hours the round is gone, while the card stays.
  table.pass(13 * 3_600_000);
  table.restart();
  expect(table.shown()).toMatchObject({ id: 0, status: 'idle', card: table.card });

  table.ask('start', { card: table.card });
  // All nine cells close eight lines: three rows, three columns and two diagonals.
  table.mark(0, 1, 2, 3, 4, 5, 6, 7, 8);
  table.sleep(3_600_000);
  table.restart();
  expect([table.shown().status, table.lines().length]).toEqual(['full', 8]);
  // Each claim takes one line. Once none is left waiting, the full round no longer outlives the
  // next restart.
  for (let line = 0; line < 8; line++) expect(table.chat(`v${line}`, '!bingo')).toBe(true);
  table.sleep(3_600_000);
  table.restart();
  expect(table.shown().status).toBe('idle');
});

test('a card saved meanwhile is for the next game', () => {
  const table = playBingo();
  const card = { ...table.card, title: 'Next', command: '!line' };
  // The running round keeps its old title and command; only the saved card is new.
  expect(table.ask('save', { card })).toEqual({ ok: true });
  expect(table.shown()).toMatchObject({ title: 'בינגו של הלייב', command: '!bingo', card });
  // Nine cells end at index 8, so 9 is refused. The reset runs after that and ends the round,
  // which brings the saved card into view.
  expect([table.ask('mark', { index: 9, done: true }), table.ask('reset')]).toEqual([
    { ok: false, message: 'invalid' },
    { ok: true },
  ]);
  expect(table.shown()).toMatchObject({ status: 'idle', title: 'Next', lines: [] });
  expect(table.mark(0)).toEqual([{ ok: false, message: 'not-open' }]);
});
