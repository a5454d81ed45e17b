/** A message that the streamer or a moderator has pinned to the chat during the stream. */
export interface ChatPin {
  text: string;
  /** Who pinned it. */
  user: { name: string };
  until: number;
}

declare module '../live/live' {
  interface Feeds {
    chatPin?: { pin: ChatPin | null };
  }
}

export const pinnedForMs = 10 * 60_000;
export const longestPin = 200;
