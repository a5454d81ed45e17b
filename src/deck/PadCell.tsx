import { memo } from 'react';
import { DeckKeyFace } from '@/core/deck/DeckKeyFace';
import type { PadButton } from '@/core/model/deck/padView';
import type { Mark } from './useMarks';

interface PadCellProps {
  button: PadButton;
  mark: Mark | undefined;
  pressed: boolean;
}

/** The element itself keeps its place while its face shrinks, or a finger at the edge would slip off. */
export const PadCell = memo(function PadCell({ button, mark, pressed }: PadCellProps) {
  const { id, label, icon, broken } = button;
  return (
    <button
      type="button"
      className="pk"
      data-id={id}
      data-mark={mark}
      data-pressed={pressed ? '' : undefined}
      data-broken={broken ? '' : undefined}
      aria-label={label || icon}
    >
      <DeckKeyFace button={button}>{mark === 'ok' && <span className="pk-done">✓</span>}</DeckKeyFace>
      {broken && <span className="pk-broken">!</span>}
    </button>
  );
});
