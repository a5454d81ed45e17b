/*
 * Plays the odd-one-out engine on a table from tryGame, where the chat, the host's commands, the
 * clock and restarts are driven by hand. Boards are drawn, so what is expected of the answer is
 * worked out from the revealed state instead of being fixed.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import { wordGameDefaults } from '@/core/model/games/words/wordRules';
import oddOneOut from './engine';

test('everybody votes once, by number or name; the votes show only with the answer', () => {
  const table = tryGame(oddOneOut);
  const round = () => table.state().words!.oddOneOut!;
  expect(round()).toMatchObject({ phase: 'idle', config: { seconds: 25 } });
  table.ask('start');
  const { tiles } = round();
  expect(new Set(tiles.map(tile => tile.caption)).size).toBe(4);
  const voters = ['a', 'b', 'c', 'd'];
  for (const [place, viewer] of voters.entries())
    expect(table.chat(viewer, ['1', '٢', '３', '4!'][place]!)).toBe(true);
  // The first has voted already and the second names no picture. Being refused costs 'e' nothing,
  // so the caption still counts afterwards.
  expect(table.chat('a', '2')).toBe(false);
  expect(table.chat('e', '5')).toBe(false);
  expect(table.chat('e', tiles[0]!.caption)).toBe(true);
  expect(round()).toMatchObject({ phase: 'voting', voters: 5 });
  expect(round().counts).toBeUndefined();
  // Two hints are granted and the third is refused, because two pictures have to stay.
  table.ask('hint');
  table.ask('hint');
  expect(table.ask('hint').message).toBe('no-hint');
  const { out } = round();

  // The default 25 seconds run out, which ends the round without a command.
  table.pass(25_000);
  const { odd, counts, right, firstRight, board } = round();
  // Place 0 has the votes of 'a' and 'e'; the other three have one each.
  expect(counts).toEqual([2, 1, 1, 1]);
  expect(out).not.toContain(odd);
  // The voter at index n was the first to choose place n, so this holds whichever picture is the
  // odd one.
  expect([right, firstRight!.id]).toEqual([counts![odd!], voters[odd!]]);
  expect(board).toHaveLength(right!);
  table.pass(8000);
  expect(round()).toMatchObject({ phase: 'voting', puzzle: 2, voters: 0 });
  expect(table.ask('start', { word: 'x' }).message).toBe('no-custom');
});

test('who only tries out a vote is not the first to be right', () => {
  const table = tryGame(oddOneOut, { onAir: true });
  const round = () => table.state().words!.oddOneOut!;
  table.ask('start');
  table.chat('test_viewer', '1');
  expect(round().voters).toBe(1);
  table.forgetTests();
  expect(round().voters).toBe(0);
  // The test viewer votes before noa each time, yet only noa's vote is counted and only noa can be
  // the first to be right.
  for (const place of [1, 2, 3, 4]) {
    table.ask('start');
    for (const viewer of ['test_viewer', 'noa']) table.chat(viewer, String(place));
    table.ask('reveal');
    const { counts, odd, firstRight } = round();
    expect([counts![place - 1], firstRight?.id]).toEqual([1, odd === place - 1 ? 'noa' : undefined]);
  }
  // Nobody else has voted, and the result stays on the stream.
  table.ask('start');
  table.chat('test_viewer', '1');
  table.ask('reveal');
  expect(round().counts).toEqual([1, 0, 0, 0]);
  table.forgetTests();
  expect(round().counts).toEqual([0, 0, 0, 0]);
});

test('a vote that comes too soon after the last one may be given again', () => {
  const table = tryGame(oddOneOut);
  // A round of 60 seconds stays open while the cooldown of 10 passes.
  table.ask('config', { ...wordGameDefaults.oddOneOut, cooldown: 10, seconds: 60 });
  table.ask('start');
  expect(table.chat('a', '1')).toBe(true);
  table.ask('start');
  // The refused vote must not be stored, or the one after the wait would count as a second vote in
  // the same round.
  expect(table.chat('a', '1')).toBe(false);
  table.pass(10_000);
  expect(table.chat('a', '2')).toBe(true);
  table.ask('reveal');
  expect(table.state().words!.oddOneOut!.counts).toEqual([0, 1, 0, 0]);
});

test('votes and the next round survive a host that was away for a moment, and not for the night', () => {
  const table = tryGame(oddOneOut);
  const round = () => table.state().words!.oddOneOut!;
  table.ask('start');
  table.chat('noa', '1');
  const before = round();
  table.sleep(5000);
  table.restart();
  // The vote came back together with the round, so a second one is refused.
  expect([round(), table.chat('noa', '2')]).toEqual([before, false]);
  table.ask('reveal');
  expect(round().counts).toEqual([1, 0, 0, 0]);
  table.restart();
  table.pass(8000);
  expect(round()).toMatchObject({ phase: 'voting', puzzle: 2, voters: 0 });
  // After twelve hours away no third round is dealt: the game goes idle, and the round number
  // stays at 2.
  table.sleep(12 * 3_600_000);
  table.restart();
  table.pass(8000);
  expect(round()).toMatchObject({ phase: 'idle', round: 2 });
});

test('rules as defaults are accepted by the form’s schema', () => {
  expect(tryGame(oddOneOut).ask('config', wordGameDefaults.oddOneOut)).toEqual({ ok: true });
});
