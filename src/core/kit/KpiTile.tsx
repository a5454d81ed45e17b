/*
 * Shows a labelled figure in a card, with an optional line of text and an optional trend beneath
 * it.
 */
import type { ReactNode } from 'react';
import { compactNumber, formatHe } from '../model/text/numbers';
import { Icon } from './drawings/Icon';
import type { IconName } from './drawings/iconNames';
import './Card.css';
import './KpiTile.css';
import { Sparkline, type Trend } from './drawings/Sparkline';

interface KpiTileProps {
  icon: IconName;
  label: ReactNode;
  /**
   * Shown through `compactNumber`; the tooltip has the same number through `formatHe`.
   */
  value: number;
  sub?: ReactNode;
  /**
   * Without it nothing is drawn, whereas a trend of fewer than two values shows the waiting text
   * of `Sparkline`.
   */
  trend?: Trend;
}

/** One live number. */
export function KpiTile({ icon, label, value, sub, trend }: KpiTileProps) {
  return (
    <div className="card kpi kpi-tile" data-icon={icon}>
      <div className="kpi-label">
        <Icon name={icon} size={16} />
        {label}
      </div>
      <div className="kpi-value">
        <span dir="ltr" data-tip={formatHe(value)}>
          {compactNumber(value)}
        </span>
      </div>
      {sub && <div className="kpi-sub">{sub}</div>}
      {trend && <Sparkline {...trend} />}
    </div>
  );
}
