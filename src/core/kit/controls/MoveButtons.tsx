/*
 * Reports a wish to move and leaves the list itself to the owner: -1 is towards the start, 1
 * towards the end. A single entry is both first and last, so both of its buttons are disabled.
 */
import { translate } from '@/core/model/text/translate';
import type { ButtonSize } from './Button';
import { IconButton } from './IconButton';

interface MoveButtonsProps {
  isFirst: boolean;
  isLast: boolean;
  onMove: (by: -1 | 1) => void;
  size?: ButtonSize;
}

/** Move an entry of a list by one place. */
export function MoveButtons({ isFirst, isLast, onMove, size }: MoveButtonsProps) {
  return (
    <>
      <IconButton
        icon="up"
        size={size}
        label={translate('הזז למעלה')}
        disabled={isFirst}
        onClick={() => onMove(-1)}
      />
      <IconButton
        icon="down"
        size={size}
        label={translate('הזז למטה')}
        disabled={isLast}
        onClick={() => onMove(1)}
      />
    </>
  );
}
