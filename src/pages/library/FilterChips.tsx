/*
 * Draws a row of buttons with counts, one of which can be chosen; the choice itself lives with the
 * caller.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';

interface FilterChip {
  /**
   * Serves as the React key and is what onChoose reports, so it must be unique among the chips.
   */
  id: string;
  label: string;
  icon: IconName;
  count: number;
}

interface FilterChipsProps {
  label: string;
  chips: readonly FilterChip[];
  /**
   * An id that no chip has leaves them all unpressed.
   */
  chosen: string;
  onChoose: (id: string) => void;
}

export const FilterChips = ({ label, chips, chosen, onChoose }: FilterChipsProps) => (
  <nav className="row library-chips" aria-label={label}>
    {chips.map(({ id, label: text, icon, count }) => (
      <button
        key={id}
        type="button"
        className="chip"
        aria-pressed={id === chosen}
        onClick={() => onChoose(id)}
      >
        <Icon name={icon} size={16} />
        <bdi className="cut">{text}</bdi>
        <span className="dim">{count}</span>
      </button>
    ))}
  </nav>
);
