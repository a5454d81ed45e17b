/*
 * Replays the preview throne with fixed times and checks its opening, its first changes of king
 * and a tie at the end.
 */
import { expect, test } from 'vitest';
import { demoThroneState, throneDemo } from './demo';

const viewers = ['noa', 'itay', 'dana', 'yoav', 'maya'].map(id => ({ id, name: id, avatar: '' }));

test('the throne of previews changes hands by itself', () => {
  const { start, step, everyMs } = throneDemo(viewers);
  const createdAt = 1_000_000;
  let book = start(createdAt);
  expect(demoThroneState(book, createdAt)).toMatchObject({
    king: { id: 'noa', coins: 300 },
    since: createdAt - 95_000,
    handover: 1,
    dethroned: null,
    court: [{ coins: 300 }, { coins: 180 }, { coins: 90 }],
    longest: { name: 'noa', ms: 95_000 },
  });
  const seen: string[] = [];
  for (let count = 1; count <= 11; count++) {
    book = step(book, count, createdAt + count * everyMs);
    seen.push(`${book.king?.id} ${book.king?.coins} ${book.handover}`);
  }
  // Noa gives 40 and has 340. The third step is a rival's: yoav, with nothing so far, gives 340 +
  // 25 = 365 and takes over. Noa's next 70 make 410.
  expect(seen.slice(0, 4)).toEqual(['noa 300 1', 'noa 340 1', 'yoav 365 2', 'noa 410 3']);
  // Equal to the king, who stays.
  expect([book.king?.id, book.totals.get('itay')?.coins, book.king?.coins]).toEqual(['maya', 500, 500]);
  // With equal totals the king is listed first.
  expect(book.court.slice(0, 2).map(({ id }) => id)).toEqual(['maya', 'itay']);
});
