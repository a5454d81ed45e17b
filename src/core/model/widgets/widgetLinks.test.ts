/*
 * Checks how link keys resolve to widgets, and what survives when a link is stored and read back.
 */
import { expect, test } from 'vitest';
import { linkWidget, parseLinkKey, upsertLinkWidget } from './widgetLinks';

test.each([
  ['screen-3', 'screen', { screen: 3 }],
  ['last-topgifter', 'lastEvent', { kind: 'topgifter' }],
  ['goal-heartme', 'goal', { metric: 'gift', gift: 'Heart Me' }],
  ['top-gifts', 'leaderboard', { metric: 'coins' }],
  ['gc-rotator', 'giftCounter', { mode: 'rotator' }],
  ['gc-ab12', 'giftCounter', { mode: 'single', challengeId: 'ab12' }],
  ['stats-tiles', 'stats', { layout: 'tiles' }],
  ['gift-streak', 'topStreak', {}],
  ['likeFountain', 'likeFountain', {}],
])('%s names a widget of kind %s', (key, kind, fixed) => {
  expect(parseLinkKey(key)).toEqual({ kind, fixed });
});

test('other keys name no widget', () => {
  // `constructor` is in the list because a lookup in a plain object would find it as an inherited
  // property.
  const keys =
    'screen-0 screen-12 screen-9 last-chat goal-hearts goal-constructor top-views gc- gc-AB Top-Gifts likefountain leaderboard goal screen lastEvent constructor';
  // The filter keeps keys that did yield a widget, so a failure names them.
  expect(['', ...keys.split(' ')].filter(key => linkWidget(null, key))).toEqual([]);
});

test('a stored link keeps what the streamer chose, but neither its key nor its full size', () => {
  const fresh = linkWidget(null, 'goal-subs')!;
  expect(fresh).toMatchObject({
    id: 'link-goal-subs',
    settings: { metric: 'subs', design: 'superfan', target: 50 },
  });

  // Leaves out `design` and changes `metric`, to show that link defaults don't return once a link
  // is stored, while the fixed metric does.
  const edited = { ...fresh, visible: false, scale: 2, settings: { metric: 'likes', target: 80 } };
  const links = upsertLinkWidget({ links: [] }, 'goal-subs', { ...edited, id: 'x' });
  expect(linkWidget({ links }, 'goal-subs')).toEqual({ ...fresh, settings: { metric: 'subs', target: 80 } });

  const more = upsertLinkWidget({ links }, 'timer', linkWidget(null, 'timer')!);
  const again = upsertLinkWidget({ links: more }, 'goal-subs', fresh);
  // Saving `goal-subs` again replaces it in place instead of appending a second entry.
  expect(again.map(({ id }) => id)).toEqual(['link-goal-subs', 'link-timer']);
  expect(again[0]).toEqual(fresh);
});
