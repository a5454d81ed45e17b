// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import type { WidgetKind } from '@/core/model/widgets/widget';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { KindSettingsPanel } from './KindSettingsPanel';
import { hostPanel } from './testing/hostPanel';

const Timer = ({ widget }: SettingsPanelProps) => <b>{widget.kind}</b>;
let away = true;

vi.mock('@/overlay/stage/widgetFeatures', () => ({
  loadWidgetFeature: async (kind: WidgetKind) => {
    if (away) throw new TypeError('away');
    return kind === 'timer' ? { panel: async () => ({ default: Timer }) } : null;
  },
}));
afterEach(() => void vi.useRealTimers());

it('waits for the code of a kind’s panel, also over a restart of the host', async () => {
  vi.useFakeTimers();
  const panel = await hostPanel(props => <KindSettingsPanel {...props} />, 'timer');
  expect(panel.page.textContent).toBe('טוען…');
  away = false;
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect(panel.page.textContent).toBe('timer');
  const other = await hostPanel(props => <KindSettingsPanel {...props} />, 'vip');
  expect(other.page.textContent).toBe('');
});
