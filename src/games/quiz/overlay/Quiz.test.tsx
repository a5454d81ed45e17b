// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import { quizDemo } from '../demo';
import type { QuizState } from '../rules';
import Quiz from './Quiz';

// Requests made while rendering get an empty object instead of going to the network.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

const viewers = (...names: string[]) => names.map(name => ({ id: name, name, avatar: '' }));

/**
 * The demo at 2,000 ms is still asking. Its moving votes are replaced by fixed ones with a tie
 * between B and C, and a test's own changes go last.
 */
const quiz = (change: Partial<QuizState> = {}) => ({
  games: {
    ...initialLiveState.games,
    play: { quiz: { ...quizDemo(2000, Date.now()), votes: [5, 9, 9, 0], ...change } },
  },
});

test('before the first question there is a sample in editors, and nothing on the stream', () => {
  const { page, show } = hostView(Quiz, 'quiz', { ...quiz({ phase: 'idle' }), settings: { showIdle: true } });
  expect(page.textContent).toBe('');
  show({ preview: true });
  expect(page.querySelectorAll('.qz-answer')).toHaveLength(4);
});

const revealed = { phase: 'reveal', correct: 2 } as const;

test('the clock hurries at the end, and rests behind a lock', () => {
  // Only Date is faked, so the remaining time is exact while timers run as usual; the real clock
  // comes back even when the test fails.
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const { page, show } = hostView(Quiz, 'quiz', quiz());
  const seen = () => [
    page.querySelector('.qz-clock')?.textContent,
    page.querySelector('[data-urgent]') !== null,
    page.querySelectorAll('.time-bar').length,
  ];
  expect(seen()).toEqual(['20', false, 1]);
  // The clock rounds up, so 4.5 seconds show as 5, and the end is near enough to be urgent.
  show(quiz({ endsAt: Date.now() + 4500 }));
  expect(seen()).toEqual(['5', true, 1]);
  // An endsAt of 0 is a stopped clock: no figure and no time bar.
  show(quiz({ endsAt: 0 }));
  expect(seen()).toEqual(['', false, 0]);
});

test('a ladder shows how far the chat is and what it picks', () => {
  const ladder = { mode: 'ladder', index: 2, count: 20 } as const;
  const { page, show } = hostView(Quiz, 'quiz', quiz(ladder));
  const count = (selector: string) => page.querySelectorAll(selector).length;
  const seen = () => [
    count('.qz-ladder > i'),
    count('[data-lit]'),
    count('[data-current]'),
    page.querySelector('[data-picked] .qz-letter')?.textContent,
  ];
  // Twenty questions show 15 steps; index 2 means two lit and the third current, with no pick
  // marked while the question is open.
  expect(seen()).toEqual([15, 2, 1, undefined]);
  show(quiz({ ...ladder, phase: 'locked' }));
  expect(seen()).toEqual([15, 2, 1, 'B']);
  show(quiz({ ...ladder, ...revealed }));
  expect(seen()).toEqual([15, 3, 1, 'B']);
  // Index 16 is past the 15 steps, so all are lit and none is current; without votes there is no
  // pick.
  show(quiz({ ...ladder, ...revealed, outcome: 'lost', index: 16, votes: [0, 0, 0, 0] }));
  expect(seen()).toEqual([15, 15, 0, undefined]);
});

test('the reveal names who was right', () => {
  const six = viewers('Noa', 'Dan', 'Omer', 'Lior', 'Tal', 'Maya');
  const { page, show } = hostView(Quiz, 'quiz', quiz({ ...revealed, right: six }));
  const seen = () => [
    page.querySelector('.qz-right')?.textContent?.replace(/[\u2068\u2069]/g, ''),
    page.querySelectorAll('.qz-faces > *').length,
    page.querySelector('.pk-confetti') !== null,
  ];
  // Six were right: one is named, five are counted, and five faces are drawn. The demo gives no
  // rightCount, so the list is counted; the next case gives 1,000 and leaves 999 others.
  expect(seen()).toEqual(['צדקו Noa ועוד 5', 5, true]);
  show(quiz({ ...revealed, right: six, rightCount: 1000 }));
  expect(seen()[0]).toBe('צדקו Noa ועוד 999');
  show(quiz({ ...revealed, right: six.slice(0, 2) }));
  expect(seen()).toEqual(['צדקו: Noa, Dan', 2, true]);
  show(quiz({ ...revealed, right: [] }));
  expect(seen()).toEqual(['אף אחד לא צדק הפעם', 0, false]);
});

test('the end shows the best five, with confetti unless the chat has lost', () => {
  const final = { phase: 'final', correct: 2, endedAt: Date.now() } as const;
  const { page, show } = hostView(Quiz, 'quiz', quiz(final));
  const seen = () => [
    page.querySelector('.qz-title')?.textContent,
    page.querySelectorAll('.qz-row').length,
    page.querySelector('.qz-title svg') !== null,
    page.querySelector('.pk-confetti') !== null,
  ];
  expect(seen()).toEqual(['טבלת המובילים', 5, true, true]);
  // An empty board changes the title and takes the confetti away, but the icon in the title stays;
  // a lost ladder has neither.
  show(quiz({ ...final, board: [] }));
  expect(seen()).toEqual(['החידון הסתיים', 0, true, false]);
  show({ ...quiz({ ...final, mode: 'ladder', outcome: 'lost' }), settings: { showBoard: false } });
  expect(seen()).toEqual(['תשובה שגויה, המשחק נגמר', 0, false, false]);
});
