// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import type { ShownRule } from '@/core/model/data/overlayData';
import { hostView } from '@/overlay/testing/hostView';
import GiftHint from './GiftHint';
import { hintList } from './rules';

/**
 * Lion has no picture on purpose: as an action it must be left out, however much it is worth.
 */
const gifts = [
  { name: 'Rose', image: '/rose.png', coins: 1 },
  { name: 'Lion', image: '', coins: 29_999 },
];
const asked = vi.fn(async () => Response.json({ gifts }));
// Stands in for the network for the whole file, before any widget is drawn and asks for the
// catalog.
vi.stubGlobal('fetch', asked);

test('the streamer’s own list, a gift a line', () => {
  // The \r\n gives an empty piece, which is dropped, as is the line with nothing before its equals
  // sign. Only the first equals sign divides, so 'Lion=a=b' keeps 'a=b' as its action.
  expect(hintList('Rose = ריקוד | Lion=a=b\r\n\n = nothing\nGG')).toEqual([
    { gift: 'Rose', what: 'ריקוד' },
    { gift: 'Lion', what: 'a=b' },
    { gift: 'GG', what: '' },
  ]);
  // Three more than the list may hold.
  const long = Array.from({ length: 15 }, (_, i) => `Gift ${i}`).join('\n');
  expect(hintList(long)).toHaveLength(12);
});

test('only gifts with a picture stand for actions, and each one that is sent flares up', async () => {
  const rule = (trigger: ShownRule['trigger'], value: string): ShownRule => ({
    id: value,
    enabled: true,
    trigger,
    value,
    name: value,
  });
  // The rule says 'rose' and the catalog 'Rose', so this also checks that case doesn't matter.
  const automations = [rule('gift_named', 'rose'), rule('gift_min', '500'), rule('gift_named', 'Lion')];
  const { page, show } = hostView(GiftHint, 'giftHint', { automations });
  // The list of gifts comes from the host.
  await act(async () => void (await vi.waitFor(() => expect(asked).toHaveBeenCalled())));
  // Outside the preview a gift that nobody has sent counts 0, not the sample number.
  expect(page.textContent).toContain('×0');
  expect(page.querySelector('img')!.getAttribute('src')).toBe('/rose.png');
  expect(page.querySelector('[data-flare]')).toBeNull();
  // The counts are keyed by the name in lower case. Going from 0 to 1200 is one rise, and that
  // sets off the flare.
  show({ stats: { giftCounts: { rose: 1200 } } });
  expect(page.querySelector('.gh-count')!.textContent).toContain('×1,200');
  expect(page.querySelector('[data-flare]')).not.toBeNull();
});
