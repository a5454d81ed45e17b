import { useCallback, useEffect, useState } from 'react';
import { isRecord } from '@/core/model/data/parseRecord';
import { keepUnsaved, readUnsaved } from '@/core/saving/unsaved';
import type { QuizPack } from '../rules';

interface Screen {
  /** Whether this is the pack that the host was asked for. */
  awaits: (pack: QuizPack) => boolean;
  /** What the host showed before the last save: the page hears of the new one a moment after the answer. */
  outdated: QuizPack | null;
  pack: QuizPack | null;
  dirty: boolean;
}

const isPack = (id: string) => (pack: QuizPack) => pack.id === id;
const clean = { outdated: null, pack: null, dirty: false };

const keptAs = 'quiz pack';

/** With what was written in the editor when the page went: it is opened again with that. */
export function readUnsavedPack(): QuizPack | null {
  const kept = readUnsaved(keptAs);
  return isRecord(kept) && Array.isArray(kept.questions) ? (kept as unknown as QuizPack) : null;
}

export const forgetUnsavedPack = (): void => keepUnsaved(keptAs, undefined);

/**
 * The pack on the editor's screen. It comes from the host, which shows it as `editing`; what is being typed is never
 * replaced.
 */
export function usePackScreen(editing: QuizPack | null, first: string) {
  const [screen, setScreen] = useState<Screen>(() => {
    const kept = readUnsavedPack();
    return { ...clean, awaits: isPack(first), ...(kept && { pack: kept, dirty: true }) };
  });
  const { awaits, outdated, pack, dirty } = screen;
  useEffect(() => keepUnsaved(keptAs, (dirty && pack) || undefined), [pack, dirty]);
  if (editing && !dirty && editing !== pack && editing !== outdated && awaits(editing))
    setScreen({ ...clean, awaits: isPack(editing.id), pack: editing });

  const edit = useCallback(
    (change: (pack: QuizPack) => QuizPack) =>
      setScreen(now => (now.pack ? { ...now, pack: change(now.pack), dirty: true } : now)),
    [],
  );

  return {
    pack,
    dirty,
    edit,
    clear: () => setScreen({ ...clean, awaits: () => false }),
    /** Empties the screen until the host shows this pack. */
    await: (id: string) => setScreen({ ...clean, awaits: isPack(id) }),
    /** The next pack that the host shows, another one than now, comes on screen when nothing is typed there. */
    awaitNext: () => setScreen(now => ({ ...now, awaits: ({ id }) => id !== editing?.id })),
    begin: (blank: QuizPack) => setScreen({ ...clean, awaits: () => false, pack: blank, dirty: true }),
    /** The host has taken it. */
    settle: (saved = pack) => setScreen(now => ({ ...now, outdated: editing, pack: saved, dirty: false })),
  };
}
