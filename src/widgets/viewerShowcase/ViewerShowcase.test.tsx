// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ChatUser } from '@/core/model/events/events';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import { hostView } from '@/overlay/testing/hostView';
import { candidatesOf } from './rules';
import ViewerShowcaseWidget from './ViewerShowcaseWidget';

/**
 * The name is the id in capitals, so an expected name tells which id it came from.
 */
const viewer = (id: string): ChatUser => ({ id, name: id.toUpperCase(), avatar: '' });
const line = (id: number, name: string) => ({ id, user: viewer(name), text: '' });
/**
 * The lists overlap on purpose: a is in all three, b and e come up again in the chat, and one
 * liker has an empty id.
 */
const lists = {
  topGifters: ['a', 'b', 'c', 'd'].map(id => ({ user: viewer(id), coins: 5 })),
  topLikers: ['x', 'a', ''].map(id => ({ user: viewer(id), value: 5 })),
  chat: ['old', 'e', 'b', 'f', 'e', 'g', 'a'].map((id, index) => line(index, id)),
};

test('everybody stands in the spotlight once, for the best reason', () => {
  const names = (source: string, handle = '') =>
    candidatesOf(lists, source, handle).map(({ user, why }) => `${user.name} ${withoutDirectionMarks(why)}`);
  // D falls to the limit of three gifters and OLD to that of six messages. The chat is read from
  // its end, which gives G, E, F, while A and B keep their earlier reason and the empty id is
  // dropped.
  expect(names('active')).toEqual([
    'A תומך/ת מוביל/ה',
    'B תומך/ת #2',
    'C תומך/ת #3',
    'G פעיל/ה בצ׳אט',
    'E פעיל/ה בצ׳אט',
    'F פעיל/ה בצ׳אט',
    'X מלך/ת הלייקים',
  ]);
  expect(names('top')).toEqual(['A תומך/ת מוביל/ה']);
  // A pinned viewer is sought in the whole chat, so OLD is found here. An unknown handle becomes a
  // viewer of its own in small letters, and a bare @ gives nobody.
  expect([names('pinned', ' @OLD '), names('pinned', '@Dana_X'), names('pinned', '@ ')]).toEqual([
    ['OLD אורח/ת כבוד'],
    ['dana_x אורח/ת כבוד'],
    [],
  ]);
});

beforeEach(() => void vi.useFakeTimers({ now: 80_000 }));
afterEach(() => void vi.useRealTimers());

test('whoever is in the spotlight stays until the turn is over, also when the lists change', () => {
  const { topGifters } = lists;
  const { page, show } = hostView(ViewerShowcaseWidget, 'viewerShowcase', {
    settings: { seconds: 8 },
    stats: { topGifters: topGifters.slice(0, 3) },
  });
  const name = () => page.querySelector('.vsh-name')?.textContent ?? '';
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  // 80 000 ms in periods of 8000 is turn 10, and 10 % 3 is 1, the second of A, B, C.
  expect(name()).toBe('B');
  // The list is now B, C, D, where index 1 would be C, but the turn keeps B.
  show({ stats: { topGifters: topGifters.slice(1) } });
  pass(7600);
  expect(name()).toBe('B');
  expect(page.querySelector('[data-tr="fadeScaleOut"]')).toBeNull();
  // Now 87 750, within the exit that ends at 88 000.
  pass(150);
  expect(page.querySelector('[data-tr="fadeScaleOut"]')).not.toBeNull();
  // Now 88 050, which is turn 11, and 11 % 3 is 2, the third of B, C, D.
  pass(300);
  expect(name()).toBe('D');
});
