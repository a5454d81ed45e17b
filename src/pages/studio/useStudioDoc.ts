import { useEffect, useMemo, useRef, useState } from 'react';
import { toast } from '@/core/kit/toast';
import type { LiveClient } from '@/core/liveClient';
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
import { defaultLook } from '@/core/model/widgets/lookStyles';
import { editProfile, sendProfileEdits, useProfileSaving } from '@/core/profileSaver';
import type { StudioEdit } from './contract';

/** What the page knows of an edit, beside the document itself, which is in the application data. */
interface Session {
  profileId: string;
  history: StudioHistory;
  /** What a drag began with, and what it shows. */
  gesture: { start: StudioDoc; shown: StudioDoc } | null;
}

const newSession = (profileId = ''): Session => ({ profileId, history: emptyHistory, gesture: null });

const docOf = (profile: Profile | undefined): StudioDoc => ({
  widgets: profile?.widgets ?? [],
  theme: profile?.theme ?? defaultLook,
});

const tellFailure = () => toast.error('השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');

/** The layout of the active profile, as the studio edits it: with steps to undo, and drags that count once they end. */
export function useStudioDoc(client: LiveClient, data: AppData): StudioEdit {
  const profile = activeProfile(data);
  const id = profile?.id ?? '';
  const { widgets, theme } = docOf(profile);
  const doc = useMemo<StudioDoc>(() => ({ widgets, theme }), [widgets, theme]);
  const [shownSession, showSession] = useState(newSession);
  const latest = useRef(shownSession);
  // The steps of another profile are none of this one's.
  const { history, gesture } = shownSession.profileId === id ? shownSession : newSession();

  const actions = useMemo(() => {
    /** Several changes may follow each other before the page is drawn again. */
    const now = () => {
      const { data } = client.getState();
      const current = data ? activeProfile(data) : undefined;
      const session = latest.current.profileId === current?.id ? latest.current : newSession(current?.id);
      return { profileId: session.profileId, doc: docOf(current), session };
    };
    const update = (session: Session) => {
      latest.current = session;
      showSession(session);
    };
    const save = (before: StudioDoc, after: StudioDoc) =>
      editProfile(now().profileId, changeBetween(before, after));

    const commit: StudioEdit['commit'] = (change, key) => {
      const { profileId, doc, session } = now();
      const after = change(doc);
      if (!profileId || after === doc || isSameJson(after, doc)) return;
      save(doc, after);
      update({ ...session, history: recordStep(session.history, doc, after, key, Date.now()) });
    };
    const travel = (step: typeof undoStep) => (): boolean => {
      const { doc, session } = now();
      const travelled = step(session.history, doc);
      if (!travelled) return false;
      save(doc, travelled.doc);
      update({ ...session, history: travelled.history });
      return true;
    };
    return {
      commit,
      undo: travel(undoStep),
      redo: travel(redoStep),
      beginGesture() {
        const { doc, session } = now();
        update({ ...session, gesture: { start: doc, shown: doc } });
      },
      drawGesture(shown: StudioDoc) {
        const { session } = now();
        if (session.gesture) update({ ...session, gesture: { ...session.gesture, shown } });
      },
      endGesture(final?: StudioDoc) {
        const { session } = now();
        if (!session.gesture) return;
        const { start } = session.gesture;
        update({ ...session, gesture: null });
        // What arrived from elsewhere during the drag stays.
        if (final) commit(changeBetween(start, final));
      },
      flush: () => sendProfileEdits(now().profileId),
      rename(name: string) {
        const { profileId } = now();
        editProfile(profileId, current => (current.name === name ? current : { ...current, name }));
        return sendProfileEdits(profileId);
      },
    };
  }, [client]);

  const saveState = useProfileSaving(id);
  useEffect(() => {
    if (saveState === 'error') tellFailure();
  }, [saveState]);
  useEffect(
    () => () => {
      if (id) sendProfileEdits(id).then(({ ok }) => ok || tellFailure());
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
