// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { hostCard } from '@/core/games/testing/hostCard';
import { queueDemo } from './demo';
import { type QueueState, queueDefaults } from './rules';
import QueueSection from './section';

test('commands that were emptied are the usual ones again, and a refusal keeps what was typed', async () => {
  // No setup is given, so the card starts from the default commands, shows the closed pill and has
  // nothing to save.
  const card = await hostCard(QueueSection);
  expect([card.pill(), card.button('שמור')?.disabled]).toEqual(['סגור', true]);
  await card.write('פקודת כניסה', '  ');
  await card.write('פקודת יציאה', ' !ביי ');
  // The refusal must be in place before the press, since the save is sent right away.
  card.host.answer = async () => ({ ok: false, message: 'invalid' });
  await card.press('שמור');
  // A join command of spaces alone goes out as the default one, and ' !ביי ' goes out trimmed to
  // '!ביי'.
  expect(card.asked).toEqual([['queue/save', { setup: { ...queueDefaults, leave: '!ביי' } }]]);
  // The trimming touches only what is sent: the field still has its spaces, and the button stays
  // enabled for another try.
  expect([card.field('פקודת יציאה')?.value, card.button('שמור')?.disabled]).toEqual([' !ביי ', false]);
});

test('the streamer calls, moves and removes those who wait', async () => {
  // Three rows are drawn and the total is 5, which gives the "2 more" line checked below.
  const queue: QueueState = { ...queueDemo(0, 1000), total: 5 };
  const card = await hostCard(QueueSection, { queue });
  const disabled = (name: string) =>
    Array.from(card.page.querySelectorAll<HTMLButtonElement>(`[aria-label="${name}"]`), b => b.disabled);
  expect([disabled('למעלה'), disabled('למטה')]).toEqual([
    [true, false, false],
    [false, false, true],
  ]);
  expect([card.pill(), card.page.textContent?.includes('ועוד 2 בתור')]).toEqual(['פתוח · 5', true]);
  await card.press('למטה');
  await card.press('הוצא');
  // The first removal is declined and sends nothing, so one remove request is expected after two
  // presses.
  await card.reply(false);
  await card.press('הוצא');
  await card.reply(true);
  expect(card.asked).toEqual([
    ['queue/move', { id: 'itay', by: 1 }],
    ['queue/remove', { id: 'itay' }],
  ]);
});
