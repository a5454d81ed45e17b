// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import GiftChallengesPanel from './GiftChallengesPanel';

// The previews would draw on a stage; these tests need only the fields.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

/**
 * One with a name, one with only a gift and one with neither, for the three ways in which the list
 * labels a challenge.
 */
const challenges = [
  { id: 'c1', name: 'Roses', gift: 'Rose' },
  { id: 'c2', name: '', gift: 'Lion' },
  { id: 'c3', name: '', gift: '' },
];
/**
 * The id can be chosen because the panel treats a widget that comes from a link differently.
 */
const open = (settings: WidgetSettings, items: unknown[] = challenges, id = 'w1') => {
  const data = { ...defaultAppData(), giftChallenges: { resetOnNewStream: true, items } } as AppData;
  return hostPanel(
    panel => <GiftChallengesPanel {...panel} data={data} widget={{ ...panel.widget, id }} />,
    'giftCounter',
    settings,
  );
};

it('offers the challenges by name, and leaves to a link what its address says', async () => {
  const panel = await open({ mode: 'single' });
  const choice = panel.find<HTMLSelectElement>('איזה אתגר')!;
  expect(Array.from(choice.options, option => option.text)).toEqual([
    'אוטומטי',
    'Roses',
    'Lion',
    'כל המתנות',
  ]);
  await panel.press('ניהול האתגרים (3)');
  expect(location.hash).toBe('#/giftchallenges');
  location.hash = '';

  // A link offers neither the mode nor the challenge. The transition is missing for another
  // reason: it belongs to the classic rotator, and this one is a deck. With no challenges the
  // button offers to create the first.
  const link = await open({ mode: 'rotator', rotStyle: 'deck' }, [], 'link-gc-rotator');
  expect(
    ['מה מוצג', 'איזה אתגר', 'מעבר', 'יצירת אתגר ראשון', 'כמה זמן כל אתגר'].map(name => !!link.find(name)),
  ).toEqual([false, false, false, true, true]);
});

// The full reset writes only the keys that were set, and leaves theme and showTitle alone, as they
// are not among its keys. Once nothing is left to reset, its button goes.
it('goes back to the colours of the design, or to all that it says', async () => {
  const panel = await open({
    theme: 'bare',
    accent: '#123456',
    compact: false,
    giftSize: 100,
    showTitle: false,
  });
  expect(panel.find('היעד')!.value).toBe('#ffffff');
  await panel.press('הכול לברירת המחדל של העיצוב');
  expect(panel.writes).toEqual(['accent=', 'compact=', 'giftSize=']);
  expect(panel.find('הכול לברירת המחדל של העיצוב')).toBeNull();
  await panel.fill('המספר', '#00ff00');
  await panel.press('החזר את כל הצבעים של העיצוב');
  // The first three writes were checked above. The colour reset blanks all six colour keys, though
  // only countColor was set again.
  expect(panel.writes.slice(3)).toEqual([
    'countColor=#00ff00*',
    ...['accent', 'countColor', 'targetColor', 'titleColor', 'barStart', 'barEnd'].map(key => `${key}=`),
  ]);
});
