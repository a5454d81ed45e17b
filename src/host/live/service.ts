/** The streamer's stop button: everything on screen and in line ends at once. */
export interface StoppingService {
  /** Tells the pages, and with them everybody here who compares times. */
  stop(): void;
  /**
   * When it was last pressed. What waits for its turn (delayed steps, queues of sounds, speech and actions)
   * falls away when it was lined up before that.
   */
  readonly at: number;
}

declare module '../contract' {
  interface HostServices {
    stopping: StoppingService;
  }
}
