import { useEffect } from 'react';
import { api } from '../host/api';
import { readHost } from '../host/hostRequest';
import { createPageStore, usePageStore } from '../kit/pageStore';
import { currentClient } from '../live/liveClient';
import { isRecord } from '../model/data/parseRecord';
import type { MediaFile } from '../model/media/media';
import { stopPreview } from './clips/previewPlayer';
import { limitedRuns } from './limitedRuns';
import { fileNameFromUrl } from './mediaTexts';
import { cleanFolderName, cleanMediaName } from './rules';

/** The media library as this page knows it: one list for all components that show or pick files. */
export interface MediaLibrary {
  /** In the host's order. */
  files: readonly MediaFile[];
  /** By address: what files were called that aren't there any more, or not yet. */
  missing: Readonly<Record<string, string>>;
  /** False until the first answer. */
  loaded: boolean;
}

const library = createPageStore<MediaLibrary>({ files: [], missing: {}, loaded: false });
const requestsAtOnce = 4;

/** What the host has, as far as it told; null before its first list. */
let known: readonly MediaFile[] | null = null;
let missing: MediaLibrary['missing'] = {};
let loading: Promise<void> | null = null;
let again = false;
/** How many lists have been asked for so far. */
let asked = 0;

/** The library's list; it is brought up to date whenever another component begins to show it. */
export function useMediaLibrary(): MediaLibrary {
  useEffect(() => {
    void reloadMediaLibrary();
  }, []);
  return usePageStore(library);
}

/** What the streamer calls the file at an address, also one that isn't there any more. */
export function mediaNameOf(url: string, { files, missing }: MediaLibrary): string {
  return files.find(file => file.url === url)?.name ?? missing[url] ?? fileNameFromUrl(url);
}

/** Resolves when a list that was asked for after this call stands. However many ask meanwhile, one more load serves them. */
export function reloadMediaLibrary(): Promise<void> {
  if (loading) again = true;
  else loading = load();
  return loading;
}

async function load(): Promise<void> {
  do {
    again = false;
    asked++;
    const answer = await readHost('/api/media');
    if (Array.isArray(answer.files)) {
      known = answer.files;
      missing = isRecord(answer.missing) ? (answer.missing as Record<string, string>) : {};
    } else askWhenHostIsBack();
    library.set({ files: known ?? [], missing, loaded: known !== null });
  } while (again);
  loading = null;
}

let waitsForHost = false;

/** The host sends its data to every page that has found it again. */
function askWhenHostIsBack(): void {
  const client = currentClient();
  if (!client || waitsForHost) return;
  waitsForHost = true;
  const stop = client.onMessage(({ t }) => {
    if (t !== 'data') return;
    stop();
    waitsForHost = false;
    void reloadMediaLibrary();
  });
}

/** Answers whether the host took the new name; a blank one is never sent. */
export async function renameMediaFile(file: string, name: string): Promise<boolean> {
  const cleaned = cleanMediaName(name);
  if (!cleaned) return false;
  const renamed = await change(
    [file],
    each => ({ ...each, name: cleaned }),
    () => api.updateMedia(file, { name: cleaned }),
  );
  return renamed === 1;
}

/** Answers how many files the host moved. The empty text means no folder. */
export function moveMediaFiles(files: readonly string[], folder: string): Promise<number> {
  const cleaned = cleanFolderName(folder);
  return change(
    files,
    file => ({ ...file, folder: cleaned }),
    file => api.updateMedia(file, { folder: cleaned }),
  );
}

/** Answers how many files are gone. */
export function deleteMediaFiles(files: readonly string[]): Promise<number> {
  // The button that would stop a sound goes with its file.
  for (const { file, url } of library.get().files) if (files.includes(file)) stopPreview(url);
  return change(files, () => null, api.deleteMedia);
}

/** Shows the change at once and then asks the host for it; what the host refuses comes back with its list. */
async function change(
  files: readonly string[],
  edit: (file: MediaFile) => MediaFile | null,
  send: (file: string) => Promise<{ ok: boolean }>,
): Promise<number> {
  const listOnItsWay = loading !== null;
  const askedBefore = asked;
  const edited = (list: readonly MediaFile[], which: readonly string[]) =>
    list.flatMap(file => (which.includes(file.file) ? (edit(file) ?? []) : file));
  library.set({ ...library.get(), files: edited(library.get().files, files) });
  const run = limitedRuns(requestsAtOnce);
  const results = await Promise.all(files.map(file => run(() => send(file))));
  const taken = files.filter((_, index) => results[index]!.ok);
  known &&= edited(known, taken);
  const done = taken.length;
  // A list made before the host had the change would show the old state again.
  if (done < files.length || listOnItsWay || asked !== askedBefore) await reloadMediaLibrary();
  return done;
}
