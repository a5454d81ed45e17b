// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptyLiveStats } from '@/core/model/live/stats';
import { hostView } from '@/overlay/testing/hostView';
import LastEventWidget from './LastEventWidget';
import { cardSerial } from './rules';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * Runs inside `act`, so that React has applied what the timers set off before a test looks at the
 * page.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

const viewer = (name: string) => ({ id: name.toLowerCase(), name, avatar: 'face.webp' });
const rose = { gift: 'Rose', image: 'rose.webp', coins: 5 };
/**
 * Nobody has liked, shared or subscribed here; those entries keep what the empty stats hold.
 */
const stats = {
  last: {
    ...emptyLiveStats.last,
    follow: viewer('Noa'),
    join: viewer('Joe'),
    gift: { ...rose, user: viewer('Dana'), text: 'Rose ×5', count: 5 },
    donation: { amount: 1250, currency: 'EUR', user: viewer('Ben') },
  },
  topGifters: [{ user: viewer('Lia'), coins: 48_210 }],
  topGifterGifts: [rose],
};

// The texts run together because `textContent` puts no spaces between elements: label, then name,
// then value. An unknown kind falls back to the last follower.
test.each([
  ['follow', 'עוקב אחרוןNoa'],
  ['join', 'כניסה אחרונהJoe'],
  ['gift', 'מתנה אחרונהDanaRose ×5'],
  ['donation', 'תרומה אחרונהBen1,250 EUR'],
  ['topgifter', 'התומך הגדולLia48,210'],
  ['somethingNew', 'אחרוןNoa'],
  // Nobody has subscribed yet.
  ['subscribe', ''],
])('the last %s is told as "%s"', (kind, text) => {
  // The title 'אחרון' counts as no title of one's own, so each row gets the label of its kind.
  const { page } = hostView(LastEventWidget, 'lastEvent', { settings: { kind, title: 'אחרון' }, stats });
  expect(page.textContent).toBe(text);
});

test('frames, the gifts around the greatest supporter, and a title of the streamer', () => {
  const { page, show } = hostView(LastEventWidget, 'lastEvent', { settings: { kind: 'topgifter' }, stats });
  const frame = () => page.querySelector('.lf')?.getAttribute('data-frame');
  expect([frame(), page.querySelectorAll('.lf-gift')]).toMatchObject(['gifts', { length: 1 }]);
  // 'gone' is no known frame, so the fallback for a follow is drawn, while a title of one's own
  // replaces the usual label.
  show({ settings: { kind: 'follow', frame: 'gone', title: 'תודה ל' } });
  expect([frame(), page.textContent]).toEqual(['ring', 'תודה לNoa']);
  show({ settings: { kind: 'gift', frame: 'holo' } });
  expect(page.textContent).toBe(`מתנה אחרונהDanaRose ×5№ ${cardSerial('Dana')}`);
});

test('the greatest supporter goes with the last events when the streamer empties them', () => {
  // Only `last` is emptied and `topGifters` still holds Lia. She has to vanish all the same,
  // because the top gifter is shown only while there is a last gift.
  const emptied = { ...stats, last: emptyLiveStats.last };
  const settings = { kind: 'topgifter' };
  expect(hostView(LastEventWidget, 'lastEvent', { settings, stats: emptied }).page.textContent).toBe('');
});

test('editors show a sample, and whoever is new comes in anew', () => {
  const settings = { kind: 'donation' };
  const { page, show } = hostView(LastEventWidget, 'lastEvent', { settings, preview: true });
  // The first letter comes from the face, which stands before the label and here shows the initial
  // of the sample viewer. The amount is the sample for a donation.
  expect(page.textContent).toBe('צתרומה אחרונהצופה לדוגמה10 USD');
  const row = () => page.querySelector('.le-row');
  show({ settings: { kind: 'gift' }, stats });
  const first = row();
  // The same viewer with a new text: the row must stay the same element, so that it doesn't come
  // in again.
  show({ stats: { last: { ...stats.last, gift: { ...stats.last.gift, text: 'Rose ×9' } } } });
  // As long as the widget's `changeEveryMs`, after which the new stats may show.
  pass(1200);
  expect([row(), row()!.textContent]).toEqual([first, 'מתנה אחרונהDanaRose ×9']);
  // Another viewer changes the `key` of the card, so React builds a new row.
  show({ stats: { last: { ...stats.last, gift: { ...stats.last.gift, user: viewer('Max') } } } });
  pass(1200);
  expect(row()).not.toBe(first);
});

test('a card has the same number for the same name', () => {
  // The sum starts at 7, so an empty name gives 0007. For 'a' it is 7 × 31 + 97 = 314. The emoji
  // counts as one code point, 128512, and (217 + 128512) % 9973 is 9053.
  expect(['', 'a', '😀'].map(cardSerial)).toEqual(['0007', '0314', '9053']);
});
