/*
 * Draws one figure as a tile, with a smaller line below it if `sub` has any text.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';

interface StatTileProps {
  icon: IconName;
  label: string;
  /**
   * Formatted by the caller, and drawn from left to right on Hebrew pages too.
   */
  value: string;
  sub?: string;
}

export const StatTile = ({ icon, label, value, sub }: StatTileProps) => (
  <div className="stat-tile">
    <span className="muted small">
      <Icon name={icon} size={15} />
      {label}
    </span>
    <strong className="tabular" dir="ltr">
      {value}
    </strong>
    {sub && <span className="dim small">{sub}</span>}
  </div>
);
