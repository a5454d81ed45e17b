/*
 * Checks the rules for editing a deck as plain functions on plain data, without drawing anything.
 * The decks are built by `deckOf` and compared through `standing`, which writes each button as id,
 * page and slot, so an expectation reads like a map of the deck. Several cases play out two
 * windows at work: one change is computed from an older deck and then applied to a newer one.
 */
import { expect, test } from 'vitest';
import type { AppData } from '@/core/model/data/appData';
import { type DeckConfig, deckColors, defaultDeck, setSlot } from '@/core/model/deck/deck';
import { DECK_EMOJI, deckButtonTitle, newDeckButton } from './deckButtons';
import {
  buttonsOf,
  fillPage,
  moveButton,
  movePage,
  placeButtons,
  putPageBack,
  removeButtons,
  removePage,
  saveButton,
} from './deckEdits';
import { changeKind, chooseTarget, readyToSave } from './editor/edits';
import { buttonsToFill } from './fillButtons';

/**
 * The extra fields are spread last and so win over the defaults, which lets a test change the kind
 * or the label.
 */
const button = (id: string, fields = {}) => ({ ...newDeckButton('tts'), id, label: id, ...fields });
/** Pages `p0`, `p1`, … with buttons in their slots. */
const deckOf = (...pages: Record<number, string>[]): DeckConfig => ({
  ...defaultDeck(),
  pages: pages.map((slots, place) =>
    Object.entries(slots).reduce((page, [slot, id]) => setSlot(page, Number(slot), button(id)), {
      id: `p${place}`,
      name: '',
      buttons: [],
    } as DeckConfig['pages'][number]),
  ),
});
const standing = (deck: DeckConfig) =>
  buttonsOf(deck).map(({ page, slot, button }) => `${button.id}@${page}.${slot}`);

test('what another window has done meanwhile stays, and no button is there twice', () => {
  const deck = deckOf({ 0: 'a', 1: 'b', 47: 'z' }, { 5: 'c' });
  // Takes a, b and z with the places they had, as if they had been deleted and were now to be
  // brought back.
  const removed = buttonsOf(deck).filter(({ button }) => button.id !== 'c');
  // The deck as it is by then: slot 0 has a new button, and b is back already in another slot.
  const since = deckOf({ 0: 'new', 2: 'b' }, { 5: 'c' });
  // Slot 0 is taken, so a moves on to 1. The b that already stands in slot 2 is left there and not
  // added again, and z finds its slot 47 free.
  expect(standing(placeButtons(since, removed))).toEqual([
    'new@p0.0',
    'a@p0.1',
    'b@p0.2',
    'z@p0.47',
    'c@p1.5',
  ]);
  // Only the one whose slot is taken moves on.
  expect(standing(placeButtons(deckOf({ 0: 'new' }), buttonsOf(deckOf({ 0: 'a', 1: 'b', 2: 'c' }))))).toEqual(
    ['new@p0.0', 'b@p0.1', 'c@p0.2', 'a@p0.3'],
  );
  // Behind the last slot it goes on at the first free one.
  expect(standing(placeButtons(deck, [{ page: 'p0', slot: 47, button: button('x') }]))).toContain('x@p0.2');
  // Its page was deleted while it was edited.
  expect(standing(saveButton(since, { page: 'gone', slot: 3, button: button('x') }))).toContain('x@p0.3');

  // Edited here, moved there.
  const saved = saveButton(deck, { page: 'p0', slot: 0, button: button('c', { label: 'C' }) });
  // Saving c to slot 0 of the first page neither moves it there nor pushes a out. It is found by
  // its id on the second page and changed in place.
  expect(standing(saved)).toEqual(standing(deck));
  expect(saved.pages[1]!.buttons[5]!.label).toBe('C');
  // An id that isn't in the deck is passed over without an error.
  expect(standing(removeButtons(since, ['b', 'c', 'gone']))).toEqual(['new@p0.0']);
  // Moving onto a taken slot swaps the two: b goes to 0 and a to b's old slot 1.
  expect(standing(moveButton(deck, 'b', 0))).toEqual(['b@p0.0', 'a@p0.1', 'z@p0.47', 'c@p1.5']);
});

test('a deleted page comes back to its place with the buttons that are nowhere else', () => {
  const deck = deckOf({ 0: 'a' }, { 1: 'b', 2: 'c' }, { 0: 'd' });
  const without = removePage(deck, 'p1');
  // While p1 is gone, its button c is saved to slot 7 of p2.
  const since = saveButton(without, { page: 'p2', slot: 7, button: button('c') });
  // The page returns at place 1 with b alone, because c already stands on p2 and would otherwise
  // be there twice.
  const back = putPageBack(since, deck.pages[1]!, 1);
  expect(standing(back)).toEqual(['a@p0.0', 'b@p1.1', 'd@p2.0', 'c@p2.7']);
  // `toBe` asks for the very same object: putting back a page that is already there changes
  // nothing.
  expect(putPageBack(back, deck.pages[1]!, 1)).toBe(back);
  // A deck keeps at least one page, even when its only one is removed.
  expect(removePage(deckOf({}), 'p0').pages).toHaveLength(1);
  expect(movePage(deck, 'p0', 1).pages.map(({ id }) => id)).toEqual(['p1', 'p0', 'p2']);
  // A step beyond either end leaves the order as it was.
  expect([movePage(deck, 'p0', -1), movePage(deck, 'p2', 1)]).toEqual([deck, deck]);
});

