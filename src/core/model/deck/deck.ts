/** The phone deck: pages of buttons, and how buttons move about on them. */
import { translate } from '../text/translate';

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
export type DeckButtonKind = (typeof deckButtonKinds)[number];

/** The first is a new button's. */
export const deckColors = [
  '#e11d48',
  '#ea580c',
  '#d97706',
  '#65a30d',
  '#059669',
  '#0891b2',
  '#2563eb',
  '#7c3aed',
  '#c026d3',
  '#475569',
] as const;

export const deckRowOptions = [4, 5, 6] as const;
export type DeckRows = (typeof deckRowOptions)[number];

export interface DeckButton {
  id: string;
  kind: DeckButtonKind;
  /** What it acts on: the id of a rule or entrance, a clip, a sound, a scene, the text to read. */
  target: string;
  label: string;
  icon: string;
  color: string;
  image: string;
  screen: number;
  volume: number;
  seconds: number;
}

export type DeckSlot = DeckButton | null;

export interface DeckPage {
  id: string;
  name: string;
  /** In slot order; trailing empty slots are not stored. */
  buttons: DeckSlot[];
}

export interface DeckConfig {
  enabled: boolean;
  rows: DeckRows;
  pages: DeckPage[];
}

export const defaultDeck = (): DeckConfig => ({
  enabled: false,
  rows: 4,
  pages: [{ id: 'pg-main', name: translate('ראשי'), buttons: [] }],
});

export const slotsPerPage = (rows: number): number => rows * 8;

/** With fewer rows, buttons beyond the shown slots are kept for when the rows come back. */
export const maxDeckSlots = slotsPerPage(6);

const isSlot = (index: number): boolean => Number.isInteger(index) && index >= 0 && index < maxDeckSlots;

export const padSlots = (page: DeckPage): DeckSlot[] =>
  Array.from({ length: maxDeckSlots }, (_, index) => page.buttons[index] ?? null);

const withSlots = (page: DeckPage, slots: DeckSlot[]): DeckPage => ({
  ...page,
  buttons: slots.slice(0, slots.findLastIndex(button => button !== null) + 1),
});

export function setSlot(page: DeckPage, index: number, button: DeckSlot): DeckPage {
  return isSlot(index) ? withSlots(page, padSlots(page).with(index, button)) : page;
}

export function swapSlots(page: DeckPage, from: number, to: number): DeckPage {
  if (from === to || !isSlot(from) || !isSlot(to)) return page;
  const slots = padSlots(page);
  return withSlots(page, slots.with(from, slots[to]!).with(to, slots[from]!));
}

const countButtons = (slots: readonly DeckSlot[]): number => slots.filter(button => button !== null).length;

export const hiddenButtonCount = (page: DeckPage, rows: number): number =>
  countButtons(page.buttons.slice(slotsPerPage(rows)));

export const buttonCount = (page: DeckPage): number => countButtons(page.buttons);

export const totalButtonCount = (deck: DeckConfig): number =>
  deck.pages.reduce((sum, page) => sum + buttonCount(page), 0);

/** `left` tells how many buttons found no free slot among the shown ones. */
export function fillEmptySlots(
  page: DeckPage,
  rows: number,
  buttons: readonly DeckButton[],
): { page: DeckPage; left: number } {
  const waiting = [...buttons];
  const shown = slotsPerPage(rows);
  const slots = padSlots(page).map((button, index) =>
    button === null && index < shown ? (waiting.shift() ?? null) : button,
  );
  return { page: withSlots(page, slots), left: waiting.length };
}

export const clearPage = (deck: DeckConfig, pageId: string): DeckConfig => ({
  ...deck,
  pages: deck.pages.map(page => (page.id === pageId ? { ...page, buttons: [] } : page)),
});

export const clearAllPages = (deck: DeckConfig): DeckConfig => ({
  ...deck,
  pages: deck.pages.map(page => ({ ...page, buttons: [] })),
});
