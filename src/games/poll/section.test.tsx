// @vitest-environment happy-dom
import { afterAll, expect, test } from 'vitest';
import { hostCard } from '@/core/games/testing/hostCard';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { fetchWidgetView } from '@/overlay/stage/useWidgetComponent';
import { pollDemo } from './demo';
import { type PollState, pollDefaults } from './rules';
import PollSection from './section';

// The card's preview asks for it, and it may come late.
afterAll(() => fetchWidgetView('poll'));

/**
 * The change is spread last, so it wins over the sample's fields.
 */
const round = (change: Partial<PollState> = {}): PollState => ({ ...pollDemo(4000, 1000, 2), ...change });

test('a form under way is kept from what the host stores, until it has started or is given up', async () => {
  const card = await hostCard(PollSection);
  await card.write('השאלה', '  מי ינצח?  ');
  // The idle round brings a stored setup with another question. The typed text must outlast it,
  // outer spaces included.
  await card.show({ poll: round({ status: 'idle', setup: { ...pollDefaults(), question: 'other' } }) });
  expect(card.field('השאלה')?.value).toBe('  מי ינצח?  ');
  // A refused start must leave the form as it is, and the code in the message must reach the
  // streamer as a sentence.
  card.host.answer = async () => ({ ok: false, message: 'duplicate-keyword' });
  await card.press('התחל סקר');
  expect(card.toast()).toBe('לשתי אפשרויות יש אותה מילת הצבעה. תן לכל אחת מילה משלה.');
  expect(card.field('השאלה')?.value).toBe('  מי ינצח?  ');

  // Writing inside the answer puts the edit between the request and its success, the moment at
  // which a form that simply reset itself would drop it.
  card.host.answer = async () => {
    // What is typed while the host is busy isn't lost either.
    await card.write('אפשרות 1', 'late');
    return { ok: true };
  };
  await card.press('התחל סקר');
  // The question is sent trimmed, though the field kept its spaces until then.
  expect(card.asked.at(-1)).toMatchObject(['poll/start', { setup: { question: 'מי ינצח?' } }]);
  expect(card.field('אפשרות 1')?.value).toBe('late');
  // Giving up the changes goes back to the setup the host last showed, not to the one just sent.
  await card.press('בטל שינויים');
  expect(card.field('השאלה')?.value).toBe('other');
});

test('nothing is sent that viewers could not vote on', async () => {
  const card = await hostCard(PollSection);
  await card.write('אפשרות 2', '  ');
  await card.press('התחל סקר');
  expect(card.question()).toBe('חסר משהו בטופס');
  // Agreeing to the window doesn't force the start: still nothing is asked of the host.
  await card.reply(true);
  expect(card.asked).toEqual([]);

  // Two options are the fewest, so removing is disabled. Four more make six, and there the add
  // button is gone rather than disabled.
  expect(card.button('הסר')?.disabled).toBe(true);
  for (let option = 3; option <= 6; option++) await card.press('הוסף אפשרות');
  expect(card.button('הוסף אפשרות')).toBeUndefined();
  const keywords = () =>
    Array.from(card.page.querySelectorAll<HTMLInputElement>('[aria-label="מילת הצבעה"]'), each => each.value);
  expect(keywords()).toEqual(['1', '2', '3', '4', '5', '6']);
});

test('a prediction needs points, and its result is asked for before they are shared', async () => {
  const card = await hostCard(PollSection);
  await card.press('תחזית בנקודות');
  expect(card.button('פתח תחזית')?.disabled).toBe(false);
  // Points are switched off after the form was already set to a prediction, so the button has to
  // follow the new data.
  await card.show({}, { points: { ...defaultAppData().points, enabled: false } });
  expect(card.button('פתח תחזית')?.disabled).toBe(true);

  await card.show({ poll: round({ mode: 'predict', status: 'locked', pot: 300 }) });
  expect(card.pill()).toBe('נעול, מחכה לתוצאה');
  // The first pass declines and the second agrees. A single entry in asked then proves that
  // declining sent nothing.
  for (const yes of [false, true]) {
    await card.press('ניצח');
    // The name comes wrapped in invisible direction isolates, which are taken out to compare the
    // plain text.
    expect(card.question()?.replace(/[\u2068\u2069]/g, '')).toBe('"עוד סיבוב" ניצח?');
    await card.reply(yes);
  }
  expect(card.asked).toEqual([['poll/resolve', { winner: 0 }]]);
  expect(card.toast()).toBe('הנקודות חולקו');
});
