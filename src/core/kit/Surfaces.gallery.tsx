/*
 * Holds four independent sample pages for the kit's surfaces: headers, cards, notices and small
 * pieces. They share no state, and their buttons change nothing here, so each page shows its
 * variants side by side as they are first drawn.
 */
import './base.css';
import { Card } from './Card';
import { Button } from './controls/Button';
import { SaveBar } from './controls/SaveBar';
import { Avatar } from './drawings/Avatar';
import { EmptyState } from './EmptyState';
import { Kbd } from './Kbd';
import { Notice } from './Notice';
import { PageHeader } from './PageHeader';
import { StatusPill } from './StatusPill';

/**
 * The second header has no actions, so that block is missing from it besides the compact class.
 */
export function Headers() {
  return (
    <div className="page">
      <PageHeader
        title="יעדים"
        description="כמה לייקים, עוקבים ומטבעות נשארו עד היעד הבא."
        actions={<Button icon="plus">יעד חדש</Button>}
      />
      <PageHeader compact title="מסך לייב" description="גוררים, משנים גודל, ורואים מיד." />
    </div>
  );
}

/**
 * The first card fills every part but the icon. The second has neither title nor actions and so no
 * head, and the third holds an `EmptyState` under a title.
 */
export function Cards() {
  return (
    <div className="page">
      <div className="grid">
        <Card
          title="כותרת"
          description="ותיאור"
          actions={<span className="badge">7</span>}
          footer={<Button>שמור</Button>}
        >
          תוכן
        </Card>
        <Card>רק תוכן</Card>
        <Card title="ריק">
          <EmptyState
            title="אין כאן כלום עדיין"
            icon="music"
            action={<Button variant="primary">הוסף</Button>}
          >
            כאן יופיעו השירים שהצופים מבקשים.
          </EmptyState>
        </Card>
      </div>
    </div>
  );
}

/**
 * The first notice names no kind and falls back to 'info'. The last one changes only the icon and
 * keeps the 'info' class. Only the 'err' one has the alert role.
 */
export function Notices() {
  return (
    <div className="page">
      <Notice>השינויים נכנסים לתוקף מההודעה הבאה.</Notice>
      <Notice kind="ok">הגיבוי נשמר.</Notice>
      <Notice kind="warn">הלינק הזה פתוח פעמיים ב-OBS.</Notice>
      <Notice kind="err">האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.</Notice>
      <Notice icon="bell">סמל אחר</Notice>
    </div>
  );
}

export function SmallPieces() {
  // Spread into the later bars with single flags changed, which gives three states: untouched,
  // changed, and changed while busy. `discard` does nothing, so the bars stay in their state when
  // used.
  const draft = { dirty: false, busy: false, discard: () => {} };
  // The empty tone stands for the plain badge: it adds no class and is labelled 'badge'. The
  // avatars cover a plain name, one that begins with an emoji, an empty one and a picture path
  // that is meant not to load.
  return (
    <div className="page">
      <div className="row">
        <StatusPill kind="idle">כבוי</StatusPill>
        <StatusPill kind="busy">מתחבר</StatusPill>
        <StatusPill kind="ok">מחובר</StatusPill>
        <StatusPill kind="live">בשידור</StatusPill>
        <StatusPill kind="err">שגיאה</StatusPill>
      </div>
      <div className="row">
        {['', 'accent', 'ok', 'warn', 'err', 'live', 'info', 'violet'].map(tone => (
          <span key={tone} className={tone ? `badge badge-${tone}` : 'badge'}>
            {tone || 'badge'}
          </span>
        ))}
        <button type="button" className="chip" aria-pressed="true">
          מתנות <span className="count">3</span>
        </button>
        <button type="button" className="chip" aria-pressed="false">
          עוקבים
        </button>
        <Kbd>Ctrl K</Kbd>
      </div>
      <div className="row">
        <Avatar name="נועה" size={48} />
        <Avatar name="🦁 Leo" size={48} />
        <Avatar name="" />
        <Avatar name="נשבר" src="/no-such-picture.png" />
      </div>
      <SaveBar draft={draft} onSave={() => {}} />
      <SaveBar draft={{ ...draft, dirty: true }} onSave={() => {}} />
      <SaveBar draft={{ ...draft, dirty: true, busy: true }} onSave={() => {}} />
    </div>
  );
}
