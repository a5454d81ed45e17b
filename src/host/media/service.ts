import type { Readable } from 'node:stream';
import type { FileAnswer } from '../contract';
import type { StoredFile } from './catalogue';
import type { Refusal } from './receive';

/** The streamer's files, for the other domains. */
export interface MediaService {
  /** Whether the file of an address like `/media/…` is still in the library. */
  has(url: string): boolean;
  /** All files. Looks at the disk: keep what is asked for often, until `onChange` tells that it is out of date. */
  list(): readonly StoredFile[];
  /** Called when a file has come or gone. */
  onChange(listener: () => void): void;
  /** The file itself, for whoever asks a route of yours for it; null when there is none. */
  answer(url: string): FileAnswer | null;
  /** Takes a file in as if the streamer had uploaded it; answers why it can't be taken. */
  add(stream: Readable, given: { name: string; folder: string }): Promise<{ url: string } | Refusal>;
}
