/*
 * Pins down the wording that the points page builds from numbers and names: last-seen times, rate
 * examples and leaderboard titles. The expected texts are Hebrew, so the cases rely on that being
 * the language in effect.
 */
import { expect, test } from 'vitest';
import { newWidget } from '@/core/model/widgets/newWidget';
import { rateHint, rates } from './rates';
import { relativeSeen } from './relativeSeen';
import { withUnit } from './renameBoards';

test('says when somebody was last seen, without the number behind a word for one or two', () => {
  const now = Date.UTC(2026, 5, 30, 12);
  const seen = (seconds: number) => relativeSeen(now - seconds * 1000, now);
  // 170 seconds are 2.83 minutes and round to 3; 26 hours are 1.08 days and round to 1, which
  // reads as "yesterday".
  expect([seen(59), seen(170), seen(3600), seen(7200), seen(5 * 3600), seen(26 * 3600)]).toEqual([
    'עכשיו',
    'לפני 3 דקות',
    'לפני שעה',
    'לפני שעתיים',
    'לפני 5 שעות',
    'אתמול',
  ]);
  // Forty days before 30 June is 21 May. The pattern leaves the last digit of the day open.
  expect(seen(40 * 86_400)).toMatch(/^2\d\.5\.2026$/);
});

test('an example tells what a rate comes to', () => {
  const [perCoin, perLike] = rates();
  expect(rateHint(1, perCoin!, 'נקודות')).toBe('מתנה של 100 מטבעות = 100 נקודות');
  expect(rateHint(0.015, perLike!, 'יהלומים')).toBe('1,000 לייקים = 15 יהלומים');
  expect(rateHint(0, perLike!, 'נקודות')).toBe('לא נותן נקודות');
});

// In order: a title built from the old unit, the title with the built-in word, a title of the
// streamer's own, and a board that doesn't rank by points. Just the first two may change.
test.each([
  ['points', 'טופ יהלומים', 'טופ כוכבים'],
  ['points', 'טופ נקודות', 'טופ כוכבים'],
  ['points', 'הכי טובים', 'הכי טובים'],
  ['likes', 'טופ יהלומים', 'טופ יהלומים'],
])('a board of %s that is called "%s" is "%s" once diamonds are stars', (metric, title, expected) => {
  const board = { ...newWidget('leaderboard'), settings: { metric, title } };
  expect(withUnit(board, 'יהלומים', 'כוכבים').settings.title).toBe(expected);
});
