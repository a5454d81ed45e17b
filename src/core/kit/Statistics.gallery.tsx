/*
 * Shows the number tiles, ranked lists and event icons with fixed figures. The tiles go through
 * the cases of a trend: a long one, a short one, equal values, a single value, none and zeros.
 */
import './base.css';
import { Card } from './Card';
import { EventIcon } from './drawings/EventIcon';
import { KpiTile } from './KpiTile';
import { RankList } from './RankList';

/**
 * Climbs by 9 a step from 900 with a swing of 180 around that, so the line has both waves and a
 * slope.
 */
const wave = Array.from({ length: 40 }, (_, i) => 900 + Math.round(Math.sin(i / 4) * 180 + i * 9));
/**
 * Gives 18,400, 9,200, 3,680, 1,840, 1,082 and 708, already best first as `RankList` expects. Six
 * rows against its default of five leave the last one out, and the long fourth name tests the cut.
 */
const rows = ['נועה', 'Dana_X', 'עומר', 'מלך המתנות של כל השידורים בכל הזמנים', 'מאיה', 'איתי'].map(
  (name, i) => ({ user: { id: `v${i}`, name }, value: Math.round(18_400 / (i * i + 1)) }),
);

export function Tiles() {
  // The cast is needed because the style type knows no custom properties such as `--col`. The
  // single value makes `Sparkline` show its waiting text, and the two zeros a flat line at the
  // bottom. In the second list all values are 0, so both bars have the minimum width.
  return (
    <div className="page">
      <div className="grid" style={{ '--col': '190px' } as React.CSSProperties}>
        <KpiTile
          icon="eye"
          label="צופים עכשיו"
          value={1284}
          sub="שיא 1,520"
          trend={{ values: wave, summary: '' }}
        />
        <KpiTile
          icon="heart"
          label="לייקים"
          value={123_456}
          sub="בשידור הזה"
          trend={{ values: [0, 3, 9, 4, 20, 11, 30], summary: '' }}
        />
        <KpiTile
          icon="coin"
          label="מטבעות"
          value={18_420}
          sub="96 מתנות"
          trend={{ values: [5, 5, 5], summary: '' }}
        />
        <KpiTile
          icon="user"
          label="עוקבים חדשים"
          value={37}
          sub="האחרון: נועה"
          trend={{ values: [3], summary: '' }}
        />
        <KpiTile icon="share" label="שיתופים" value={18} sub="בשידור הזה" />
        <KpiTile
          icon="chat"
          label="הודעות"
          value={0}
          sub="בצ׳אט של השידור"
          trend={{ values: [0, 0], summary: '' }}
        />
      </div>
      <div className="grid">
        <Card title="טופ מתנות" actions={<span className="badge badge-warn">מטבעות</span>}>
          <RankList rows={rows} unit="מטבעות" empty="" />
        </Card>
        <Card title="טופ לייקים" actions={<span className="badge badge-accent">לייקים</span>}>
          <RankList rows={rows.slice(0, 2).map(row => ({ ...row, value: 0 }))} unit="לייקים" empty="" />
        </Card>
        <Card title="הכי פעילים בצ׳אט">
          <RankList rows={[]} unit="הודעות" empty="מי שכותב הכי הרבה בצ׳אט יופיע כאן." />
        </Card>
      </div>
      <Card title="סוגי אירועים">
        <div className="row">
          {(
            ['gift', 'follow', 'share', 'subscribe', 'chat', 'join', 'like', 'treasure', 'donation'] as const
          ).map(type => (
            <EventIcon key={type} type={type} size={40} />
          ))}
          <EventIcon type="gift" />
        </div>
      </Card>
    </div>
  );
}
