// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { hostView } from '@/overlay/testing/hostView';
import GiftersCard from './GiftersCard';

/**
 * Two more than the ten places a list can have, with falling coins so that the first place is
 * certain.
 */
const topGifters = Array.from({ length: 12 }, (_, place) => ({
  user: { id: `v${place}`, name: `Viewer ${place}`, avatar: '' },
  coins: 5000 - place,
}));

// The number set, then the rows expected: 25 is held to 10, 0 and a missing number both give 3,
// and the text '5' counts as a number.
test.each([
  [25, 10],
  [0, 3],
  ['5', 5],
  [undefined, 3],
])('a list set to %s places has %s', (count, places) => {
  const { page } = hostView(GiftersCard, 'gifters', { settings: { count }, stats: { topGifters } });
  expect(page.querySelectorAll('.gi-row')).toHaveLength(places);
  // The place, the name and the coins follow each other without spaces: 1, Viewer 0, 5,000.
  expect(page.querySelector('.gi-row')!.textContent).toBe('1Viewer 05,000');
});

test('before the first gift nothing is on the stream, or the title alone; editors show how it will look', () => {
  const { page, show } = hostView(GiftersCard, 'gifters', { settings: {} });
  expect(page.textContent).toBe('');
  show({ settings: { hideWhenEmpty: false, title: 'מלכי המתנות' } });
  expect(page.textContent).toBe('טופ מתנות');
  show({ settings: { title: '' }, preview: true });
  // Three sample rows run together: place 1 with 1,200 coins, place 2 with 640 and place 3 with
  // 210.
  expect(page.textContent).toBe('1צופה לדוגמה1,2002עוד צופה6403מעריץ נאמן210');
});
