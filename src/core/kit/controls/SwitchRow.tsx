/*
 * A setting with its title, description and switch in one row, which takes itself out while a
 * search doesn't match its texts. The state stays with the owner and passes straight through to
 * Switch.
 */
import { type ReactNode, useId } from 'react';
import { Switch } from './Switch';
import './SwitchRow.css';
import { keepPrefixes } from '../keepPrefixes';
import { useSearchHit } from '../search/search';

interface SwitchRowProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  title: string;
  description?: ReactNode;
  disabled?: boolean;
}

export function SwitchRow({ checked, onChange, title, description, disabled }: SwitchRowProps) {
  // One id ties the parts together: the label points at the switch, and the switch at the
  // description by the same id with "-more" added.
  const id = useId();
  const hit = useSearchHit(title, description);
  // Stays below the hooks, which must run on every render.
  if (hit.hidden) return null;
  return (
    <div className="switch-row" data-search-hit={hit.active ? '' : undefined}>
      <div className="switch-row-text">
        <strong>
          <label htmlFor={id}>{keepPrefixes(title)}</label>
        </strong>
        {description && <p id={`${id}-more`}>{keepPrefixes(description)}</p>}
      </div>
      <Switch
        id={id}
        checked={checked}
        onChange={onChange}
        label={title}
        describedBy={description ? `${id}-more` : undefined}
        disabled={disabled}
      />
    </div>
  );
}
