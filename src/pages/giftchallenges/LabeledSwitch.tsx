import { useId } from 'react';
import { Switch } from '@/core/kit/controls/Switch';

interface LabeledSwitchProps {
  label: string;
  tip?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** A switch with its name beside it, for places too small for a whole row. */
export function LabeledSwitch({ label, tip, checked, onChange }: LabeledSwitchProps) {
  const id = useId();
  return (
    <span className="gch-switch" data-tip={tip}>
      <Switch id={id} checked={checked} onChange={onChange} />
      <label htmlFor={id}>{label}</label>
    </span>
  );
}
