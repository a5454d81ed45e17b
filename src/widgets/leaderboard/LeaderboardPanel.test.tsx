// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import LeaderboardPanel from './LeaderboardPanel';

it.each([
  ['טופ לייקים', 'coins', 'טופ מתנות'],
  // What older versions stored.
  ['מלכי הלייקים', 'chat', 'טופ צ׳אט'],
  ['', 'supporters', 'טופ 20 תומכים'],
  ['טופ לייקים', 'donors', ''],
  ['Top of the tops', 'coins', 'Top of the tops'],
])('a list called "%s" that ranks %s instead is called "%s"', async (title, metric, expected) => {
  const panel = await hostPanel(props => <LeaderboardPanel {...props} />, 'leaderboard', { title });
  const select = panel.find<HTMLSelectElement>('מה מדרגים')!;
  await act(async () => {
    select.value = metric;
    select.dispatchEvent(new Event('change', { bubbles: true }));
  });
  expect(panel.writes[0]).toBe(`metric=${metric}`);
  expect(panel.find('כותרת')!.value).toBe(expected);
});

it('offers twenty places for supporters alone, and what takes turns in the combined list', async () => {
  const panel = await hostPanel(props => <LeaderboardPanel {...props} />, 'leaderboard', {
    metric: 'supporters',
    count: 20,
  });
  expect(panel.find('20')!.getAttribute('aria-pressed')).toBe('true');
  const combined = await hostPanel(props => <LeaderboardPanel {...props} />, 'leaderboard', {
    metric: 'combined',
    count: 20,
  });
  expect(combined.find('20')).toBeNull();
  expect(combined.find('שניות למתנות')!.value).toBe('7');
});
