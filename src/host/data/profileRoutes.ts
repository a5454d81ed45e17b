/*
 * Adds, changes, copies, deletes and selects profiles, each time by handing the keeper a new list,
 * a new active id or both. It also stores the order in which profiles were on air, brought up to
 * date by a listener on the setup, so that deleting the active one can return to the one before
 * it. Two rules hold throughout: at least one profile remains, and the active id belongs to one of
 * them.
 */
import { z } from 'zod';
import type { Profile } from '@/core/model/data/appData';
import { newId } from '@/core/model/data/ids';
import { newProfile } from '@/core/model/data/newRecords';
import { cutText, withoutDirectionMarks } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';
import { outdated } from './outdated';

const longestName = 60;
/** A copy without a name gets one. */
const named = { body: z.object({ name: z.string().catch('') }).catch({ name: '' }), isEdit: true };

export function addProfileRoutes({ routes, data, store, translate, refuse }: HostContext): void {
  const isThere = (id: string) => data.current.profiles.some(profile => profile.id === id);
  /** Those that have been on air, the present one last. */
  const shown = store.section<string[]>('shownProfiles', {
    version: 1,
    initial: () => [data.current.activeProfileId],
  });
  // Moves the active id to the end and drops those that no longer exist: first, evening becomes
  // evening, first once first is selected again. Nothing is tidied while the active id stays the
  // same, so the list may still name a deleted profile.
  data.onChange(changed => {
    const { activeProfileId } = data.current;
    if (changed.has('activeProfileId'))
      shown.set([...shown.get().filter(id => id !== activeProfileId && isThere(id)), activeProfileId]);
  });

  const find = (id: string | undefined) => data.current.profiles.find(profile => profile.id === id);
  const unknown = () => refuse('הפרופיל כבר לא קיים.');
  // Both go in one update, so that no page is ever sent an active id without its profile.
  const addAndShow = (profile: Profile) =>
    data.updateAll({ profiles: [...data.current.profiles, profile], activeProfileId: profile.id });

  routes.post('/api/profiles', named, ({ body }) => addAndShow(newProfile(body.name)));

  routes.put('/api/profiles/:id', request => {
    const { params, body } = request;
    const stored = find(params.id);
    if (!stored) return unknown();
    const saved = body as Profile;
    // Under another id it would be another profile, or a second one of the same id.
    if (saved?.id !== params.id) return refuse('השמירה נכשלה. נסה שוב.');
    return (
      outdated(stored, request) ??
      data.update(
        'profiles',
        data.current.profiles.map(profile => (profile === stored ? saved : profile)),
      )
    );
  });

  routes.post('/api/profiles/:id/duplicate', named, ({ params, body }) => {
    const source = find(params.id);
    if (!source) return unknown();
    const name = body.name || copyName(source.name);
    // A deep copy, so that the two profiles share no settings objects.
    const copy = structuredClone(source);
    return addAndShow({
      ...copy,
      id: newId('p'),
      name,
      widgets: copy.widgets.map(widget => ({ ...widget, id: newId('w') })),
    });
  });

  /** Shortened before the addition, which would be lost at the end of a long name. */
  function copyName(name: string): string {
    // In Hebrew the addition takes 7 characters, which leaves at most 53 of the 60 for the name.
    const room = longestName - translate('{0} (עותק)', '').length;
    return withoutDirectionMarks(translate('{0} (עותק)', cutText(name, room).trim()));
  }

  routes.delete('/api/profiles/:id', ({ params }) => {
    const { profiles, activeProfileId } = data.current;
    const index = profiles.findIndex(profile => profile.id === params.id);
    if (index < 0) return unknown();
    // Makes a new array; the one in `data.current` has to stay as it is until the keeper accepts
    // the change.
    const rest = profiles.toSpliced(index, 1);
    if (rest.length === 0) return refuse('צריך להשאיר לפחות פרופיל אחד');
    // Whoever tries something on a copy and deletes it wants the former one back, and not its neighbour.
    const former = [...shown.get(), activeProfileId].findLast(id => rest.some(profile => profile.id === id));
    // With the active id last in the search, deleting another profile leaves the one on air where
    // it is. If none of those shown remains, the profile that moves into the gap is taken, or the
    // last one.
    const next = former ?? (rest[index] ?? rest.at(-1)!).id;
    return data.updateAll({ profiles: rest, activeProfileId: next });
  });

  routes.put('/api/active-profile', { body: z.object({ id: z.string() }), refused: unknown }, ({ body }) => {
    const profile = find(body.id);
    return profile ? data.update('activeProfileId', profile.id) : unknown();
  });
}
