import { type CSSProperties, useId } from 'react';
import { translate } from '@/core/model/text/translate';
import { ColorDot } from './ColorDot';
import { PickOne } from './PickOne';
import './swatches.css';

interface SwatchGroupProps {
  label: string;
  /** With a name where there is one to read aloud. */
  colors: readonly { color: string; name?: string }[];
  /** Empty for none. */
  value: string;
  onPick: (color: string) => void;
}

/** A few colours at hand, and a way to any other. */
export function SwatchGroup({ label, colors, value, onPick }: SwatchGroupProps) {
  const group = useId();
  const current = value.toLowerCase();
  return (
    <div className="swatches" role="radiogroup" aria-label={label}>
      {colors.map(({ color, name = color }) => (
        <PickOne
          key={color}
          group={group}
          className="swatch own-colors"
          style={{ '--swatch': color } as CSSProperties}
          label={name}
          checked={color === current}
          onPick={() => onPick(color)}
        />
      ))}
      <ColorDot
        any
        label={translate('{0}: צבע אחר', label)}
        tip={translate('צבע אחר')}
        value={value || '#ffffff'}
        onPick={onPick}
      />
    </div>
  );
}
