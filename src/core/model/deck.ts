/**
 * Describes the deck as plain data: a config holds pages, a page holds its slots in order, and a
 * filled slot holds a button of one of these kinds.
 */
export const deckButtonKinds = [
  'automation',
  'vip',
  'media',
  'sound',
  'tts',
  'obs',
  'wheel',
  'timer',
  'stop',
] as const;
/**
 * Derived from the list, so a kind added there joins the type.
 */
export type DeckButtonKind = (typeof deckButtonKinds)[number];

export interface DeckButton {
  id: string;
  kind: DeckButtonKind;
  target: string;
  label: string;
  icon: string;
  color: string;
  image: string;
  screen: number;
  volume: number;
  seconds: number;
}

export interface DeckPage {
  id: string;
  name: string;
  /** In slot order; trailing empty slots are not stored. */
  buttons: (DeckButton | null)[];
}

export interface DeckConfig {
  enabled: boolean;
  rows: 4 | 5 | 6;
  pages: DeckPage[];
}
