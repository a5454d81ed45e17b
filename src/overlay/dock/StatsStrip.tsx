/*
 * Shows the stream's totals as a row of icons with numbers, some written out by formatNumber and
 * the others passed through formatCompact.
 */
import type { ReactNode } from 'react';
import type { StatsRecord } from '@/core/model/live/stats';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';

export function StatsStrip({ stats }: { stats: StatsRecord }) {
  // The parts are read by position. The label is both the tooltip and the React key, so no two
  // figures may share one, in any language; the icon is hidden from screen readers.
  const figures: [icon: ReactNode, label: string, value: string][] = [
    ['👁️', translate('צופים'), formatNumber(stats.viewers)],
    ['❤️', translate('לייקים'), formatCompact(stats.likes)],
    [<CoinIcon key="coin" />, translate('מטבעות'), formatCompact(stats.coins)],
    ['🎁', translate('מתנות'), formatCompact(stats.gifts)],
    ['💬', translate('הודעות'), formatCompact(stats.messages)],
    ['💚', translate('עוקבים'), formatNumber(stats.follows)],
    ['🔁', translate('שיתופים'), formatNumber(stats.shares)],
  ];
  return (
    <ul className="dk-strip">
      {figures.map(([icon, label, value]) => (
        <li key={label} title={label}>
          <span aria-hidden="true">{icon}</span>
          <b>{value}</b>
        </li>
      ))}
    </ul>
  );
}
