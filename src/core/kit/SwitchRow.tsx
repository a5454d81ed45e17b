/*
 * Puts a title and an optional description beside a `Switch`, and takes part in the search of
 * settings.
 */
import type { ReactNode } from 'react';
import { Switch } from './Switch';
import './SwitchRow.css';
import { useSearchHit } from './search';

interface SwitchRowProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /**
   * A plain string, because it is also the accessible name of the switch.
   */
  title: string;
  description?: ReactNode;
  disabled?: boolean;
}

export function SwitchRow({ checked, onChange, title, description, disabled }: SwitchRowProps) {
  const hit = useSearchHit(title, description);
  // Comes after the hook, which has to run on every render.
  if (hit.hidden) return null;
  return (
    <div className="switch-row" data-search-hit={hit.active ? '' : undefined}>
      <div className="switch-row-text">
        <strong>{title}</strong>
        {description && <p>{description}</p>}
      </div>
      <Switch checked={checked} onChange={onChange} label={title} disabled={disabled} />
    </div>
  );
}
