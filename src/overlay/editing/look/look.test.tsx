// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '../testing/hostPanel';
import { GlowLookLink } from './GlowLookLink';
import { useLookGlowJump } from './glowJump';
import { LookSettings } from './LookSettings';

const applyToAll = vi.fn();
/**
 * Serves several tests, which is why they look at its last call and not at the number of calls.
 */
const setTogether = vi.fn();

/**
 * `setSettings` stands after the spread and so replaces the panel's own: changes of several keys
 * reach the mock, while single ones still end up in `panel.writes`.
 */
const show = (settings: WidgetSettings, kind?: WidgetKind) =>
  hostPanel(
    panel => (
      <LookSettings {...panel} setSettings={setTogether} accent="#fe2c55" onApplyGlowToAll={applyToAll} />
    ),
    kind,
    settings,
  );

/**
 * The link and the hook share no props. A press reaches `show` through the window event that the
 * hook listens to.
 */
function Host({ show }: { show: () => void }) {
  useLookGlowJump(show);
  return <GlowLookLink />;
}

it('shows the glow’s settings only while it glows', async () => {
  const panel = await show({});
  expect(panel.page.textContent).toContain('זוהר כבוי');
  expect(panel.find('עוצמת הזוהר')).toBeNull();
  await panel.press('זוהר');
  // Only the switch is written, so the strength of 60 expected next is a default and not a stored
  // value.
  expect(panel.writes).toEqual(['lk.glowOn=true']);
  expect(panel.find('עוצמת הזוהר')!.value).toBe('60');
});

it.each([
  ['theme', { 'lk.glowColor': '#ffb648', 'lk.glowMode': 'custom' }],
  ['gradient', { 'lk.glowColor': '#ffb648' }],
])(
  'takes a colour picked in the mode %s as the streamer’s own, or as the inner one',
  async (mode, change) => {
    const panel = await show({ 'lk.glowOn': true, 'lk.glowMode': mode });
    await panel.press('כתום');
    // In `theme` a picked colour has to change the mode to `custom` as well, or the theme's colour
    // would go on applying; in `gradient` the mode stays. The colour's key goes along as the
    // second argument in both cases.
    expect(setTogether).toHaveBeenLastCalledWith(change, 'lk.glowColor');
  },
);

it('goes back to the widget’s own background, also from a transparent one', async () => {
  expect((await show({})).find('חזרה למקורי')).toBeNull();
  // Zero is falsy, so a plain truth test of the stored opacity would lose the link here.
  const panel = await show({ bgOpacity: 0 });
  await panel.press('חזרה למקורי');
  expect(setTogether).toHaveBeenLastCalledWith({ bgOpacity: '', bgColor: '' });
});

it('goes back to the design’s glow in one step', async () => {
  const panel = await show({ 'lk.glowOn': true, 'lk.glowColor': '#ffb648' });
  // A colour of one's own is not enough to offer the way back; the changed size below is.
  expect(panel.find('חזרה לזוהר של העיצוב')).toBeNull();
  await panel.fill('גודל הזוהר', 300);
  await panel.press('חזרה לזוהר של העיצוב');
  // The field takes percent and the setting a factor, so 300 is written as 3. The reset that
  // follows leaves out `lk.glowOn` and `lk.glowColor`: the glow stays on and the picked colour is
  // kept.
  expect(panel.writes).toEqual(['lk.glowSize=3*']);
  expect(setTogether).toHaveBeenLastCalledWith({
    'lk.glow': 'theme',
    'lk.glowMode': 'theme',
    'lk.glowTarget': '',
    'lk.glowAmt': '',
    'lk.glowSize': 1,
    'lk.glowAnim': 'none',
  });
});

it('shows and hands on the glow of an older version’s settings', async () => {
  // The keys lack the `lk.` prefix and have to be translated: `glowIntensity` 40 comes out as
  // `lk.glowAmt` 40. `title` is no glow setting and must not reach the other widgets. The target
  // `both` is handed on although nothing here stores one.
  const older = { glow: 'neon', glowEnabled: true, glowIntensity: 40, title: 'x' };
  const panel = await show(older, 'leaderboard');
  expect(panel.find('עוצמת הזוהר')!.value).toBe('40');
  await panel.press('להחיל את הזוהר הזה על כל הרכיבים');
  expect(applyToAll).toHaveBeenCalledWith({
    'lk.glowOn': true,
    'lk.glow': 'neon',
    'lk.glowTarget': 'both',
    'lk.glowAmt': 40,
  });
});

it('asks the host of the look settings to show them', async () => {
  const shown = vi.fn();
  const panel = await hostPanel(() => <Host show={shown} />);
  await panel.press('זוהר → בלשונית מראה');
  expect(shown).toHaveBeenCalledOnce();
});
