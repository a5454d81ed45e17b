/*
 * Draws one option as a list item and keeps no state of its own. The text and slice come in as
 * props, and typing, pasting, moving and deleting go out through callbacks, so whoever holds the
 * list decides what becomes of it. A row knows its place just from index and isLast, which set the
 * number, the two arrows and the colour of the dot.
 */
import type { ReactNode } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { translate } from '@/core/model/text/translate';
import { paletteColor } from './sliceColor';
import { longestOption, type WheelOption } from './wheelForm';

interface WheelSliceRowProps {
  option: WheelOption;
  index: number;
  /**
   * Besides blocking the move down, this reaches paletteColor. With five options the last has
   * index 4, and 4 % 4 would give it the first option's colour, so it takes entry 2 instead.
   */
  isLast: boolean;
  canDelete: boolean;
  onText: (text: string) => void;
  /** Answers whether the text was taken as a list; an ordinary paste goes into the box. */
  onPaste: (text: string) => boolean;
  onMove: (by: 1 | -1) => void;
  onDelete: () => void;
  children?: ReactNode;
}

/** One option of the wheel: its text and its place. */
export function WheelSliceRow({
  option: { text, slice },
  index,
  isLast,
  canDelete,
  onText,
  onPaste,
  onMove,
  onDelete,
  children,
}: WheelSliceRowProps) {
  // Counted from 1 for people; the callbacks and the palette go by the index from 0.
  const number = index + 1;
  return (
    <li>
      <div className="wheel-option-main">
        <i
          className="wheel-dot own-colors"
          style={{ background: slice.color || paletteColor(index, isLast)[0] }}
        />
        <span className="dim small tabular">{number}</span>
        <input
          className="input grow"
          dir={text ? 'auto' : undefined}
          aria-label={translate('אפשרות {0}', number)}
          placeholder={translate('כתוב אפשרות…')}
          maxLength={longestOption}
          value={text}
          onChange={event => onText(event.target.value)}
          onPaste={event => {
            // Without preventDefault, a list that has already been spread over several options
            // would be inserted into this box as well.
            if (onPaste(event.clipboardData.getData('text'))) event.preventDefault();
          }}
        />
        <IconButton
          size="sm"
          icon="up"
          label={translate('הזז את אפשרות {0} למעלה', number)}
          disabled={index === 0}
          onClick={() => onMove(-1)}
        />
        <IconButton
          size="sm"
          icon="down"
          label={translate('הזז את אפשרות {0} למטה', number)}
          disabled={isLast}
          onClick={() => onMove(1)}
        />
        <IconButton
          size="sm"
          icon="trash"
          label={translate('מחק את אפשרות {0}', number)}
          disabled={!canDelete}
          onClick={onDelete}
        />
      </div>
      {children}
    </li>
  );
}
