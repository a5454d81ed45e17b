import { useSyncExternalStore } from 'react';
import { api } from '../host/api';
import type { Answer } from '../host/hostRequest';
import type { LiveClient } from '../live/liveClient';
import type { Profile } from '../model/data/appData';
import { changeBetween } from '../model/data/mergeEdits';
import { isRecord } from '../model/data/parseRecord';
import { type Change, onSaveState, type SaveState, saveQueue, saveThrough } from './saveQueue';
import { keepUnsaved, readUnsaved } from './unsaved';

/**
 * Saves a profile as pages do with a button, made by `change` from the newest one:
 *
 *     await saveProfile(id, profile => ({ ...profile, widgets: [...profile.widgets, widget] }), { atOnce: true });
 *
 * Everything that `saveSection` says holds here, too.
 */
export const saveProfile = (id: string, change: Change<Profile>, { atOnce = false } = {}): Promise<Answer> =>
  saveThrough(queueOf(id), change, atOnce);

/**
 * One step of an edit that goes on and on, as in the studio: a finished drag, a typed letter, an undo. The page's
 * data has it at once; the host gets it with all others a quarter of a second after the last one. What another
 * window changes meanwhile comes in, and is never undone.
 *
 *     editProfile(id, profile => ({ ...profile, ...moveWidgets(profile, ids, orientation, dx, dy) }));
 *
 * Who keeps versions, for undoing or because a drag was drawn on a copy, gives `changeBetween(before, after)`, and
 * undoes that step with `changeBetween(after, before)`.
 *
 * Steps that can't be saved stay, also through a reload of the page. They go along with the next one, or when the host
 * is back or its disk has room; those that it refused for what they say are gone once it sends its data.
 * `useProfileSaving` tells how they are doing.
 */
export const editProfile = (id: string, change: Change<Profile>): void => queueOf(id)?.addStep(change);

/** Sends the steps that still wait, for whatever the host does next with the profile, such as copying it. */
export const sendProfileEdits = (id: string): Promise<Answer> =>
  queueOf(id)?.sendSteps() ?? Promise.resolve({ ok: true });

/** How the steps of `editProfile` are doing. */
export const profileSaving = (id: string): SaveState => queueOf(id)?.state ?? 'saved';

export const useProfileSaving = (id: string): SaveState =>
  useSyncExternalStore(onSaveState, () => profileSaving(id));

const queueOf = (id: string) =>
  saveQueue<Profile>(`profile ${id}`, {
    read: data => data.profiles.find(profile => profile.id === id),
    write: (data, saved) => ({
      ...data,
      profiles: data.profiles.map(profile => (profile.id === id ? saved : profile)),
    }),
    send: api.saveProfile,
  });

const carriedAs = 'profile steps';

/** Steps that the host hasn't taken when the page goes wait for the next one. For the start of the dashboard. */
export function carryProfileEdits(client: LiveClient): void {
  addEventListener('pagehide', () => {
    const profiles = client.getState().data?.profiles ?? [];
    const unsent = profiles.flatMap(({ id }) => {
      const steps = queueOf(id)?.unsent;
      return steps ? [[id, steps] as const] : [];
    });
    keepUnsaved(carriedAs, unsent.length > 0 ? Object.fromEntries(unsent) : undefined);
  });

  const carried = readUnsaved(carriedAs);
  if (!isRecord(carried)) return;
  const stop = client.subscribe(() => {
    if (!client.getState().data) return;
    stop();
    keepUnsaved(carriedAs, undefined);
    for (const [id, steps] of Object.entries(carried as Record<string, { before: Profile; after: Profile }>))
      editProfile(id, changeBetween(steps.before, steps.after));
  });
}
