/*
 * A button that acts as a switch and keeps no state: a press reports the opposite of checked, and
 * it turns only when the owner passes the new value back.
 */
import './Switch.css';
import { useHeldOff } from './useHeldOff';

interface SwitchProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  label?: string;
  disabled?: boolean;
  id?: string;
  /** The id of a text that says more than the label. */
  describedBy?: string;
}

export function Switch({ checked, onChange, label, disabled = false, id, describedBy }: SwitchProps) {
  // The click handler reaches the button only through held, together with disabled.
  const held = useHeldOff(disabled, { onClick: () => onChange(!checked) });
  return (
    <button
      type="button"
      role="switch"
      className="switch"
      aria-checked={checked}
      id={id}
      aria-label={label}
      aria-describedby={describedBy}
      {...held}
    >
      <span className="switch-knob" />
    </button>
  );
}
