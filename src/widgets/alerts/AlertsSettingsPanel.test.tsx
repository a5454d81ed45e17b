// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import AlertsSettingsPanel from './AlertsSettingsPanel';

// Stage draws nothing here, so the test renders the settings panel without a live stage.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

const open = (settings: WidgetSettings) =>
  hostPanel(panel => <AlertsSettingsPanel {...panel} />, 'alerts', settings);

it('hides what a kind of alert says while it is off, and keeps it', async () => {
  // The other three kinds are off, which hides their sentence fields too, so a null from find
  // means that the gift's is gone as well.
  const panel = await open({ 'ev.gift.text': '{name}!', follows: false, shares: false, subs: false });
  expect(panel.find('המשפט')!.value).toBe('{name}!');
  await panel.press('הצג התראה');
  expect(panel.find('המשפט')).toBeNull();
  await panel.press('הצג התראה');
  // Switching off writes the flag alone and leaves the stored text, which is why the sentence
  // comes back.
  expect(panel.writes).toEqual(['gifts=false', 'gifts=true']);
  expect(panel.find('המשפט')!.value).toBe('{name}!');
});

it('adds a value to the sentence, at first to the usual one', async () => {
  const panel = await open({});
  await panel.press('+ כמות');
  await panel.press('+ מטבעות');
  const usual = '{name} שלח/ה {gift} ×{count}';
  // With nothing stored, the first press copies the usual sentence and appends to it; the second
  // appends to what the first stored.
  expect(panel.writes).toEqual([`ev.gift.text=${usual} {count}`, `ev.gift.text=${usual} {count} {coins}`]);
});

it('puts the cards back to how they usually stand', async () => {
  const panel = await open({ stack: '3', layout: 'list', avatars: false, minCoins: 50 });
  // Only layout and avatars count as changed: stack already stands at its usual value, and
  // minCoins isn't a setting of this section.
  await panel.press('איפוס לעיצוב (2 שונו)');
  expect(panel.writes).toEqual(['layout=deck', 'avatars=true']);
  expect(panel.find('הכול לברירת המחדל של העיצוב')).toBeNull();
});
