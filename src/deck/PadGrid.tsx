/*
 * Draws one page of the deck and turns touches and keys into presses and page turns. Both ways in
 * end in the same press function, which looks the id up in the page and does nothing for an
 * unknown id or while offline. A touch finds its button by what lies under the point on the
 * screen, a key by the element that received it.
 */
import { type CSSProperties, type KeyboardEvent, memo, useRef } from 'react';
import type { PadButton, PadPage } from '@/core/model/deck/padView';
import { PadCell } from './PadCell';
import { buttonOf } from './rules';
import type { Marks } from './useMarks';
import { useTouches } from './useTouches';

interface PadGridProps {
  page: PadPage;
  rows: number;
  marks: Marks;
  offline: boolean;
  onPress: (button: PadButton) => void;
  onTurn: (step: -1 | 1) => void;
}

/**
 * A touch or key may land on something inside a cell, so the search climbs to the nearest one. An
 * empty slot has another class and gives undefined.
 */
const idOf = (element: Element | null): string | undefined =>
  element?.closest<HTMLElement>('.pk')?.dataset.id;

/** The buttons of a page. It takes every gesture itself: the browser neither scrolls nor zooms it. */
export const PadGrid = memo(function PadGrid({ page, rows, marks, offline, onPress, onTurn }: PadGridProps) {
  const grid = useRef<HTMLDivElement>(null);
  const press = (id: string | undefined) => {
    const button = buttonOf(page, id);
    if (button && !offline) onPress(button);
  };
  const { pressed, handlers } = useTouches({
    buttonAt: (x, y) => buttonOf(page, idOf(document.elementFromPoint(x, y)))?.id,
    onPress: press,
    onTurn,
  });
  const pressByKey = (event: KeyboardEvent) => {
    // A key that is held down sends repeats; only the first one counts as a press.
    if (event.repeat || (event.key !== 'Enter' && event.key !== ' ')) return;
    // Otherwise the space bar would also scroll.
    event.preventDefault();
    press(idOf(event.target as Element));
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it follows the fingers for its buttons
    <div
      ref={grid}
      className="pad-grid"
      data-offline={offline ? '' : undefined}
      style={{ '--rows': rows } as CSSProperties}
      onContextMenu={event => event.preventDefault()}
      onKeyDown={pressByKey}
      {...handlers}
    >
      {page.buttons.map((button, slot) =>
        button ? (
          <PadCell key={slot} button={button} mark={marks[button.id]} pressed={pressed.has(button.id)} />
        ) : (
          <span key={slot} className="pk-empty" />
        ),
      )}
    </div>
  );
});
