import { useId } from 'react';
import { Field } from '@/core/kit/controls/Field';
import { translate } from '@/core/model/text/translate';
import { ThemeTile } from '@/overlay/editing/ThemeTile';
import { CoinVessel } from '@/overlay/meters/vessel/CoinVessel';
import { type VesselKind, vesselKinds, vesselLabels } from '@/overlay/meters/vessel/vesselKinds';
import { defaultJarColor } from './settings';
import './VesselPicker.css';

interface VesselPickerProps {
  value: VesselKind;
  /** The same function as long as it does the same: else all vessels are drawn anew. */
  onPick: (vessel: string) => void;
}

const coins = Array.from({ length: 18 }, (_, index) => ({ id: index + 1 }));

const draw = (vessel: string) => (
  <CoinVessel vessel={vessel as VesselKind} items={coins} color={defaultJarColor} />
);

/** The shapes of the jar side by side, each with a few coins in it. */
export function VesselPicker({ value, onPick }: VesselPickerProps) {
  const group = useId();
  return (
    <Field label={translate('צורה')}>
      <div className="cj-shapes" role="radiogroup" aria-label={translate('צורת הצנצנת')}>
        {vesselKinds.map(vessel => (
          <ThemeTile
            key={vessel}
            group={group}
            theme={{ id: vessel, name: vesselLabels()[vessel] }}
            checked={vessel === value}
            onPick={onPick}
            draw={draw}
          />
        ))}
      </div>
    </Field>
  );
}
