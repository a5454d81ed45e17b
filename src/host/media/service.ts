import type { Readable } from 'node:stream';
import type { Refusal } from './receive';

/** The streamer's files, for the other domains. */
export interface MediaService {
  /** Whether the file of an address like `/media/…` is still in the library. */
  has(url: string): boolean;
  /** Takes a file in as if the streamer had uploaded it; answers why it can't be taken. */
  add(stream: Readable, given: { name: string; folder: string }): Promise<{ url: string } | Refusal>;
}

declare module '../contract' {
  interface HostServices {
    media: MediaService;
  }
}