test('a page is filled with what is on no page yet, each group of rules in its colour', () => {
  // Gives the rules a0 to a4 the groups x, y, x, none and x, so that repeated and missing groups
  // are both covered.
  const rules = ['x', 'y', 'x', '', 'x'].map((group, place) => ({
    id: `a${place}`,
    name: `Rule ${place}`,
    group,
    // Without a gift there is nobody to thank: no button can play the last one.
    actions: [{ type: 'tts', text: place < 4 ? '' : 'תודה על {מתנה}' }],
  }));
  const vips = Array.from({ length: 5 }, (_, place) => ({
    id: `v${place}`,
    name: '',
    handle: place ? `noa${place}` : '',
  }));
  const data = { automations: rules, vips } as unknown as AppData;
  const deck = deckOf({ 0: 'a' }, {});
  // a0 now has a button on the second page, so it must not be offered again when the first page is
  // filled.
  deck.pages[1] = setSlot(deck.pages[1]!, 45, button('hidden', { kind: 'automation', target: 'a0' }));
  const found = buttonsToFill('automation', deck, data);
  // a0 is in use and a4 needs a gift, which leaves three. Group x holds the first colour through
  // a0 although that rule is skipped, y gets the second, and the rule without a group the third.
  expect(found.map(({ target, label, color }) => [target, label, color])).toEqual([
    ['a1', 'Rule 1', deckColors[1]],
    ['a2', 'Rule 2', deckColors[0]],
    ['a3', 'Rule 3', deckColors[2]],
  ]);
  const entrances = buttonsToFill('vip', deck, data);
  // The first entrance has neither name nor handle and falls back to the general word.
  expect(entrances.map(({ label }) => label)).toEqual(['כניסה', 'noa1', 'noa2', 'noa3', 'noa4']);
  // Entrances go round four colours beginning at place 5, so the fifth one is back at 5.
  expect(entrances.map(({ color }) => deckColors.indexOf(color as never))).toEqual([5, 6, 7, 8, 5]);
  const filled = fillPage(deck, 'p0', found);
  // Five are the button a, the one for a0 on the second page, and the three that were found.
  expect(buttonsOf(filled)).toHaveLength(5);
  // Sent a second time, it adds nothing.
  expect(fillPage(filled, 'p0', found)).toEqual(filled);
});

test('a new button is called what it runs until the streamer names it', () => {
  const fresh = newDeckButton('automation');
  // A name taken over from a target is cut to 40 characters.
  expect(chooseTarget(fresh, 'a1', 'x'.repeat(60), false).label).toHaveLength(40);
  // With the last argument true the label counts as the streamer's own, and choosing a target
  // doesn't replace it.
  expect(chooseTarget({ ...fresh, label: 'Mine' }, 'a1', 'Rule', true).label).toBe('Mine');
  // The target of the old kind is dropped, since stopping needs none, and icon and label become
  // those of the new kind.
  const stop = changeKind({ ...fresh, target: 'a1', label: 'Rule' }, 'stop', false);
  expect(stop).toMatchObject({ target: '', icon: '🛑', label: 'עצור הכל' });
  // Here the icon and label are the streamer's own and outlast the change of kind; only the
  // timer's 60 seconds are filled in.
  expect(changeKind({ ...stop, icon: '🦁', label: 'Mine' }, 'timer', true)).toMatchObject({
    icon: '🦁',
    label: 'Mine',
    seconds: 60,
  });
  // A length that is already set, here 5 seconds, isn't replaced by the 60 of the case above.
  expect(changeKind({ ...fresh, icon: '', seconds: 5 }, 'timer', false)).toMatchObject({
    icon: '⏱️',
    seconds: 5,
  });
  // Saving trims the outer spaces, and an icon of nothing but a space becomes no icon.
  expect(readyToSave({ ...newDeckButton('tts'), label: ' a ', icon: ' ', target: ' b ' })).toMatchObject({
    label: 'a',
    icon: '',
    target: 'b',
  });
  // An OBS scene is addressed by its exact name, in which outer spaces count, so this target isn't
  // trimmed.
  expect(readyToSave({ ...newDeckButton('obs'), target: ' Pause ' }).target).toBe(' Pause ');
  // With a blank label and no icon, the title falls back to the word for the button's kind.
  expect(deckButtonTitle({ ...fresh, label: ' ', icon: '' })).toBe('אקשן');
  // The set drops repeats, so a duplicate put in place of one of the emoji makes this fail.
  expect(new Set(DECK_EMOJI).size).toBe(24);
});
