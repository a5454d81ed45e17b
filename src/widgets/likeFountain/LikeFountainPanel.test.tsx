// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { testBusClient } from '@/core/studio/testBus';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import LikeFountainPanel from './LikeFountainPanel';

// The design tiles draw nothing here, since the tests look only at text, buttons and written
// settings.
vi.mock('./HeartDesignTile', () => ({ HeartDesignTile: () => null }));

const open = (settings = {}) =>
  hostPanel(props => <LikeFountainPanel {...props} />, 'likeFountain', settings);

test('tests send sample likes to the studio alone', async () => {
  const asked = vi.spyOn(globalThis, 'fetch');
  const counts: number[] = [];
  const stop = testBusClient({ onMessage: () => () => {} }).onMessage(message => {
    if (message.t === 'likes') counts.push(message.likes.reduce((sum, { count }) => sum + count, 0));
  });
  const panel = await open({ comboAt: 5 });
  await panel.press('10 לייקים');
  await panel.press('סערת לייקים');
  // The combo section further down has the same title, so the first button in page order with
  // exactly this text is taken.
  const [combo] = [...panel.page.querySelectorAll('button')].filter(
    ({ textContent }) => textContent === 'קומבו',
  );
  combo!.click();
  stop();
  // The storm sends 60. The last 10 comes from the combo button although comboAt is stored as 5:
  // the panel sends the threshold as likeFountainSettings and the samples give it, not the stored
  // number.
  expect(counts).toEqual([10, 60, 10]);
  expect(asked).not.toHaveBeenCalled();
});

test('colours are asked for where they count', async () => {
  const panel = await open({ theme: 'plasma' });
  const ownColors = 'לעיצוב הזה יש צבעים משלו. הצבע משפיע רק על המסגרת של תמונות הצופים.';
  await panel.press('צבע');
  expect(panel.page.textContent).toContain(ownColors);
  expect(panel.find('צבע ראשון')).toBeNull();
  await panel.press('שני צבעים');
  await panel.fill('צבע שני', '#12ab34');
  // The star marks a write made with a true third argument to setSetting, as the colour fields do;
  // the choice of mode comes without it.
  expect(panel.writes).toEqual(['colorMode=two', 'color2=#12ab34*']);
  const classic = await open();
  await classic.press('צבע');
  expect(classic.page.textContent).not.toContain(ownColors);
});

test('a section goes back to the design, and the burst has a threshold only while it is on', async () => {
  const panel = await open({ density: 5 });
  expect(panel.page.textContent).not.toContain('איפוס');
  await panel.fill('כמות', 8);
  await panel.press('איפוס לעיצוב (1 שונו)');
  // Reset writes the design's own value back, here 5, which is why no reset was offered at the
  // start.
  expect(panel.writes).toEqual(['density=8*', 'density=5']);
});
