import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { toast, toasts } from '@/core/kit/windows/toast';
import type { LiveClient } from '@/core/live/liveClient';
import { type AppData, activeProfile, type Profile } from '@/core/model/data/appData';
import { changeBetween, isSameJson } from '@/core/model/data/mergeEdits';
import {
  emptyHistory,
  recordStep,
  redoStep,
  type StudioHistory,
  undoStep,
} from '@/core/model/studio/history';
import type { StudioDoc } from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import { defaultLook } from '@/core/model/widgets/lookStyles';
import { editProfile, sendProfileEdits, useProfileSaving } from '@/core/saving/profileSaver';
import type { StudioEdit } from './contract';

/** What the page knows beside the document itself, which is in the application data. */
interface Session {
  profileId: string;
  history: StudioHistory;
  /** What a drag began with, and what it shows. */
  gesture: { start: StudioDoc; shown: StudioDoc } | null;
}

const newSession = (profileId: string): Session => ({ profileId, history: emptyHistory, gesture: null });

const docOf = (profile: Profile | undefined): StudioDoc => ({
  widgets: profile?.widgets ?? [],
  theme: profile?.theme ?? defaultLook,
});

/** Somebody who goes on typing sees it once at a time. */
function tellFailure(): void {
  const failure = translate('השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');
  if (!toasts.get().some(({ text, leaving }) => text === failure && !leaving)) toast.error(failure);
}

/** The layout of the active profile, as the studio edits it: with steps to undo, and drags that count once they end. */
export function useStudioDoc(client: LiveClient, data: AppData): StudioEdit {
  const profile = activeProfile(data);
  const id = profile?.id ?? '';
  const { widgets, theme } = docOf(profile);
  const doc = useMemo<StudioDoc>(() => ({ widgets, theme }), [widgets, theme]);
  const [shownSession, showSession] = useState(() => newSession(id));
  const latest = useRef(shownSession);
  // The steps of one profile are none of the next one's, nor is a drag; and whoever comes back to one begins anew.
  useLayoutEffect(() => {
    latest.current = newSession(id);
    showSession(latest.current);
  }, [id]);
  const { history, gesture } = shownSession.profileId === id ? shownSession : newSession(id);

  const actions = useMemo(() => {
    // All of them go on meaning this profile: a deleted widget may be asked back while another one is open.
    const current = () => docOf(client.getState().data?.profiles.find(each => each.id === id));
    const session = () => (latest.current.profileId === id ? latest.current : newSession(id));
    const isOpen = () => {
      const { data } = client.getState();
      return data !== null && activeProfile(data)?.id === id;
    };
    const update = (change: Partial<Session>) => {
      if (!isOpen()) return;
      latest.current = { ...session(), ...change };
      showSession(latest.current);
    };

    const commit: StudioEdit['commit'] = (change, key) => {
      const before = current();
      const after = change(before);
      if (after === before || isSameJson(after, before)) return;
      editProfile(id, changeBetween(before, after));
      update({ history: recordStep(session().history, before, after, key, performance.now()) });
    };
    const travel = (step: typeof undoStep) => (): boolean => {
      // Under a drag there is nothing to go back to yet: it would be the step before it.
      if (session().gesture) return false;
      const before = current();
      const travelled = step(session().history, before);
      if (!travelled) return false;
      editProfile(id, changeBetween(before, travelled.doc));
      update({ history: travelled.history });
      return true;
    };
    return {
      commit,
      undo: travel(undoStep),
      redo: travel(redoStep),
      beginGesture(start: StudioDoc) {
        update({ gesture: { start, shown: start } });
      },
      drawGesture(shown: StudioDoc) {
        const { gesture } = session();
        if (gesture) update({ gesture: { ...gesture, shown } });
      },
      endGesture(final?: StudioDoc) {
        const { gesture } = session();
        if (!gesture || !isOpen()) return;
        update({ gesture: null });
        // What arrived from elsewhere during the drag stays.
        if (final) commit(changeBetween(gesture.start, final));
      },
      flush: () => sendProfileEdits(id),
      rename(name: string) {
        editProfile(id, stored => (stored.name === name ? stored : { ...stored, name }));
        return sendProfileEdits(id);
      },
    };
  }, [client, id]);

  const saveState = useProfileSaving(id);
  useEffect(() => {
    if (saveState === 'error') tellFailure();
  }, [saveState]);
  useEffect(
    () => () => {
      void sendProfileEdits(id).then(({ ok }) => ok || tellFailure());
    },
    [id],
  );

  return {
    profile,
    doc,
    view: gesture?.shown ?? doc,
    canUndo: history.undo.length > 0,
    canRedo: history.redo.length > 0,
    saveState,
    ...actions,
  };
}
