// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LiveClient } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { overlayData } from '@/core/model/data/overlayData';
import type { HostMessage } from '@/core/model/live/live';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import { overlayHello, readAddress } from './address';
import { OverlayScene } from './OverlayScene';

const profile = (id: string) => ({
  id,
  name: id,
  theme: { style: 'solid', accent: '#22c3e6' } as const,
  widgets: [{ ...newWidget('viewers'), id: `of-${id}` }],
});
const data: AppData = { ...defaultAppData(), profiles: [profile('a'), profile('b')], activeProfileId: 'b' };

let root: Root;
let client: LiveClient;

async function open(path: string) {
  const address = readAddress(new URL(path, 'http://localhost'));
  client = new LiveClient(overlayHello(address));
  await act(async () => root.render(<OverlayScene client={client} address={address} />));
}
const say = (message: HostMessage) => act(async () => client.receive(JSON.stringify(message)));
/** The part of the setup that the host sends to this page. */
const tell = (whole: AppData) => {
  const { hello } = client;
  const part = overlayData(whole, hello.role === 'overlay' ? hello.link : '');
  return say({ t: 'data', data: part as unknown as AppData });
};
const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));
const stage = () => document.querySelector<HTMLElement>('.stage');
const widgets = () => document.querySelectorAll('.stage-widget').length;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('WebSocket', EventTarget);
  vi.useFakeTimers();
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(async () => {
  await act(async () => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('nothing is drawn before the data and the first figures', async () => {
  await open('/live/landscape/overlay.html');
  await tell(data);
  await pass(2499);
  expect(stage()).toBeNull();
  await say({ t: 'stats', stats: { ...emptyLiveStats, likes: 1 } });
  expect(stage()?.closest<HTMLElement>('.scene-frame')?.dataset.o).toBe('landscape');
});

test('a host without figures is waited for only so long', async () => {
  await open('/live/portrait/overlay.html');
  await pass(2500);
  expect(stage()).toBeNull();
  await tell(data);
  expect(widgets()).toBe(1);
});

test.each([
  ['/live/portrait/overlay.html?scene=a', 'a'],
  ['/live/portrait/overlay.html?scene=gone', 'b'],
  ['/live/portrait/overlay.html', 'b'],
])('%s shows the profile %s', async (path, shown) => {
  await open(path);
  await pass(2500);
  const only = data.profiles.map(each => (each.id === shown ? each : { ...each, widgets: [] }));
  await tell({ ...data, profiles: only });
  expect(widgets()).toBe(1);
  await tell({ ...data, profiles: [] });
  expect(stage()).toBeNull();
});

test('a link shows its one widget in the style of the active profile, an unknown one an empty stage', async () => {
  await open('/w/top-gifts');
  await pass(2500);
  await tell(data);
  expect([widgets(), stage()?.dataset.theme]).toEqual([1, 'solid']);
  expect(document.querySelector('.scene-frame')).toBeNull();
  await open('/w/Top-Gifts');
  await tell(data);
  expect([widgets(), stage()?.dataset.theme]).toEqual([0, 'solid']);
});

test('a clip falls silent when sounds are switched off or another scene goes on air, and is seen to its end', async () => {
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  await open('/w/screen-1');
  await pass(2500);
  await tell(data);
  await pass(1000);
  const play = { id: 1, kind: 'media', url: '/media/a.mp4', text: '', duration: 0, volume: 1 } as const;
  await say({ t: 'action', play });
  // The widget's code is on its way.
  await act(async () => {
    await vi.dynamicImportSettled();
  });
  const clip = document.querySelector('video')!;
  expect(clip.muted).toBe(false);
  await tell({ ...data, soundsEnabled: false });
  expect([document.querySelector('video') === clip, clip.muted]).toEqual([true, true]);
  await tell(data);
  expect(clip.muted).toBe(false);

  vi.stubGlobal('obsstudio', {});
  const beOnAir = (active: boolean) =>
    act(async () => dispatchEvent(new CustomEvent('obsSourceActiveChanged', { detail: { active } })));
  await beOnAir(false);
  expect([document.querySelector('video') === clip, clip.muted]).toEqual([true, true]);
  await beOnAir(true);
  expect(clip.muted).toBe(false);
});
