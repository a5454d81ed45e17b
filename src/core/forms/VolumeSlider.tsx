/*
 * Shows a volume as a slider in steps of five percent and reports each move as a fraction again.
 */
import { Icon } from '../kit/drawings/Icon';
import './VolumeSlider.css';

interface VolumeSliderProps {
  id: string;
  /** From 0 to 1. */
  value: number;
  onChange: (value: number) => void;
}

export function VolumeSlider({ id, value, onChange }: VolumeSliderProps) {
  // Rounding comes before the choice of icon: 0.004 gives 0, and so the icon for no sound.
  const percent = Math.round(value * 100);
  return (
    <div className="volume">
      <Icon name={percent === 0 ? 'volumeOff' : 'volume'} size={18} />
      <input
        id={id}
        type="range"
        min={0}
        max={100}
        step={5}
        value={percent}
        aria-valuetext={`${percent}%`}
        onChange={event => onChange(Number(event.target.value) / 100)}
      />
      <span className="ltr tabular">{percent}%</span>
    </div>
  );
}
