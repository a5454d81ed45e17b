import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import type { AppData } from '@/core/model/data/appData';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

Object.assign(globalThis, {
  // React then waits for what a test does.
  IS_REACT_ACT_ENVIRONMENT: true,
  // Fields ask the host for its files; here it has none.
  fetch: async () => Response.json({}),
});

/**
 * Shows settings the way the studio does, until the test is over: what is written comes back in the widget.
 *
 *     const panel = await hostPanel(props => <TimerPanel {...props} />, 'timer', { theme: 'gold' });
 *     await panel.press('הצג כותרת');
 *     expect(panel.writes).toEqual(['showTitle=false']);
 */
export async function hostPanel(
  draw: (panel: SettingsPanelProps) => ReactNode,
  kind: WidgetKind = 'text',
  settings: WidgetSettings = {},
) {
  const page = document.body.appendChild(document.createElement('main'));
  const root = createRoot(page);
  onTestFinished(() => {
    act(() => root.unmount());
    page.remove();
  });

  /** Every write since it was last emptied, with an asterisk for the steps of one drag. */
  const writes: string[] = [];
  let widget = { ...newWidget(kind), settings };
  const show = () =>
    root.render(
      draw({
        widget,
        all: [widget],
        data: {} as AppData,
        setSetting: (key, value, continuous) => {
          writes.push(`${key}=${value}${continuous ? '*' : ''}`);
          widget = { ...widget, settings: { ...widget.settings, [key]: value } };
          show();
        },
      }),
    );
  await act(async () => show());

  /** By its spoken name, its label or its text. */
  const find = <Control extends HTMLElement = HTMLInputElement>(name: string): Control | null => {
    const named = (selector: string) =>
      Array.from(page.querySelectorAll<HTMLElement>(selector)).find(
        each => each.textContent?.trim() === name,
      );
    const label = named('label[for]') as HTMLLabelElement | undefined;
    return (page.querySelector(`[aria-label="${name}"]`) ??
      (label ? document.getElementById(label.htmlFor) : named('button, summary')) ??
      null) as Control | null;
  };

  const type = (name: string, value: string | number) =>
    act(async () => {
      const input = find(name)!;
      // React overlooks a value that is set in the plain way.
      Object.getOwnPropertyDescriptor(Object.getPrototypeOf(input), 'value')!.set!.call(input, String(value));
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });

  return {
    page,
    writes,
    find,
    press: (name: string) => act(async () => find(name)!.click()),
    type,
    /** Types, and leaves the field. */
    async fill(name: string, value: string | number) {
      await type(name, value);
      await act(async () => find(name)?.dispatchEvent(new FocusEvent('focusout', { bubbles: true })));
    },
  };
}
