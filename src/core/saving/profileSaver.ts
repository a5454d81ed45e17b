import { useSyncExternalStore } from 'react';
import { browserStore } from '../browser/storage';
import { api } from '../host/api';
import { type Answer, outlivePage } from '../host/hostRequest';
import type { LiveClient } from '../live/liveClient';
import type { Profile } from '../model/data/appData';
import { mergeEdits } from '../model/data/mergeEdits';
import { type Change, onSaveState, type SaveState, saveQueue, saveThrough } from './saveQueue';

/**
 * Saves a profile as pages do with a button, made by `change` from the newest one:
 *
 *     await saveProfile(id, profile => ({ ...profile, widgets: [...profile.widgets, widget] }));
 *
 * Everything that `saveSection` says holds here, too.
 */
export const saveProfile = (id: string, change: Change<Profile>): Promise<Answer> =>
  saveThrough(queueOf(id), change);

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

const carriedAs = 'tavro.profileSteps';

/**
 * Steps that the host hasn't taken when the page goes are sent with its last breath. As the host may be away, or end
 * with the window, they wait besides for the next dashboard. For the start of the dashboard.
 */
export function carryProfileEdits(client: LiveClient): void {
  // What others save as a page goes begins with this one.
  addEventListener('beforeunload', outlivePage);
  addEventListener('pagehide', () => {
    const profiles = client.getState().data?.profiles ?? [];
    const unsent = profiles.flatMap(({ id }) => {
      const steps = queueOf(id)?.unsent;
      return steps ? [[id, steps] as const] : [];
    });
    if (unsent.length === 0) return;
    browserStore.writeJson(carriedAs, Object.fromEntries(unsent));
    outlivePage();
    for (const [id] of unsent) queueOf(id)?.sendLast();
  });

  const carried = browserStore.readRecord(carriedAs);
  if (!carried) return;
  const stop = client.subscribe(() => {
    if (!client.getState().data) return;
    stop();
    browserStore.write(carriedAs, null);
    // They may have waited for long: whatever has been changed since stays.
    for (const [id, steps] of Object.entries(carried as Record<string, { before: Profile; after: Profile }>))
      editProfile(id, newest => mergeEdits(steps.before, newest, steps.after));
  });
}
