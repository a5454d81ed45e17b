// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import type { WidgetKind } from '@/core/model/widgets/widget';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { KindSettingsPanel } from './KindSettingsPanel';
import { hostPanel } from './testing/hostPanel';

function Timer({ widget, setSetting }: SettingsPanelProps) {
  if (widget.settings.title === 7) throw new TypeError('no text');
  return (
    <button type="button" onClick={() => setSetting('title', 7)}>
      {widget.kind}
    </button>
  );
}
let away = true;

vi.mock('@/overlay/stage/widgetFeatures', () => ({
  loadWidgetFeature: async (kind: WidgetKind) => {
    // Read at each attempt, so once a test sets `away` to false the next retry of `untilLoaded`
    // succeeds.
    if (away) throw new TypeError('away');
    return kind === 'timer' ? { panel: async () => ({ default: Timer }) } : null;
  },
}));
afterEach(() => void vi.useRealTimers());

it('waits for the code of a kind’s panel, also over a restart of the host', async () => {
  vi.useFakeTimers();
  const panel = await hostPanel(props => <KindSettingsPanel {...props} />, 'timer');
  // The load is still being retried, so the lazy panel stays pending and `Suspense` shows its
  // fallback.
  expect(panel.page.textContent).toBe('טוען…');
  away = false;
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect(panel.page.textContent).toBe('timer');
  // The mock has no feature for this kind, so `loadPanel` falls back to a component that draws
  // nothing.
  const other = await hostPanel(props => <KindSettingsPanel {...props} />, 'vip');
  expect(other.page.textContent).toBe('');
});

it('leaves the page around a panel that fails, and comes back with other settings', async () => {
  // The loaded panel stays in the module's map after the first test; this lets the second one run
  // alone, too.
  away = false;
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const panel = await hostPanel(
    props => (
      <>
        <KindSettingsPanel {...props} />
        <button type="button" onClick={() => props.setSetting('title', '')}>
          reset
        </button>
      </>
    ),
    'timer',
  );
  await panel.press('timer');
  expect(panel.page.textContent).toBe('reset');
  // An empty title isn't 7, so the panel can be drawn again.
  await panel.press('reset');
  expect(panel.page.textContent).toBe('timerreset');
});
