/*
 * Draws the slider for the board's loudness on the stream. It holds no value itself: a move is
 * passed to `onChange` as a number, since the input yields text, and shows once it comes back
 * through `value`.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import { translate } from '@/core/model/text/translate';

interface BoardVolumeProps {
  /** From 0 to 100. */
  value: number;
  onChange: (value: number) => void;
}

export function BoardVolume({ value, onChange }: BoardVolumeProps) {
  return (
    <div className="board-volume">
      <Icon name="volume" size={18} />
      <span>{translate('עוצמה בשידור')}</span>
      <input
        type="range"
        min={0}
        max={100}
        aria-label={translate('עוצמת לוח הצלילים בשידור')}
        aria-valuetext={`${value}%`}
        value={value}
        onChange={event => onChange(Number(event.target.value))}
      />
      <span className="ltr tabular">{value}%</span>
    </div>
  );
}
