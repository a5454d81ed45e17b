import { useSyncExternalStore } from 'react';
import { api } from './api';
import type { Answer } from './hostRequest';
import type { Profile } from './model/data/appData';
import { type Change, onSaveState, type SaveState, saveQueue, saveThrough } from './saveQueue';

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
 * Steps that can't be saved stay. They go along with the next one, or when the host is back; if the host was there and
 * refused them, they are gone once it sends its data. `useProfileSaving` tells how they are doing.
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
