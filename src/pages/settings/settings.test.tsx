// @vitest-environment happy-dom
import { act, type ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { LiveState, RelayStatus } from '@/core/model/live/live';
import { AccountCard } from './AccountCard';
import { ActivityCard } from './ActivityCard';
import { UpdateCard } from './UpdateCard';
import { WebControlCard } from './WebControlCard';

let root: Root;
let place: HTMLElement;
/**
 * The defaults are the base for each test, which overrides just the fields it is about.
 */
const { settings } = defaultAppData();

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  place = document.body.appendChild(document.createElement('div'));
  root = createRoot(place);
});
afterEach(() => {
  act(() => root.unmount());
  place.remove();
  vi.unstubAllGlobals();
});

const show = (element: ReactNode) => act(() => root.render(element));
/**
 * A client whose state is fixed and never announces a change. A test that needs another state has
 * to render with another client.
 */
const clientIn = (state: LiveState) =>
  ({ getState: () => state, subscribe: () => () => {} }) as unknown as LiveClient;

test('the account follows what is stored elsewhere, but never over unsaved edits', () => {
  // Renders into the same root each time, so the card keeps its state and sees only new props, as
  // when the settings change elsewhere.
  const draw = (tiktokUsername: string, signApiKey = '') =>
    show(<AccountCard settings={{ ...settings, tiktokUsername, signApiKey }} />);
  const inputs = () => [...place.querySelectorAll('input')];
  const texts = () => inputs().map(input => input.value);
  const type = (text: string) =>
    act(() => {
      const [input] = inputs();
      // React watches the value property on the input itself, and setting it there would make the
      // event look like no change. The setter of the prototype goes past that, so the change is
      // noticed.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
      input!.dispatchEvent(new Event('input', { bubbles: true }));
    });
  const unchanged = () => place.querySelector<HTMLButtonElement>('[type=submit]')!.disabled;

  draw('name');
  // An at sign, capitals and outer spaces don't make another name, so there is nothing to save.
  for (const same of ['@name', 'NAME', ' name ', '@@name']) {
    type(same);
    expect([same, unchanged()]).toEqual([same, true]);
  }
  draw('other');
  expect(texts()).toEqual(['other', '']);
  type('@Mine');
  draw('third', 'key');
  // The typed name stays although 'third' is now stored, while the untouched key field takes the
  // new value. Each field is thus followed by itself.
  expect([...texts(), unchanged()]).toEqual(['@Mine', 'key', false]);
  draw('mine', 'key');
  // The stored name now equals the edit apart from its form, so the edit counts as saved and the
  // stored spelling is shown.
  expect([...texts(), unchanged()]).toEqual(['mine', 'key', true]);
});

test('the name is only shown to others together with the actions', () => {
  const chosen = { ...settings, shareActivity: false, activityShowName: true };
  show(<ActivityCard settings={chosen} client={clientIn(initialLiveState)} />);
  const name = place.querySelectorAll<HTMLButtonElement>('[role=switch]')[1]!;
  // Stored as on, but shown as off and locked while sharing is off.
  expect([name.getAttribute('aria-checked'), name.disabled]).toEqual(['false', true]);
});

test('control from the web shows only where the host knows of it', () => {
  const draw = (relay: RelayStatus | null) => {
    show(<WebControlCard client={clientIn({ ...initialLiveState, relay })} allowed />);
  };
  // Null stands for a host that doesn't report this at all, and then the card draws nothing.
  draw(null);
  expect(place.textContent).toBe('');
  draw({ state: 'online', address: 'example.com/app' });
  // The address is expected in two places of the text.
  expect(place.textContent!.match(/example\.com\/app/g)).toHaveLength(2);
});

test('an update is installed when the streamer says so, and never on air', async () => {
  const install = vi.fn(async () => {});
  // Replaced by the card's own listener once it subscribes, so a test can report a status only
  // after rendering.
  let report = (_status: unknown) => {};
  const update = {
    status: async () => null,
    onStatus: (listener: typeof report) => {
      report = listener;
      return () => {};
    },
    check: async () => {},
    install,
  };
  // Has to be in place before the card is rendered, since the card subscribes to it.
  vi.stubGlobal('desktop', { update });
  const state = () => {
    const button = place.querySelector('button')!;
    return [button.textContent, button.disabled];
  };
  await act(async () => root.render(<UpdateCard onAir />));
  expect(state()).toEqual(['בדוק עדכונים', true]);
  // The percentage is rounded for display, 41.6 to 42. The button now offers the update but stays
  // locked on air, even during the download.
  act(() => report({ state: 'downloading', version: '0.7.0', percent: 41.6 }));
  expect([place.querySelector('[role=status]')!.textContent, ...state()]).toEqual([
    'מוריד את גרסה 0.7.0… 42%',
    'עדכן עכשיו',
    true,
  ]);
  // The same card goes off air and keeps the status reported before, so only the lock changes.
  show(<UpdateCard onAir={false} />);
  expect(state()).toEqual(['עדכן עכשיו', false]);
  act(() => report({ state: 'ready', version: '0.7.0', percent: 100 }));
  act(() => place.querySelector('button')!.click());
  expect(install).toHaveBeenCalledOnce();
  // After the click the button is locked again, so the installation can't be asked for twice.
  expect(state()).toEqual(['עדכן עכשיו', true]);
});
