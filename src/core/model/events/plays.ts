import type { ActionPlay, LiveEvent, LiveUser } from './events';

/** What can be played on a stream, and what has to be known for it. Texts come with their placeholders filled. */
export interface Playables {
  /** Media or a text on one of the action screens, after whatever waits there already. */
  clip: Omit<ActionPlay, 'id'>;
  sound: { url: string; volume: number };
  /** Read aloud in the voice that the streamer has chosen. With `maxQueue` it falls away when so many wait already. */
  speech: { text: string; maxQueue?: number };
  /** Another scene in OBS. */
  scene: { scene: string };
  /** The wheel of fortune turns for a viewer, or for the streamer. */
  spin: { viewer: LiveUser | null };
  /** Seconds for the timer; negative ones shorten it. The clock shows the viewer who has brought them. */
  time: { seconds: number; viewer?: LiveUser | null };
  /** The entrance of the VIP entry with this id. */
  entrance: { id: string };
  /** All steps of the automation with this id, in the name of a viewer where there is one. */
  rule: {
    id: string;
    viewer: LiveUser | null;
    /** Ordered by a game, which the rule's own steps may have begun. */
    byGame?: boolean;
  };
  /** Pressed in the window that is in front. */
  keys: { keys: string };
  /** `POST` sends the event along, `GET` only opens the address. */
  webhook: { url: string; method: 'POST' | 'GET'; event: LiveEvent | null; viewer?: LiveUser | null };
  /** Written into the live room's chat by the bot. */
  chat: { text: string };
  /** For a viewer; negative ones are taken away. */
  points: { points: number; viewer: LiveUser | null };
}
export type PlayableName = keyof Playables;

export type Playable = { [What in PlayableName]: { what: What } & Playables[What] }[PlayableName];
