/*
 * Draws an on/off control as a button with the switch role. It keeps no state: it turns only when
 * the owner passes a new `checked`.
 */
import './Switch.css';

interface SwitchProps {
  checked: boolean;
  /**
   * Gets the wanted state, the opposite of `checked`.
   */
  onChange: (checked: boolean) => void;
  label?: string;
  disabled?: boolean;
  id?: string;
  /** The id of a text that says more than the label. */
  describedBy?: string;
}

export function Switch({ checked, onChange, label, disabled = false, id, describedBy }: SwitchProps) {
  return (
    <button
      type="button"
      role="switch"
      className="switch"
      aria-checked={checked}
      id={id}
      aria-label={label}
      aria-describedby={describedBy}
      disabled={disabled}
      onClick={() => onChange(!checked)}
    >
      <span className="switch-knob" />
    </button>
  );
}
