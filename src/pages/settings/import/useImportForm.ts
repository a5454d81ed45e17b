/*
 * Keeps the state of the import form and talks to the host about it. Choosing files leads to a
 * preview and a token, and starting sends that token back together with the choices, so a preview
 * has to come first. Every new selection resets the profiles and parts to all of them, while the
 * folder and the download switch stay as they were.
 */
import { useRef, useState } from 'react';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { fileNameInText } from '@/core/model/media/mediaNames';
import type { ImportPreview } from '@/core/model/service/tikfinityImport';
import { translate } from '@/core/model/text/translate';
import { type Choice, everything } from './sums';

/**
 * In bytes, 25 × 1024 × 1024. A file of exactly this size still passes.
 */
const largestFile = 26_214_400;

/** What the streamer has chosen so far; it outlasts the import itself, for another one. */
export function useImportForm() {
  const [files, setFiles] = useState<string[]>([]);
  const [token, setToken] = useState('');
  const [preview, setPreview] = useState<ImportPreview | null>(null);
  const [sources, setSources] = useState<string[]>([]);
  const [choice, setChoice] = useState(everything);
  const [folder, setFolder] = useState('');
  const [download, setDownload] = useState(true);
  const [error, setError] = useState('');
  const [reading, setReading] = useState(false);
  const [starting, setStarting] = useState(false);
  // A ref and not state, because a call that is waiting for the host must see the latest selection
  // and not the one of its own render.
  const newest = useRef<readonly File[]>([]);

  async function chooseFiles(chosen: readonly File[]): Promise<void> {
    newest.current = chosen;
    setError('');
    setPreview(null);
    setFiles(chosen.map(({ name }) => name));
    // An earlier read may still be running. It returns without touching this flag once it is
    // outdated, so a selection refused for its size would otherwise leave the button busy.
    setReading(false);
    const tooLarge = chosen.find(({ size }) => size > largestFile);
    if (tooLarge) {
      setError(
        translate(
          'הקובץ {0} גדול מדי. בחר את קובץ הייצוא של TikFinity (\u200E.tfc).',
          fileNameInText(tooLarge.name),
        ),
      );
      return;
    }
    setReading(true);
    const answer = await readPreview(chosen);
    // Other files were chosen meanwhile.
    if (newest.current !== chosen) return;
    setReading(false);
    if (!answer?.ok || !answer.preview || !answer.token) {
      setError(translate(answer?.message || 'הקובץ לא נראה כמו גיבוי של TikFinity.'));
      return;
    }
    setToken(answer.token);
    setPreview(answer.preview);
    setSources(answer.preview.sources.map(({ key }) => key));
    setChoice(everything);
  }

  async function start(): Promise<void> {
    // Ignores a second click while the first request is under way.
    if (starting) return;
    setStarting(true);
    const { ok, message } = await api.startTikFinityImport(token, { ...choice, sources }, folder, download);
    setStarting(false);
    if (!ok) toast.error(message || translate('הייבוא לא התחיל. נסה שוב.'));
  }

  return {
    files,
    preview,
    sources,
    choice,
    folder,
    download,
    error,
    reading,
    starting,
    chooseFiles,
    start,
    setFolder,
    setDownload,
    choose: (change: Partial<Choice>) => setChoice(before => ({ ...before, ...change })),
    // Removes the key before adding it, so switching on twice doesn't list a profile twice.
    chooseSource: (key: string, on: boolean) =>
      setSources(before => [...before.filter(other => other !== key), ...(on ? [key] : [])]),
  };
}

export type ImportFormState = ReturnType<typeof useImportForm>;

/** Null for files that can't be read, as when they were moved since. */
async function readPreview(files: readonly File[]) {
  try {
    const texts = await Promise.all(files.map(async file => ({ name: file.name, text: await file.text() })));
    return await api.previewTikFinityImport(texts);
  } catch {
    return null;
  }
}
