// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import LeaderboardPanel from './LeaderboardPanel';

// Each row has the stored title, the ranking picked and the title expected. A title that belongs
// to a ranking, or none at all, makes way for that of the new ranking; donors leave it empty; one
// the streamer wrote stays.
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
  // The ranking is written first. The title is read from its field instead, since in the last case
  // it isn't written.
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
  // The stored 20 brings no button back: the choices follow the ranking, not the count.
  expect(combined.find('20')).toBeNull();
  // No seconds are stored here, so 7 is what the field falls back to.
  expect(combined.find('שניות למתנות')!.value).toBe('7');
});

it('a new design comes with its own colours and effects, an older one changes nothing else', async () => {
  const panel = await hostPanel(props => <LeaderboardPanel {...props} />, 'leaderboard', {
    accentColor: '#123456',
    fxGain: false,
  });
  // Only newer designs are tiles; the older ones are buttons, told by `aria-pressed`.
  const tiles = [...panel.page.querySelectorAll<HTMLInputElement>('.themes-grid input')];
  // Whoever has no design stored has the oldest one.
  expect(tiles.some(({ checked }) => checked)).toBe(false);
  expect(panel.find('כרטיס')!.getAttribute('aria-pressed')).toBe('true');
  expect(panel.find('מה מוצג')).toBeNull();

  await act(async () => tiles[1]!.click());
  // Everything the new design decides is cleared, also what was never stored, so the old accent
  // and `fxGain` don't outlive the change. Sorted, as the order of writing doesn't matter.
  expect(panel.writes.sort()).toEqual([
    'accentColor=',
    'design=neon-shards',
    ...['fxGain=', 'fxLeader=', 'fxShake=', 'fxTrend='],
    ...['rank1Color=', 'rank2Color=', 'rank3Color=', 'relBar='],
  ]);
  // Emptied in place, to see only what the next press writes.
  panel.writes.length = 0;
  await panel.press('פסים');
  expect(panel.writes).toEqual(['design=classic']);
});

it('effects stand as the design has them, and go back to that', async () => {
  const panel = await hostPanel(props => <LeaderboardPanel {...props} />, 'leaderboard', {
    design: 'neon-shards',
    relBar: false,
  });
  await panel.press('תגובות ותנועה');
  // Looked up at each call, because the button comes and goes with the changes.
  const reset = () => [...panel.page.querySelectorAll('button')].find(each => /איפוס/.test(each.textContent));
  // The stored `relBar` alone is no reason to offer a reset here.
  expect(reset()).toBeUndefined();
  expect(panel.find('קפיצה גדולה מ־')!.value).toBe('200');
  await panel.press('רעידה בקפיצה גדולה');
  expect(panel.writes).toEqual(['fxShake=false']);
  // The threshold has no use without the shake, so its field goes too.
  expect(panel.find('קפיצה גדולה מ־')).toBeNull();
  await act(async () => reset()!.click());
  // Resetting clears the setting instead of storing `true`, which leaves the choice with the
  // design.
  expect(panel.writes).toEqual(['fxShake=false', 'fxShake=']);
  expect(reset()).toBeUndefined();
});
