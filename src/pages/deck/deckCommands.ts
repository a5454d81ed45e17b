/*
 * Carries out what the user does to the deck: asks first where much would be lost, saves, and
 * tells how it went. Each command hands a function from deck to deck to `commit`, never a finished
 * deck, because the edit runs on what is stored at that moment. Commands that delete also keep
 * what they took out, so that it can be put back. Those that answer a boolean say whether the
 * change was made, and a declined question counts as false.
 */
import { saveAndTell, type Telling } from '@/core/forms/tellSaved';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { playsOnlyWithEvent } from '@/core/model/automations/actionPlay';
import type { AppData } from '@/core/model/data/appData';
import { newId } from '@/core/model/data/ids';
import {
  buttonCount,
  clearAllPages,
  clearPage,
  type DeckButton,
  type DeckConfig,
  type DeckPage,
  type DeckRows,
  fillEmptySlots,
  totalButtonCount,
} from '@/core/model/deck/deck';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { Change } from '@/core/saving/saveQueue';
import { saveSection } from '@/core/saving/sectionSaver';
import { deckButtonTitle } from './deckButtons';
import {
  buttonsOf,
  fillPage,
  moveButton,
  movePage,
  onPage,
  type Placed,
  placeButtons,
  putPageBack,
  removeButtons,
  removePage,
  saveButton,
} from './deckEdits';
import { buttonsToFill, type FillSource } from './fillButtons';

/** Every change is saved at once, and shown before the host has it. `back` undoes it, and nothing that came after it. */
function commit(change: Change<DeckConfig>, done?: string, back?: Change<DeckConfig>): Promise<boolean> {
  const failure: Telling['failure'] = message => message || translate('השמירה נכשלה. נסה שוב.');
  // Shared by the change and its undo, so both take the same road to the `deck` section.
  const save = (edit: Change<DeckConfig>) => saveSection('deck', edit, { atOnce: true });
  // Without `back` both the undo texts and the undo edit are undefined, as for a rename or a new
  // row count.
  return saveAndTell(save, change, { done, failure, undo: back && { failure } }, back);
}

/** Removes buttons in a way that can bring them back, each to its slot. */
function commitRemoval(change: Change<DeckConfig>, done: string): Promise<boolean> {
  // Filled while the change runs, not when this is called, and read later by the undo. Both
  // closures share this one variable.
  let removed: Placed[] = [];
  return commit(
    deck => {
      // What went is found by comparing ids before and after, so any change that takes buttons out
      // will do. With a, b and c on the deck and b removed, `left` holds a and c, and `gone` holds
      // b with its page and slot. A second run on a deck without b finds nothing gone, and b's
      // place stays remembered.
      const next = change(deck);
      const left = new Set(buttonsOf(next).map(({ button }) => button.id));
      const gone = buttonsOf(deck).filter(({ button }) => !left.has(button.id));
      // It may run again where they are gone already.
      if (gone.length > 0) removed = gone;
      return next;
    },
    done,
    deck => placeButtons(deck, removed),
  );
}

const askToDelete = (body: string, confirmLabel: string): Promise<boolean> =>
  confirm({ title: translate('האם אתה בטוח שאתה רוצה למחוק?'), body, confirmLabel, danger: true });

/**
 * `place` counts from 0: a nameless page at place 0 is called page 1.
 */
export const pageTitle = ({ name }: DeckPage, place: number): string =>
  name || translate('עמוד {0}', place + 1);

export const switchDeck = (enabled: boolean): Promise<boolean> =>
  commit(
    deck => ({ ...deck, enabled }),
    enabled ? translate('הסטרים דק הופעל') : translate('הסטרים דק כובה. אף מכשיר לא יכול להפעיל דבר.'),
  );

export const setRows = (rows: DeckRows): Promise<boolean> => commit(deck => ({ ...deck, rows }));

// ---- Buttons ----

export const storeButton = (placed: Placed): Promise<boolean> =>
  commit(deck => saveButton(deck, placed), translate('הכפתור נשמר'));

export async function deleteButton(button: DeckButton): Promise<boolean> {
  // The title is wrapped by `isolateText`, as a name may run in the other direction than the
  // sentence around it.
  const agreed = await askToDelete(
    translate('הכפתור "{0}" יימחק מהלוח.', isolateText(deckButtonTitle(button))),
    translate('מחק כפתור'),
  );
  return agreed && commitRemoval(deck => removeButtons(deck, [button.id]), translate('הכפתור נמחק'));
}

/**
 * Moves within the button's own page. If the slot is taken the two swap, and an id that is gone by
 * then changes nothing.
 */
export const dropButton = (id: string, slot: number): Promise<boolean> =>
  commit(deck => moveButton(deck, id, slot));

