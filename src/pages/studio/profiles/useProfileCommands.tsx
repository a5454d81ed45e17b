/*
 * Turns a choice in the profiles menu into the matching profile command, with a name dialog in
 * between where one is needed. Switching and deleting start their command directly, while
 * creating, renaming and duplicating store a question in `asked`, from which the next render
 * builds the dialog. An answer of true clears the question; a refused new profile or copy leaves
 * the dialog open for another try.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import type { AppData, Profile } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import type { ProfileCommands, StudioEdit } from '../contract';
import { ProfileNameDialog } from './ProfileNameDialog';
import {
  createNamedProfile,
  deleteActiveProfile,
  duplicateActiveProfile,
  renameActiveProfile,
  switchProfile,
} from './profileCommands';
import { copiedProfileName, newProfileName } from './profileNames';

/** Which name is asked for, and at which profile on air: it may be another one before there is an answer. */
interface Asked {
  what: 'create' | 'rename' | 'duplicate';
  profileId: string;
}

/** The commands of the profiles menu, and the dialog that asks for a name while one does. */
export function useProfileCommands(studio: StudioEdit, data: AppData): ProfileCommands {
  const [asked, setAsked] = useState<Asked | null>(null);
  const latest = useRef({ studio, data });
  // Has no dependency list, so it runs after each commit and before the browser paints. Handlers
  // then read the studio and data that were last rendered.
  useLayoutEffect(() => {
    latest.current = { studio, data };
  });

  // State that is never set, used to keep the same handlers for the component's whole life. They
  // must read through `latest`: values captured here would stay those of the first render.
  const [commands] = useState(() => {
    const ask = (what: Asked['what']) => () =>
      setAsked({ what, profileId: latest.current.studio.profile?.id ?? '' });
    return {
      onSwitch(id: string) {
        const { studio, data } = latest.current;
        // An id that has left the list in the meantime is ignored.
        const next = data.profiles.find(profile => profile.id === id);
        if (next) void switchProfile(studio, next);
      },
      onCreate: ask('create'),
      onRename: ask('rename'),
      onDuplicate: ask('duplicate'),
      onDelete() {
        const { studio, data } = latest.current;
        // The menu disables deletion for a single profile; the count is checked again here against
        // the latest data.
        if (studio.profile && data.profiles.length > 1) void deleteActiveProfile(studio, studio.profile);
      },
    };
  });

  const { profile } = studio;
  const close = () => setAsked(null);
  // Drops the dialog once a different profile is on air. Without any profile, the stored empty id
  // doesn't equal undefined, so no dialog appears then either.
  if (!asked || asked.profileId !== profile?.id) return { ...commands, dialog: null };
  const { answer, ...question } = questionOf(asked.what, studio, profile, data.profiles);
  const submit = async (name: string) => {
    // A new name stays in the document, whether it can be stored at once or not.
    if (asked.what === 'rename') close();
    // Compares by identity: if a newer question was opened while this answer was pending, that one
    // stays open.
    if (await answer(name)) setAsked(now => (now === asked ? null : now));
  };
  return { ...commands, dialog: <ProfileNameDialog {...question} onSubmit={submit} onClose={close} /> };
}

function questionOf(what: Asked['what'], studio: StudioEdit, profile: Profile, profiles: Profile[]) {
  switch (what) {
    case 'create':
      return {
        title: translate('פרופיל חדש'),
        description: translate('פרופיל הוא פריסה שלמה משלו. הוא נפתח עם רכיבי הבסיס ועובר לשידור מיד.'),
        initial: newProfileName(profiles),
        confirmLabel: translate('צור פרופיל'),
        answer: (name: string) => createNamedProfile(studio, name),
      };
    case 'rename':
      return {
        title: translate('שינוי שם הפרופיל'),
        initial: profile.name,
        confirmLabel: translate('שמור'),
        answer: (name: string) => renameActiveProfile(studio, name),
      };
    case 'duplicate':
      return {
        title: translate('שכפול הפרופיל'),
        description: translate('העותק כולל את כל הרכיבים, המיקומים והמראה, ועובר לשידור מיד.'),
        initial: copiedProfileName(profile),
        confirmLabel: translate('שכפל'),
        answer: (name: string) => duplicateActiveProfile(studio, profile.id, name),
      };
  }
}
