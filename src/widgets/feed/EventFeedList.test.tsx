// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { hostView } from '@/overlay/testing/hostView';
import EventFeedList from './EventFeedList';

// void drops what the call returns, so the hook itself returns nothing.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Names carry the id, which lets the test read the order of lines from their text.
 */
const alert = (id: number, more: Partial<LiveAlert> = {}): LiveAlert => ({
  id,
  kind: 'follow',
  user: { id: `v${id}`, name: `Viewer ${id}`, avatar: '' },
  text: 'Rose ×5',
  coins: 0,
  ...more,
});

test('a new line comes to the top without the others coming up again, and a replay is no news', () => {
  const { page, show } = hostView(EventFeedList, 'feed', { settings: { lines: 3 } });
  expect(page.textContent).toBe('');
  show({ feed: [alert(2), alert(1)] });
  // Keeps the element itself, to compare it by identity at the end.
  const [newest] = page.querySelectorAll('.fd-line');
  // The replayed alert comes first but takes none of the three places, so 4, 3 and 2 remain.
  show({ feed: [alert(5, { replayed: true }), alert(4), alert(3), alert(2), alert(1)] });
  // The list lets changes through only every 600 ms.
  act(() => vi.advanceTimersByTime(600));
  const lines = [...page.querySelectorAll('.fd-line')];
  expect(lines.map(({ textContent }) => textContent)).toEqual([
    'Viewer 4Rose ×5',
    'Viewer 3Rose ×5',
    'Viewer 2Rose ×5',
  ]);
  // The same element and not a new one with equal text: the line was moved, not mounted again.
  expect(lines[2]).toBe(newest);
});
