// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import WheelSettings from './WheelSettings';

// The real stage isn't needed here, so it draws nothing. Vitest lifts this call above the imports,
// so it already holds when WheelSettings is loaded.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

const open = (settings: WidgetSettings) =>
  hostPanel(panel => <WheelSettings {...panel} data={defaultAppData()} />, 'wheel', settings);

it('shows the usual wheel for what it does not know', async () => {
  // Neither id exists, so the panel has to fall back both for the style and for the theme.
  const panel = await open({ style: 'roulette', theme: 'rust' });
  expect(panel.find('גלגל')!.getAttribute('aria-pressed')).toBe('true');
  expect(panel.page.querySelector('.themes b')?.textContent).toBe('זהב מלכותי');
});

it('keeps an emptied title empty, and the volume while the sound is off', async () => {
  // No title is set, so the field first shows the fallback text.
  const panel = await open({ volume: 30 });
  expect(panel.find('כותרת')!.value).toBe('גלגל המזל');
  await panel.fill('כותרת', '');
  expect(panel.find('כותרת')!.value).toBe('');
  await panel.press('תקתוק ופעמון תוצאה');
  expect(panel.find('עוצמה')).toBeNull();
  await panel.press('תקתוק ופעמון תוצאה');
  expect(panel.find('עוצמה')!.value).toBe('30');
  // The volume isn't among the writes: switching the sound off merely hides its slider, and that
  // is why 30 comes back.
  expect(panel.writes).toEqual(['title=*', 'sound=false', 'sound=true']);
});
