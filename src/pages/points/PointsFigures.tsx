/*
 * Shows four figures above the points table: viewers, points earned, coins received and the
 * leader. The totals come ready from the host and cover all viewers, while the leader and the
 * count of recent activity are worked out from the viewers listed in `page`. That list must be
 * sorted by points, highest first, because the leader is simply its first entry.
 */
import type { ReactNode } from 'react';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import { formatHe } from '@/core/model/text/numbers';
import { translate, wordAfter } from '@/core/model/text/translate';
import type { ViewerPage, ViewerRecord } from '@/core/model/viewers/viewers';
import { severalOf } from './rates';

/**
 * 24 hours in milliseconds, the unit `lastSeen` is compared in.
 */
const dayMs = 86_400_000;
/** As many as the host lists at a time. */
const mostListed = 200;

interface PointsFiguresProps {
  /** The viewers with the most points; null until they are known. */
  page: ViewerPage | null;
  unit: string;
}

export function PointsFigures({ page, unit }: PointsFiguresProps) {
  // Until the page is known the list is empty and the total 0; the viewers figure then shows a
  // dash in place of a number.
  const viewers = page?.viewers ?? [];
  const total = page?.total ?? 0;
  // A first viewer with 0 points is no leader, so after a reset the figure shows a dash.
  const first = viewers[0]?.points ? viewers[0] : null;
  const most = formatHe(Math.round(first?.points ?? 0));
  return (
    <div className="points-figures">
      <Figure label={translate('צופים במאגר')} value={page ? formatHe(total) : '—'}>
        {activeText(viewers, total)}
      </Figure>
      <Figure
        label={translate('{0} שנצברו', severalOf(unit))}
        value={formatHe(Math.round(page?.totals.points ?? 0))}
      >
        {translate('אצל כל הצופים')}
      </Figure>
      <Figure label={translate('מטבעות שהתקבלו')} value={formatHe(page?.totals.coins ?? 0)}>
        {translate('מאז שהתחלת לשדר עם TAVRO')}
      </Figure>
      <Figure
        label={translate('במקום הראשון')}
        value={
          first ? (
            <span className="points-first">
              <Avatar src={first.avatar} name={first.name} size={32} />
              <ViewerName name={first.name} />
            </span>
          ) : (
            '—'
          )
        }
      >
        {first ? `${most} ${wordAfter(most, unit)}` : translate('עוד אין מובילים')}
      </Figure>
    </div>
  );
}

const Figure = ({ label, value, children }: { label: string; value: ReactNode; children: ReactNode }) => (
  <div className="card points-figure">
    <span className="muted small">{label}</span>
    <strong>{value}</strong>
    <span className="dim small">{children}</span>
  </div>
);

/**
 * Counts only the viewers in the list. When there are more than that, the text says so: with 950
 * viewers, 200 of them listed and 37 seen lately, it reads 37 out of the top 200.
 */
function activeText(viewers: readonly ViewerRecord[], total: number): string {
  // Seen 23 hours ago counts; exactly 24 hours ago no longer does.
  const active = formatHe(viewers.filter(({ lastSeen }) => Date.now() - lastSeen < dayMs).length);
  return total > viewers.length
    ? translate('{0} היו פעילים ב-24 השעות האחרונות (מתוך {1} המובילים)', active, mostListed)
    : translate('{0} היו פעילים ב-24 השעות האחרונות', active);
}
