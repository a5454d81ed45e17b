/*
 * Keeps one upload list per component and carries each chosen file from check to library. `start`
 * gives every file a row, already failed if refused, and hands the queued ones to `upload`, which
 * writes status and bytes into the shared store that `useUploader` renders from. `finishBatch`
 * waits for the whole batch, reloads the library and only then reports the new files. The list
 * lives outside React's rendering, so its uploads don't depend on the component staying mounted.
 */
import { useLayoutEffect, useState } from 'react';
import { createPageStore, usePageStore } from '../kit/pageStore';
import { toast } from '../kit/windows/toast';
import type { MediaFile, MediaKind } from '../model/media/media';
import { translate } from '../model/text/translate';
import { reloadMediaLibrary } from './library';
import { limitedRuns } from './limitedRuns';
import {
  cleanFolderName,
  kindFitsAccept,
  largestMediaFile,
  type MediaAccept,
  mediaKindOfFile,
} from './rules';
import { tooLarge, unsupportedType, uploadMediaFile } from './upload';

/** One line of an upload list. */
export interface UploadItem {
  id: number;
  name: string;
  size: number;
  /** Bytes sent so far. */
  loaded: number;
  status: 'queued' | 'uploading' | 'done' | 'error';
  /** Why the file was refused or failed, or won't play well. */
  message: string;
  /** The library's new file. */
  file?: MediaFile;
}

export type UploadBatchDone = (newFiles: MediaFile[]) => void;

export interface Uploader {
  items: readonly UploadItem[];
  busy: boolean;
  start(files: readonly File[], folder: string, accept: MediaAccept): void;
  /** Takes finished and failed files off the list. */
  clear(): void;
}

const uploadsAtOnce = 2;
/**
 * Counted for the whole module, so rows of different lists never share an id.
 */
let lastId = 0;

export const isUnderWay = ({ status }: UploadItem): boolean => status === 'queued' || status === 'uploading';

/**
 * An upload list of one component. `onBatchDone` is called once the library shows the files of a batch, also when the
 * component has gone by then: leaving a page or closing a picker stops no upload.
 */
export function useUploader(onBatchDone: UploadBatchDone): Uploader {
  // Passed without calling it: React keeps the list made for the first render, and its running
  // uploads with it.
  const [list] = useState(createUploadList);
  // Without a dependency array this runs after every render, so a batch that ends later calls the
  // newest callback.
  useLayoutEffect(() => {
    list.onBatchDone = onBatchDone;
  });
  const items = usePageStore(list.items);
  return { items, busy: items.some(isUnderWay), start: list.start, clear: list.clear };
}

function createUploadList() {
  const items = createPageStore<readonly UploadItem[]>([]);
  const run = limitedRuns(uploadsAtOnce);

  // Reads the store anew on each call, since two uploads report progress in turn and an older copy
  // would undo the other's change.
  const update = (id: number, change: Partial<UploadItem>) =>
    items.set(items.get().map(item => (item.id === id ? { ...item, ...change } : item)));

  async function upload(id: number, local: File, kind: MediaKind, folder: string) {
    update(id, { status: 'uploading' });
    const { ok, url, name, message } = await uploadMediaFile(local, folder, loaded => update(id, { loaded }));
    // A failed upload gives an empty array instead of throwing, which would make `Promise.all`
    // drop the other files of the batch.
    if (!ok) {
      update(id, { status: 'error', message });
      return [];
    }
    const file: MediaFile = {
      file: url.slice(url.lastIndexOf('/') + 1),
      name,
      folder: cleanFolderName(folder),
      kind,
      url,
      size: local.size,
      modified: Date.now(),
      usedBy: [],
    };
    // A finished file can still have a message, as with a video that won't play well, so it is
    // shown as well as stored.
    update(id, { status: 'done', loaded: local.size, message, file });
    if (message) toast.error(`${name}: ${message}`);
    return [file];
  }

  async function finishBatch(uploads: Promise<MediaFile[]>[]) {
    const newFiles = await Promise.all(uploads);
    await reloadMediaLibrary();
    list.onBatchDone(newFiles.flat());
  }

  const list = {
    items,
    onBatchDone: (() => {}) as UploadBatchDone,

    start(files: readonly File[], folder: string, accept: MediaAccept) {
      const batch = files.map(local => ({ id: ++lastId, local, kind: mediaKindOfFile(local.name) }));
      const newItems = batch.map(({ id, local, kind }): UploadItem => {
        const message = refusalOf(kind, local.size, accept);
        const status = message ? 'error' : 'queued';
        return { id, name: local.name, size: local.size, loaded: 0, status, message };
      });
      // Rows must be in the store before any upload runs, because `update` changes only ids it
      // finds there. Older finished and failed rows leave here.
      items.set([...items.get().filter(isUnderWay), ...newItems]);

      const uploads = batch.flatMap(({ id, local, kind }, index) =>
        kind && newItems[index]?.status === 'queued' ? run(() => upload(id, local, kind, folder)) : [],
      );
      // When every file was refused, there is no reload and no callback.
      if (uploads.length > 0) void finishBatch(uploads);
    },

    clear: () => items.set(items.get().filter(isUnderWay)),
  };
  return list;
}

/** Why a file isn't even sent; empty when it is. */
function refusalOf(kind: MediaKind | undefined, size: number, accept: MediaAccept): string {
  // The kind is checked before the size, so a huge file of the wrong kind is refused for its kind.
  // A file of exactly `largestMediaFile` passes.
  if (!kind) return unsupportedType();
  if (!kindFitsAccept(kind, accept)) {
    return accept === 'audio'
      ? translate('כאן אפשר להעלות רק צלילים')
      : translate('כאן אפשר להעלות רק סרטונים ותמונות');
  }
  return size > largestMediaFile ? tooLarge() : '';
}
