/*
 * Runs the editing of the deck's pages: which page is shown, which button is open in the editor,
 * and whether a page is being named. Pages and buttons themselves come from `data.deck`, and
 * changes go out through the deck commands. A click in the grid fills `opened`, which puts up
 * `ButtonEditor`; the toolbar sets `naming`, which puts up `PageNameDialog`. The shown page is
 * kept by id and turned into a place on each render, so it survives reordering.
 */
import { memo, useMemo, useState } from 'react';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Segmented } from '@/core/kit/controls/Segmented';
import { Notice } from '@/core/kit/Notice';
import { useMediaLibrary } from '@/core/media/library';
import type { AppData } from '@/core/model/data/appData';
import {
  buttonCount,
  type DeckButton,
  type DeckRows,
  deckRowOptions,
  hiddenButtonCount,
  maxDeckSlots,
  slotsPerPage,
  totalButtonCount,
} from '@/core/model/deck/deck';
import { isBrokenButton } from '@/core/model/deck/deckButton';
import { translate } from '@/core/model/text/translate';
import { newDeckButton } from '../deckButtons';
import {
  addPage,
  deleteButton,
  deletePage,
  dropButton,
  emptyDeck,
  emptyPage,
  fillFrom,
  renamePage,
  setRows,
  storeButton,
} from '../deckCommands';
import { ButtonEditor } from '../editor/ButtonEditor';
import { ButtonGrid } from './ButtonGrid';
import { PageNameDialog } from './PageNameDialog';
import { mostPages, PageToolbar } from './PageToolbar';

/**
 * What the editor works on, fixed at the moment of the click. The page's id is kept along with the
 * slot, so saving aims at the page where the click was made, whichever one is shown by then.
 */
interface Opened {
  page: string;
  slot: number;
  button: DeckButton;
  /**
   * True when the slot was empty, in which case `button` was made for the editor and isn't in the
   * deck until it is saved.
   */
  isNew: boolean;
}

interface ButtonsCardProps {
  data: AppData;
  /** Of OBS; empty while it isn't connected. */
  scenes: readonly string[];
}

/** The pages of buttons that the phone shows. Drawn only when the setup changes, not with each gift. */
export const ButtonsCard = memo(function ButtonsCard({ data, scenes }: ButtonsCardProps) {
  const { deck, automations, vips } = data;
  const { pages, rows } = deck;
  const [pageId, setPageId] = useState(pages[0]?.id ?? '');
  const [opened, setOpened] = useState<Opened | null>(null);
  // Tells the single name dialog which of its two jobs it has; null keeps it closed.
  const [naming, setNaming] = useState<'new' | 'rename' | null>(null);
  const { files } = useMediaLibrary();

  // If the remembered id is no longer among the pages, `findIndex` gives -1 and the first page is
  // shown instead.
  const index = Math.max(
    0,
    pages.findIndex(({ id }) => id === pageId),
  );
  const page = pages[index];
  // The ids of the broken buttons are collected once per page, so the grid only looks them up.
  // Empty slots and working buttons return an empty array, which `flatMap` drops. `files` is a
  // dependency because a change in the media library can alter the answer.
  const broken = useMemo(
    () =>
      new Set(
        page?.buttons.flatMap(button =>
          button && isBrokenButton(button, automations, vips, files) ? button.id : [],
        ),
      ),
    [page, automations, vips, files],
  );
  // Stands after the hooks, which React needs in the same order on every render. That is also why
  // the memo above allows for a missing page.
  if (!page) return null;
  // Buttons of this page in rows that the current size doesn't show. They are kept, and the notice
  // below tells of them.
  const hidden = hiddenButtonCount(page, rows);
  const total = totalButtonCount(deck);

  const remove = async () => {
    // Picks the neighbour to show before the page goes. With pages A, B, C, deleting B leaves [A,
    // C] and takes place 0, so A; deleting A takes B, and deleting C takes B as well.
    const next = pages.filter(({ id }) => id !== page.id)[Math.max(0, index - 1)];
    // The view moves only when the deletion went through, so a refused one leaves the user on the
    // same page.
    if ((await deletePage(page, index)) && next) setPageId(next.id);
  };
  const name = async (text: string) => {
    setNaming(null);
    // `naming` still has the value of this render, so closing the dialog one line earlier doesn't
    // disturb the choice between renaming and adding.
    if (naming === 'rename') return void renamePage(page.id, text);
    const added = await addPage(text);
    // `addPage` gives the new page's id, which is then shown. Without one the view stays where it
    // is.
    if (added) setPageId(added);
  };

  return (
    <Card
      title={translate('הכפתורים')}
      description={translate(
        'לחץ על משבצת כדי להוסיף או לערוך כפתור. גרור כפתור למשבצת אחרת כדי להזיז אותו. ה-× בפינה מוחק אותו.',
      )}
      actions={
        <Segmented<DeckRows>
          label={translate('גודל הלוח')}
          value={rows}
          options={deckRowOptions.map(count => [count, translate('{0} כפתורים', slotsPerPage(count))])}
          onChange={count => count !== rows && void setRows(count)}
        />
      }
      footer={
        <>
          <span className="grow small dim">
            {translate(
              'סך הכל {0} כפתורים בלוח. אפשר עד {1} עמודים, ועד {2} כפתורים בכל עמוד.',
              total,
              mostPages,
              maxDeckSlots,
            )}
          </span>
          {pages.length > 1 && (
            <Button
              size="sm"
              variant="ghost"
              disabled={buttonCount(page) === 0}
              onClick={() => void emptyPage(page, index)}
            >
              {translate('נקה את העמוד הזה')}
            </Button>
          )}
          <Button size="sm" variant="danger" disabled={total === 0} onClick={() => void emptyDeck(deck)}>
            {translate('מחק את כל הכפתורים')}
          </Button>
        </>
      }
    >
      <PageToolbar
        pages={pages}
        index={index}
        onShow={setPageId}
        onAdd={() => setNaming('new')}
        onRename={() => setNaming('rename')}
        onDelete={() => void remove()}
        onFill={source => void fillFrom(source, page, data)}
      />
      {hidden > 0 && (
        <Notice kind="warn">
          {translate(
            '{0} כפתורים בעמוד הזה נמצאים בשורות שמוסתרות בגודל הנוכחי. הגדל את הלוח כדי לראות אותם.',
            hidden,
          )}
        </Notice>
      )}
      <ButtonGrid
        key={page.id}
        page={page}
        rows={rows}
        isBroken={({ id }) => broken.has(id)}
        onOpen={(slot, button) =>
          setOpened({
            page: page.id,
            slot,
            button: button ?? newDeckButton('automation'),
            isNew: button === null,
          })
        }
        onDelete={button => void deleteButton(button)}
        onMove={(id, slot) => void dropButton(id, slot)}
      />
      {opened && (
        <ButtonEditor
          key={opened.button.id}
          initial={opened.button}
          isNew={opened.isNew}
          data={data}
          scenes={scenes}
          onSave={button => storeButton({ page: opened.page, slot: opened.slot, button })}
          onDelete={() => deleteButton(opened.button)}
          onClose={() => setOpened(null)}
        />
      )}
      {naming && (
        <PageNameDialog
          title={naming === 'new' ? translate('עמוד חדש') : translate('שינוי שם לעמוד')}
          initial={naming === 'new' ? translate('עמוד {0}', pages.length + 1) : page.name}
          onSave={text => void name(text)}
          onClose={() => setNaming(null)}
        />
      )}
    </Card>
  );
});
