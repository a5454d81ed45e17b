import { onTestFinished, vi } from 'vitest';
import type { MediaFile } from '../../model/media/media';
import { reloadMediaLibrary } from '../library';
import { mediaKindOf } from '../rules';

/** One upload that the test carries on by hand. */
export interface FakeUpload {
  name: string;
  folder: string;
  progress(sentBytes: number): void;
  /** Without a status the connection breaks. */
  answer(status?: number, body?: unknown): void;
}

export const mediaFile = (name: string, more: Partial<MediaFile> = {}): MediaFile => ({
  file: name,
  name,
  folder: '',
  kind: mediaKindOf(name) ?? 'video',
  url: `/media/${name}`,
  size: 2048,
  modified: 0,
  usedBy: [],
  ...more,
});

/**
 * Stands in for the host's media library until the test is over. Requests are answered at once, unless `hold` is set:
 * then each waits for its turn in `held`.
 */
export async function fakeLibrary(files: MediaFile[] = [], missing: Record<string, string> = {}) {
  const host = {
    files,
    requests: [] as string[],
    uploads: [] as FakeUpload[],
    /** Files whose changes the host refuses. */
    refuses: [] as string[],
    /** It answers nothing. */
    away: false,
    hold: false,
    held: [] as (() => void)[],
  };

  const answer = (path: string, method: string, body: string | undefined) => {
    const file = decodeURIComponent(path.split('/')[3] ?? '');
    if (method === 'GET') return { files: host.files, missing };
    if (host.refuses.includes(file)) return { ok: false };
    host.files = host.files.flatMap(each => {
      if (each.file !== file) return each;
      return method === 'DELETE' ? [] : { ...each, ...JSON.parse(body ?? '{}') };
    });
    return { ok: true };
  };
  vi.stubGlobal(
    'fetch',
    async (path: string, { method = 'GET', body }: { method?: string; body?: string } = {}) => {
      host.requests.push([method, path, body].filter(Boolean).join(' '));
      if (host.away) throw new TypeError('refused');
      const result = answer(path, method, body);
      if (host.hold) await new Promise<void>(go => host.held.push(go));
      return Response.json(result);
    },
  );

  vi.stubGlobal(
    'XMLHttpRequest',
    class extends EventTarget {
      upload = new EventTarget();
      status = 0;
      responseText = '';
      headers: Record<string, string> = {};
      open() {}
      setRequestHeader(name: string, value: string) {
        this.headers[name] = decodeURIComponent(value);
      }
      send() {
        host.uploads.push({
          name: this.headers['x-filename'] ?? '',
          folder: this.headers['x-folder'] ?? '',
          progress: loaded => this.upload.dispatchEvent(Object.assign(new Event('progress'), { loaded })),
          answer: (status, body) => {
            Object.assign(this, { status: status ?? 0, responseText: JSON.stringify(body) ?? '' });
            this.dispatchEvent(new Event(status ? 'load' : 'error'));
          },
        });
      }
    },
  );
  onTestFinished(() => {
    vi.unstubAllGlobals();
  });
  // What the page knows outlives a test.
  await reloadMediaLibrary();
  host.requests.length = 0;
  return host;
}

/** Ends an upload well, with the file in the library. */
export function accept(host: Awaited<ReturnType<typeof fakeLibrary>>, upload: FakeUpload): void {
  const file = mediaFile(upload.name, { folder: upload.folder });
  host.files = [file, ...host.files];
  upload.answer(200, { ok: true, url: file.url, name: upload.name });
}
