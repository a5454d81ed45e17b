/** The streamer's files, for the other domains. */
export interface MediaService {
  /** Whether the file of an address like `/media/…` is still in the library. */
  has(url: string): boolean;
}

declare module '../contract' {
  interface HostServices {
    media: MediaService;
  }
}
