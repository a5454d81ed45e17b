/** Live events, and what the host makes of them for the pages. */

import type { MediaFx, ScreenCardLook } from '../automations/screenLooks';

export interface LiveUser {
  /** The user name in lower case: what viewers are known by everywhere. */
  id: string;
  /** TikTok's permanent number, which outlives a change of the user name. */
  uid?: string;
  name: string;
  avatar?: string;
  follower?: boolean;
  subscriber?: boolean;
  moderator?: boolean;
  /** Level in the streamer's fan club; 0 or absent for none. */
  teamLevel?: number;
}

/** A viewer as statistics and chat lines hold them. */
export interface ChatUser extends LiveUser {
  avatar: string;
}

export interface GiftEvent {
  type: 'gift';
  user: LiveUser;
  gift: string;
  /** TikTok's number of the gift, when known. */
  giftId?: number;
  /** The value of ONE gift; the event is worth `coins` × `count`. */
  coins: number;
  count: number;
  image?: string;
  /** Id of the gift's converted animation. */
  anim?: string;
}

export type LiveEvent =
  | GiftEvent
  | { type: 'like'; user: LiveUser; count: number }
  | { type: 'follow' | 'share' | 'join' | 'subscribe'; user: LiveUser }
  | { type: 'chat'; user: LiveUser; text: string }
  | { type: 'treasure'; user: LiveUser; coins: number }
  | { type: 'donation'; user: LiveUser; amount: number; currency: string; text: string }
  | { type: 'viewers'; count: number };

export type LiveEventType = LiveEvent['type'];

/** Names of the rules and entrances that an event set off. */
export interface FiredByEvent {
  automations: string[];
  vips: string[];
}

export interface FeedItem {
  id: number;
  at: number;
  event: LiveEvent;
  fired: FiredByEvent;
  /** The stream showed or played something for it that can be shown again. */
  again?: true;
}

/** What a test of an event answers: what a live one like it would have set off. */
export interface EventOutcome extends FiredByEvent {
  games: string[];
  alert: boolean;
  points: number;
}

export type AlertKind = 'gift' | 'follow' | 'share' | 'subscribe';

export interface LiveAlert {
  /** Rises with every alert, also across a restart of the host; demos carry negative ids. */
  id: number;
  kind: AlertKind;
  user: ChatUser;
  /** For a gift its name, " ×" and the count. */
  text: string;
  /** The value of the whole alert. */
  coins: number;
  /** Always there for gifts. */
  count?: number;
  image?: string;
  /** The gift's plain name. */
  gift?: string;
  anim?: string;
  /** The streamer has it shown once more: whoever lists or adds up alerts has had it already. */
  replayed?: true;
}

/** One entrance clip for the VIP zone. */
export interface VipPlay {
  id: number | string;
  media: string;
  volume?: number;
  text: string;
}

/** One item for an action screen. */
export interface ActionPlay {
  id: number | string;
  /** 1 to 8; missing or 0 means 1. */
  screen?: number;
  kind: 'media' | 'alert';
  url: string;
  text: string;
  /** Seconds on screen; 0 or less means until the media ends. */
  duration: number;
  volume: number;
  fx?: MediaFx;
  show?: ScreenShow;
  who?: { name: string; avatar: string };
  giftImage?: string;
  /**
   * In coins, 0 for what no gift has set off: where too much waits, a small gift gives way to a greater one. What the
   * streamer has ordered, or a donor has paid for, has none and never does: whoever pressed the button was told that it will
   * be seen.
   */
  worth?: number;
  /** An automation answers viewers with it: it doesn't begin any more once those are switched off. */
  automatic?: boolean;
}

/** Which details of the viewer an action screen draws over the media. */
export interface ScreenShow {
  avatar: boolean;
  name: boolean;
  gift: boolean;
  delay: number;
  look?: ScreenCardLook;
}

/** One viewer's likes within a batch. */
export interface LikeBurst {
  id: string;
  name: string;
  avatar: string;
  count: number;
}

export interface SoundPlay {
  id: number;
  url: string;
  volume: number;
}

export interface SpeechPlay {
  id: number;
  text: string;
  voice: string;
  rate: number;
  pitch: number;
  volume: number;
  maxQueue?: number;
}

export interface TopGiftShow {
  gift: string;
  image: string;
  coins: number;
  anim?: string;
}
