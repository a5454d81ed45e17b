/**
 * How the deck changes. A change runs on what is stored by then, which another window may have edited meanwhile: so
 * buttons are found by their ids, and one that comes back takes nobody's place.
 */
import {
  buttonCount,
  type DeckButton,
  type DeckConfig,
  type DeckPage,
  fillEmptySlots,
  maxDeckSlots,
  padSlots,
  setSlot,
  swapSlots,
} from '@/core/model/deck/deck';

/** A button and where it stands. */
export interface Placed {
  page: string;
  slot: number;
  button: DeckButton;
}

export const onPage = (deck: DeckConfig, id: string, change: (page: DeckPage) => DeckPage): DeckConfig => ({
  ...deck,
  pages: deck.pages.map(page => (page.id === id ? change(page) : page)),
});

const mapSlots = (
  deck: DeckConfig,
  id: string,
  change: (page: DeckPage, slot: number) => DeckPage,
): DeckConfig => ({
  ...deck,
  pages: deck.pages.map(page => {
    const slot = page.buttons.findIndex(button => button?.id === id);
    return slot < 0 ? page : change(page, slot);
  }),
});

export const buttonsOf = ({ pages }: Pick<DeckConfig, 'pages'>): Placed[] =>
  pages.flatMap(page =>
    page.buttons.flatMap((button, slot) => (button ? [{ page: page.id, slot, button }] : [])),
  );

const has = (deck: DeckConfig, id: string): boolean => buttonsOf(deck).some(({ button }) => button.id === id);

/**
 * Puts buttons into their slots, or into the next free one where another button stands by now. Where their page was
 * deleted they go to another one.
 */
export function placeButtons(deck: DeckConfig, placed: readonly Placed[]): DeckConfig {
  const isFree = ({ page: id, slot }: Placed) => !deck.pages.find(page => page.id === id)?.buttons[slot];
  // One that has to move on must not push all the others out of their slots.
  const inOrder = [...placed.filter(isFree), ...placed.filter(each => !isFree(each))];
  return inOrder.reduce((so, { page: id, slot, button }) => {
    const free = so.pages.filter(page => buttonCount(page) < maxDeckSlots);
    const home = free.find(page => page.id === id) ?? free[0];
    if (!home || has(so, button.id)) return so;
    return onPage(so, home.id, page => {
      const slots = padSlots(page);
      const next = slots.findIndex((other, index) => index >= slot && !other);
      return setSlot(page, next < 0 ? slots.indexOf(null) : next, button);
    });
  }, deck);
}

/** A button that is there already changes where it stands. */
export const saveButton = (deck: DeckConfig, placed: Placed): DeckConfig =>
  has(deck, placed.button.id)
    ? mapSlots(deck, placed.button.id, (page, slot) => setSlot(page, slot, placed.button))
    : placeButtons(deck, [placed]);

export const removeButtons = (deck: DeckConfig, ids: readonly string[]): DeckConfig =>
  ids.reduce((so, id) => mapSlots(so, id, (page, slot) => setSlot(page, slot, null)), deck);

/** Two buttons change places when the slot isn't free. */
export const moveButton = (deck: DeckConfig, id: string, to: number): DeckConfig =>
  mapSlots(deck, id, (page, from) => swapSlots(page, from, to));

export const fillPage = (deck: DeckConfig, id: string, buttons: readonly DeckButton[]): DeckConfig =>
  onPage(
    deck,
    id,
    page =>
      fillEmptySlots(
        page,
        deck.rows,
        buttons.filter(button => !has(deck, button.id)),
      ).page,
  );

export function movePage(deck: DeckConfig, id: string, step: -1 | 1): DeckConfig {
  const from = deck.pages.findIndex(page => page.id === id);
  const page = deck.pages[from];
  const to = from + step;
  if (!page || to < 0 || to >= deck.pages.length) return deck;
  return { ...deck, pages: deck.pages.toSpliced(from, 1).toSpliced(to, 0, page) };
}

/** The last page stays. */
export const removePage = (deck: DeckConfig, id: string): DeckConfig =>
  deck.pages.length > 1 ? { ...deck, pages: deck.pages.filter(page => page.id !== id) } : deck;

/** Brings a page back to its place among the others, without buttons that are elsewhere by now. */
export function putPageBack(deck: DeckConfig, page: DeckPage, place: number): DeckConfig {
  if (deck.pages.some(({ id }) => id === page.id)) return deck;
  const pages = deck.pages.toSpliced(place, 0, { ...page, buttons: [] });
  return placeButtons({ ...deck, pages }, buttonsOf({ pages: [page] }));
}
