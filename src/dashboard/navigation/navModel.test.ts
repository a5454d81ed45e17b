/*
 * Checks how a stored layout and the built-in screens are merged into one navigation. The helpers
 * build short layouts and turn the resulting groups into lines of text, which are compared with
 * the lines of an empty layout, so a test spells out only the groups it changes.
 */
import { expect, test } from 'vitest';
import { buildNavModel } from './navModel';

/**
 * By default a screen has no label of its own and is seen, so a test names only what matters to
 * it.
 */
const screen = (id: string, label = '', hidden = false) => ({ id, label, hidden });
const group = (id: string, label: string, ...screens: ReturnType<typeof screen>[]) => ({
  id,
  label,
  screens,
});
/** Each group as `id: route route …`. */
const shape = (...groups: ReturnType<typeof group>[]) =>
  buildNavModel({ groups }).groups.map(
    ({ id, items }) => `${id}: ${items.map(item => item.route).join(' ')}`,
  );

/**
 * An empty layout gives each group in its usual order: the measure for the tests below.
 */
const usual = shape();
/**
 * The usual lines without that of one group; the colon keeps an id from matching a longer one that
 * begins the same.
 */
const others = (id: string) => usual.filter(line => !line.startsWith(`${id}:`));

test('screens that a layout leaves out keep their usual place', () => {
  expect(buildNavModel(null)).toEqual(buildNavModel({ groups: [] }));
  // The two named screens take the layout's order, and those it leaves out follow.
  expect(shape(group('games', '', screen('points'), screen('goals')))).toEqual([
    'games: points goals top challenges giftchallenges games battles giveaways',
    ...others('games'),
  ]);
  // Being the only one named does not bring `vip` to the front: three screens still stand before
  // it.
  expect(shape(group('alerts', '', screen('vip')))[0]).toBe(
    'alerts: automations library giftanims vip sounds tts music',
  );
});

test('nothing unknown and nothing twice comes from a layout, and it locks nobody out', () => {
  // The first mention wins: `goals` stays in `mine` and is ignored under `account`, and the second
  // `mine` is dropped whole, so `top` remains in `games`. Hiding works for `connections` but not
  // for `account`, which has to stay reachable.
  const shapes = shape(
    group('mine', '', screen('goals'), screen('nowhere'), screen('terms')),
    group('mine', 'again', screen('top')),
    group('account', '', screen('goals'), screen('account', '', true), screen('connections', '', true)),
    group(
      'audience',
      '',
      ...['comments', 'botchat', 'supporters', 'analytics'].map(id => screen(id, '', true)),
    ),
  );
  // Groups from the layout come first, in its order; those it does not name follow in their usual
  // one.
  expect(shapes).toEqual([
    'mine: goals',
    'account: account simulator',
    'audience: donations social',
    ...usual.filter(line => /^(stream|alerts)/.test(line)),
    'games: top challenges giftchallenges games battles giveaways points',
  ]);
});

test('labels come from the layout, else from the screen itself', () => {
  // A label of spaces counts as none: the group's becomes empty, and `top` falls back to its own
  // name.
  const model = buildNavModel({
    groups: [group('mine', ' ', screen('goals', 'My goals')), group('games', 'Fun', screen('top', '  '))],
  });
  // `toMatchObject` compares the length of arrays, so the empty objects also say that seven items
  // remain once `goals` has moved away.
  expect(model.groups.slice(0, 2)).toMatchObject([
    { label: '', items: [{ label: 'My goals' }] },
    { label: 'Fun', items: [{ label: 'טופ' }, {}, {}, {}, {}, {}, {}] },
  ]);
  // A group without a label still needs a name here, so `goals` gets the general one, which
  // `NavList` also uses for such a group.
  expect(model.groupOf).toMatchObject({ goals: 'שידור', top: 'Fun', vip: 'התראות' });
  // `settings` belongs to no group, as the sidebar draws it in its foot, but it closes `all`,
  // where routes and titles are looked up.
  expect(model.all.at(-1)).toEqual({ route: 'settings', label: 'הגדרות', icon: 'gear' });
});
