/*
 * Runs the adding of a widget against a spied save call, so that each test can tell both the
 * answer given and the profile that would be written. The page data is set on a live client first,
 * because the saving works outside the function's own arguments.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { api } from '../host/api';
import { LiveClient } from '../live/liveClient';
import { initialLiveState } from '../live/liveState';
import type { AppData, Profile } from '../model/data/appData';
import { newWidget } from '../model/widgets/newWidget';
import { addKindToStudio } from './studioWidgets';

const save = vi.spyOn(api, 'saveProfile');
beforeEach(() => {
  vi.stubGlobal('location', { protocol: 'http:', host: 'localhost' });
  vi.stubGlobal('WebSocket', EventTarget);
  save.mockReset().mockResolvedValue({ ok: true });
});

const chat = newWidget('chat');
const wheel = newWidget('wheel');
/** The data of a page that is open. */
function dataWith(...widgets: Profile['widgets']): AppData {
  // The active id matches no profile, so the tests also rely on the only profile being taken
  // instead.
  const data = { activeProfileId: 'gone', profiles: [{ id: 'p1', widgets }] } as unknown as AppData;
  new LiveClient({ t: 'hello', role: 'dashboard', audio: false }).set({ ...initialLiveState, data });
  return data;
}

test('a hidden widget is shown again in place of a second one', async () => {
  expect(await addKindToStudio(dataWith(chat, { ...wheel, visible: false }), 'wheel')).toBe('added');
  expect(save.mock.calls[0]![0].widgets).toEqual([chat, wheel]);
});

test('a kind that is missing is added at the end', async () => {
  expect(await addKindToStudio(dataWith(chat), 'wheel')).toBe('added');
  // Only kinds are compared: the new widget is made inside the call and given a free place there.
  expect(save.mock.calls[0]![0].widgets.map(({ kind }) => kind)).toEqual(['chat', 'wheel']);
});

test('nothing is written when it is there already, and a failure is told', async () => {
  // The hidden wheel comes first, yet the visible one behind it decides.
  expect(await addKindToStudio(dataWith({ ...wheel, visible: false }, wheel), 'wheel')).toBe('exists');
  expect(save).not.toHaveBeenCalled();
  save.mockResolvedValue({ ok: false });
  expect(await addKindToStudio(dataWith(), 'wheel')).toBe('failed');
  // With no profile at all it fails before any saving.
  expect(await addKindToStudio({ ...dataWith(), profiles: [] }, 'wheel')).toBe('failed');
});
