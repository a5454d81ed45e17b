// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import GoalRotator from './GoalRotator';
import GoalRotatorSettings from './GoalRotatorSettings';
import { rotatorLegs, rotatorSeconds } from './rules';

// Vitest lifts this above the imports, so the empty stage is in place before the rotator is
// loaded.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

// Fewer than two known names bring back the usual four. Names are trimmed, unknown ones dropped,
// and the order is that of the metrics and not of the setting. A target of 0 gives way to the
// default, -5 is raised to 1, and a target for a goal not chosen counts for nothing.
test.each<[WidgetSettings, string]>([
  [{}, 'likes 10000, coins 1000, follows 50, shares 25'],
  [{ legs: 'likes' }, 'likes 10000, coins 1000, follows 50, shares 25'],
  [{ legs: 'hearts,stars' }, 'likes 10000, coins 1000, follows 50, shares 25'],
  [{ legs: 'subs, likes, hearts' }, 'likes 10000, subs 5'],
  [{ legs: 'coins,shares', 't-coins': 0, 't-shares': -5, 't-likes': 7 }, 'coins 1000, shares 1'],
])('a rotator with %o shows %s', (settings, legs) => {
  expect(
    rotatorLegs(settings)
      .map(({ metric, target }) => `${metric} ${target}`)
      .join(', '),
  ).toBe(legs);
});

// An empty field counts as 0 and is raised to 3, while what is no number falls back to 8.
test('each goal stands for three seconds to a minute', () => {
  expect([100, 1, '', 'x', undefined, '12'].map(rotatorSeconds)).toEqual([60, 3, 3, 8, 8, 12]);
});

beforeEach(() => {
  // `setImmediate` stays real, since the test below waits with it for code that is loaded late.
  // The clock starts at a multiple of 16 seconds, the length of a full round of two goals at 8
  // seconds each, so the first goal has its whole turn ahead.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], now: 1_000_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
});

const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));

test('goals take turns by the clock, each in its own way out and in, with a dot for each', async () => {
  const settings = { legs: 'likes,coins', 't-likes': 100, 't-coins': 500, growStep: 1000, title: '' };
  const view = hostView(GoalRotator, 'goalRotator', {
    settings,
    stats: { startedAt: 1, likes: 40, coins: 90 },
  });
  // The code of goals comes a moment later.
  while (!view.page.querySelector('.x-goal'))
    await act(() => new Promise<void>(resolve => setImmediate(resolve)));
  // A goal on its way out is still in the page, so two can be listed at once.
  const shown = () =>
    [...view.page.querySelectorAll<HTMLElement>('.goal-turn')].map(
      turn => `${turn.dataset.tr ?? ''}: ${turn.textContent}`,
    );
  const dots = () =>
    [...view.page.querySelectorAll('.goal-turns-dots > i')].map(dot => dot.hasAttribute('data-shown'));
  await pass(1000);
  expect([shown(), dots()]).toEqual([[': יעד לייקים40 / 100'], [true, false]]);
  // This comes to 8,020 ms, just past the change at 8,000, while both goals are still moving.
  await pass(7020);
  expect([shown(), dots()]).toEqual([
    ['fadeScaleOut: יעד לייקים40 / 100', 'slideUp: יעד מתנות90 / 500'],
    [false, true],
  ]);
  await pass(500);
  expect(shown()).toEqual([': יעד מתנות90 / 500']);
  // 600 coins pass the target of 500, which grows by itself to 1,000. The step of 1000 from the
  // settings would have made it 1,500.
  view.show({ stats: { startedAt: 1, likes: 40, coins: 600 } });
  await pass(3000);
  // Each grows by its own target.
  expect(shown()).toEqual([expect.stringContaining(' / 1,000')]);
  view.show({ settings: { ...settings, showDots: false } });
  expect(dots()).toEqual([]);
});

// The last two clicks would each leave a single goal, so they write nothing and both boxes stay
// ticked.
test('at least two goals stay chosen, each with its target', async () => {
  vi.useRealTimers();
  const panel = await hostPanel(props => <GoalRotatorSettings {...props} />, 'goalRotator', {});
  // Compares the whole text of a label, so that the field for a target, whose label contains the
  // same name, is not taken for the box.
  const box = (name: string) =>
    [...panel.page.querySelectorAll('label')]
      .find(label => label.textContent === name)!
      .querySelector('input')!;
  const click = (name: string) => act(async () => box(name).click());
  await click('מנויים');
  await panel.fill('מטרה למנויים', 12);
  await click('לייקים');
  for (const name of ['מטבעות', 'עוקבים חדשים', 'שיתופים', 'מנויים']) await click(name);
  expect(panel.writes).toEqual([
    'legs=likes,coins,follows,shares,subs',
    't-subs=12*',
    'legs=coins,follows,shares,subs',
    'legs=follows,shares,subs',
    'legs=shares,subs',
  ]);
  expect([box('שיתופים').checked, box('מנויים').checked]).toEqual([true, true]);
  expect(panel.find('מטרה למטבעות')).toBeNull();
  expect(panel.find('בכמה היעד גדל')).toBeNull();
});
