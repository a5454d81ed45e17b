// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { hostCard } from '@/core/games/testing/hostCard';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { guessDemo } from './demo';
import { guessDefaults } from './rules';
import GuessSection from './section';

test('a range that no number fits in is told, and gifts have no use for it', async () => {
  const card = await hostCard(GuessSection);
  // Outside the default range of 1 to 100.
  await card.write('המספר הסודי', '500');
  await card.press('התחל סיבוב');
  expect(card.question()).toBe('המספר מחוץ לטווח');
  await card.reply(true);
  // Now both ends are 1, and `max` has to be above `min`. The 500 is still outside as well, but
  // the range is what gets told.
  await card.write('עד', '1');
  await card.press('התחל סיבוב');
  expect(card.question()).toBe('הטווח לא תקין');
  await card.reply(true);
  // Neither faulty setup has reached the host.
  expect(card.asked).toEqual([]);

  await card.press('כמות מתנות');
  await card.press('התחל סיבוב');
  // The numbers typed for the chat mode are left out: the setup has the default range and target,
  // and only the mode differs.
  expect(card.asked).toEqual([['guess/start', { setup: { ...guessDefaults, mode: 'gift' } }]]);
});

test('a running round is only replaced or ended when the streamer agrees', async () => {
  const card = await hostCard(GuessSection, { guessNumber: guessDemo(3000, 1000) });
  expect(card.pill()).toBe('מנחשים');
  for (const [name, question] of [
    ['התחל סיבוב', 'להתחיל סיבוב חדש?'],
    ['עצור וחשוף', 'לעצור את הסיבוב?'],
  ] as const) {
    await card.press(name);
    expect(card.question()).toBe(question);
    // Saying no must leave the round alone, so neither button has asked the host for anything by
    // the end of the loop.
    await card.reply(false);
  }
  expect(card.asked).toEqual([]);
  await card.press('עצור וחשוף');
  await card.reply(true);
  expect([card.asked, card.toast()]).toEqual([[['guess/stop', {}]], 'הסיבוב נעצר']);
});

test('a prize that nobody would get, as points are off, is told', async () => {
  // The prize sits in the setup stored with the round, which is what the form starts from.
  const card = await hostCard(GuessSection, {
    guessNumber: { ...guessDemo(3000, 1000), setup: { ...guessDefaults, reward: 50 } },
  });
  const isTold = () => card.page.textContent.includes('מערכת הנקודות כבויה');
  expect(isTold()).toBe(false);
  // The same prize of 50 only becomes a problem once points are turned off in the app's data.
  await card.show(undefined, { points: { ...defaultAppData().points, enabled: false } });
  expect(isTold()).toBe(true);
});
