/*
 * Draws the slots of one deck page and lets keys be opened, deleted and dragged to another slot.
 * The grid changes no data itself: it reports through its callbacks and shows whatever `page`
 * comes back. During a drag it keeps the id of the key and the slot under the pointer.
 * `FilledSlot` starts and ends the drag, while the slot elements around the keys accept the drop.
 */
import { type CSSProperties, useState } from 'react';
import { DeckKeyFace } from '@/core/deck/DeckKeyFace';
import { Icon } from '@/core/kit/drawings/Icon';
import {
  type DeckButton,
  type DeckPage,
  type DeckRows,
  padSlots,
  slotsPerPage,
} from '@/core/model/deck/deck';
import { translate } from '@/core/model/text/translate';
import { DECK_KIND_INFO, deckButtonTitle } from '../deckButtons';

interface ButtonGridProps {
  page: DeckPage;
  rows: DeckRows;
  /**
   * Asked for each filled slot on every render, so it should be a cheap lookup.
   */
  isBroken: (button: DeckButton) => boolean;
  /** A click on an empty slot has no button. */
  onOpen: (slot: number, button: DeckButton | null) => void;
  onDelete: (button: DeckButton) => void;
  /**
   * `slot` is the target. It may already hold another button, and the receiver decides what
   * becomes of that one.
   */
  onMove: (id: string, slot: number) => void;
}

/** The slots of a page as the phone shows them. A key is dragged to another slot to move it. */
export function ButtonGrid({ page, rows, isBroken, onOpen, onDelete, onMove }: ButtonGridProps) {
  // Id of the key being dragged, or null. It also marks a drag as the grid's own, because the data
  // sent along with the drag is empty.
  const [dragged, setDragged] = useState<string | null>(null);
  const [over, setOver] = useState<number | null>(null);
  // Runs after a drop and again when the browser ends the drag. The second also covers a drag that
  // is cancelled or let go outside the grid.
  const endDrag = () => {
    setDragged(null);
    setOver(null);
  };

  // Rows beyond the chosen size are cut off after padding, so buttons there stay in the page but
  // aren't drawn. The slot number is the key, which keeps each drop place the same element when
  // its button changes.
  return (
    <div className="deck-grid" style={{ '--rows': rows } as CSSProperties}>
      {padSlots(page)
        .slice(0, slotsPerPage(rows))
        .map((button, slot) => (
          // biome-ignore lint/a11y/noStaticElementInteractions: only a place to drop a key; the buttons are inside
          <div
            key={slot}
            className="deck-slot"
            data-over={over === slot ? '' : undefined}
            data-dragged={button && button.id === dragged ? '' : undefined}
            onDragOver={event => {
              // A file or a text from elsewhere is none of our keys.
              if (dragged === null) return;
              // A browser refuses drops by default; without this `onDrop` would never fire.
              event.preventDefault();
              event.dataTransfer.dropEffect = 'move';
              // This event repeats while the pointer rests on a slot, so the state is set only
              // when the slot changes.
              if (over !== slot) setOver(slot);
            }}
            onDragLeave={event => {
              // Leaving also fires when the pointer crosses from the slot to the key inside it.
              // `relatedTarget` is what is being entered, and if that is still within the slot the
              // highlight stays.
              const inside = event.currentTarget.contains(event.relatedTarget as Node | null);
              // Clears only its own highlight: if slot 3 has already taken over when slot 2
              // reports leaving, 3 stays.
              if (!inside) setOver(current => (current === slot ? null : current));
            }}
            onDrop={event => {
              if (dragged === null) return;
              event.preventDefault();
              endDrag();
              // Dropped on its own slot, a key doesn't move. On an empty slot `button` is null,
              // the ids differ, and the move goes ahead.
              if (button?.id !== dragged) onMove(dragged, slot);
            }}
          >
            {button ? (
              <FilledSlot
                button={button}
                broken={isBroken(button)}
                onOpen={() => onOpen(slot, button)}
                onDelete={() => onDelete(button)}
                onDrag={() => setDragged(button.id)}
                onDragEnd={endDrag}
              />
            ) : (
              <button
                type="button"
                className="deck-free"
                aria-label={translate('הוסף כפתור במשבצת {0}', slot + 1)}
                onClick={() => onOpen(slot, null)}
              >
                <Icon name="plus" size={18} />
              </button>
            )}
          </div>
        ))}
    </div>
  );
}

interface FilledSlotProps {
  button: DeckButton;
  broken: boolean;
  onOpen: () => void;
  onDelete: () => void;
  onDrag: () => void;
  onDragEnd: () => void;
}

/**
 * The key and its delete button are siblings, since a button can't stand inside another, and a
 * click on the × therefore doesn't open the editor. A broken key says so in its tip and
 * description; the '!' is hidden from screen readers as a repetition.
 */
function FilledSlot({ button, broken, onOpen, onDelete, onDrag, onDragEnd }: FilledSlotProps) {
  const { label, icon } = DECK_KIND_INFO()[button.kind];
  return (
    <>
      <button
        type="button"
        className="deck-key own-colors"
        draggable
        data-broken={broken ? '' : undefined}
        data-tip={broken ? translate('הכפתור לא מחובר: מה שהוא הפעיל נמחק') : label}
        aria-label={translate('ערוך: {0}', deckButtonTitle(button))}
        aria-description={broken ? translate('הכפתור לא מחובר: מה שהוא הפעיל נמחק') : undefined}
        onClick={onOpen}
        onKeyDown={event => {
          // Gives the keyboard the same deletion as the × button while the key has the focus.
          if (event.key === 'Delete') onDelete();
        }}
        onDragStart={event => {
          event.dataTransfer.effectAllowed = 'move';
          // Some browsers drag nothing that has no data.
          event.dataTransfer.setData('text/plain', '');
          // Hands the drag to the grid, which knows the moving key from its own state and not from
          // the empty drag data.
          onDrag();
        }}
        onDragEnd={onDragEnd}
      >
        <DeckKeyFace button={button} />
      </button>
      <span className="deck-kind">
        <Icon name={icon} size={12} />
      </span>
      {broken && (
        <span className="deck-broken" aria-hidden="true">
          !
        </span>
      )}
      <button
        type="button"
        className="deck-delete"
        aria-label={translate('מחק: {0}', deckButtonTitle(button))}
        data-tip={translate('מחק כפתור')}
        onClick={onDelete}
      >
        <Icon name="x" size={13} />
      </button>
    </>
  );
}