export async function emptyPage(page: DeckPage, place: number): Promise<void> {
  // The count serves the question and the early exit. The clearing itself looks the page up by its
  // id.
  const count = buttonCount(page);
  if (count === 0) return;
  const agreed = await askToDelete(
    translate(
      'כל הכפתורים בעמוד "{0}" ({1}) יימחקו. העמוד עצמו יישאר.',
      isolateText(pageTitle(page, place)),
      count,
    ),
    translate('נקה את העמוד'),
  );
  if (agreed) await commitRemoval(deck => clearPage(deck, page.id), translate('העמוד נוקה'));
}

export async function emptyDeck(deck: DeckConfig): Promise<void> {
  const count = totalButtonCount(deck);
  if (count === 0) return;
  // Counted only for the wording: with more than one page the text adds that the pages themselves
  // stay.
  const pages = deck.pages.length;
  const body =
    pages > 1
      ? translate('כל הכפתורים ({0}) בכל {1} העמודים יימחקו. העמודים עצמם יישארו.', count, pages)
      : translate('כל הכפתורים ({0}) יימחקו.', count);
  if (await askToDelete(body, translate('מחק את כל הכפתורים')))
    await commitRemoval(clearAllPages, translate('כל הכפתורים נמחקו'));
}

/** Puts everything of a kind that isn't on the deck yet into the free slots of a page. */
export async function fillFrom(source: FillSource, page: DeckPage, data: AppData): Promise<void> {
  const { deck } = data;
  const buttons = buttonsToFill(source, deck, data);
  if (buttons.length === 0) {
    // Nothing to add can have different reasons. If some automation passes `playsOnlyWithEvent`,
    // the text says only that no more of them can be run by a button, not that all are on the
    // deck.
    if (source === 'vip') toast.info(translate('כל הכניסות כבר על הלוח'));
    else if (data.automations.some(playsOnlyWithEvent))
      toast.info(translate('אין עוד אקשנים שכפתור יכול להפעיל'));
    else toast.info(translate('כל האקשנים כבר על הלוח'));
    return;
  }
  // A trial run on the deck as given, for the numbers in the message; its page is thrown away.
  // With 5 buttons and 3 free slots `left` is 2 and `placed` is 3. The saved edit fills the page
  // again through `fillPage`.
  const { left } = fillEmptySlots(page, deck.rows, buttons);
  const placed = buttons.length - left;
  if (placed === 0) {
    toast.info(translate('אין מקום פנוי בעמוד הזה. הוסף עמוד חדש ונסה שוב.'));
    return;
  }
  const done =
    left > 0
      ? translate('נוספו {0} כפתורים. {1} לא נכנסו — הוסף עמוד ומלא שוב.', placed, left)
      : translate('נוספו {0} כפתורים', placed);
  // Includes the ids of buttons that found no room. `removeButtons` passes over ids that stand
  // nowhere, so the undo needs no exact list.
  const ids = buttons.map(({ id }) => id);
  await commit(
    current => fillPage(current, page.id, buttons),
    done,
    current => removeButtons(current, ids),
  );
}

// ---- Pages ----

/** Answers the new page's id once it is stored. */
export async function addPage(name: string): Promise<string | null> {
  // Made outside the change, so the id stays the same however often the change runs, and it is the
  // one answered below.
  const page: DeckPage = { id: newId('pg'), name, buttons: [] };
  const added = await commit(deck => ({ ...deck, pages: [...deck.pages, page] }), translate('העמוד נוסף'));
  return added ? page.id : null;
}

export const renamePage = (id: string, name: string): Promise<boolean> =>
  commit(deck => onPage(deck, id, page => ({ ...page, name })), translate('השם נשמר'));

/**
 * A step past either end leaves the order as it was.
 */
export const shiftPage = (id: string, step: -1 | 1): Promise<boolean> =>
  commit(deck => movePage(deck, id, step));

export async function deletePage(page: DeckPage, place: number): Promise<boolean> {
  const count = buttonCount(page);
  const agreed = await confirm({
    title: translate('למחוק את העמוד "{0}"?', isolateText(pageTitle(page, place))),
    body: count > 0 ? translate('{0} הכפתורים שבו יימחקו איתו.', count) : undefined,
    confirmLabel: translate('מחק עמוד'),
    danger: true,
  });
  if (!agreed) return false;
  // Starts with the page as the caller saw it. The change replaces it with the stored page and its
  // current place, so an undo restores later edits too. `commitRemoval` wouldn't do here, since it
  // brings back buttons but not their page.
  let [removed, from] = [page, place];
  return commit(
    deck => {
      const found = deck.pages.findIndex(({ id }) => id === page.id);
      // On a repeated run the page may be gone and `found` is -1; then the earlier copy must stay.
      if (found >= 0) [removed, from] = [deck.pages[found]!, found];
      return removePage(deck, page.id);
    },
    translate('העמוד נמחק'),
    deck => putPageBack(deck, removed, from),
  );
}
