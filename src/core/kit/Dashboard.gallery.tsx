/*
 * Lays out the kit's header, tabs, notice, form controls, cards and empty state with fixed sample
 * texts. The controlled pieces take their values from the state of `SamplePage` and write changes
 * back through their callbacks, so they respond to use, while nothing is stored or sent from here.
 * `toast` and `confirm` are plain calls made from event handlers; `Toaster`, mounted at the end of
 * the page, draws what `toast` adds, and without it the messages of the copy field and the delete
 * button would not be seen.
 */
import { Avatar } from './drawings/Avatar';
import './base.css';
import { useState } from 'react';
import { Card } from './Card';
import { Button } from './controls/Button';
import { CopyField } from './controls/CopyField';
import { Field } from './controls/Field';
import { IconButton } from './controls/IconButton';
import { NumberField } from './controls/NumberField';
import { SearchInput } from './controls/SearchInput';
import { Segmented } from './controls/Segmented';
import { SwitchRow } from './controls/SwitchRow';
import { Tabs } from './controls/Tabs';
import { EmptyState } from './EmptyState';
import { Notice } from './Notice';
import { PageHeader } from './PageHeader';
import { ConfirmHost } from './windows/ConfirmHost';
import { confirm } from './windows/confirm';
import { Toaster } from './windows/Toaster';
import { toast } from './windows/toast';

/** A page put together from the kit, to judge the pieces side by side. */
export function SamplePage() {
  // Moves the selection in the strip of tabs and nothing else: the content below is the same for
  // all three. It has to start as one of the ids in the list. The counts differ on purpose of
  // comparison: none, 4 and 0.
  const [tab, setTab] = useState('voice');
  // Holds the first half of an option pair: 'all', 'dot' or 'command'. The `Field` around this
  // control gets no `htmlFor`, so its label names the whole group instead of a single input.
  const [mode, setMode] = useState('all');
  // Starts on while `auto` starts off, so both positions of a switch are in view at once. Turning
  // it off disables none of the fields below.
  const [on, setOn] = useState(true);
  // Its row has no description, unlike the one above, which shows the height of a row with a title
  // alone.
  const [auto, setAuto] = useState(false);
  // Starts inside the 0 to 100 given to the number field as its limits.
  const [volume, setVolume] = useState(80);
  // `SearchInput` is controlled, so typed letters stay in the box only because they are written
  // back here. The three viewers below it are not filtered.
  const [text, setText] = useState('');
  // The select, the template and the speed are uncontrolled and keep their own values. The error
  // under the speed is fixed: it stays whatever is typed over the 9. The badges in the list count
  // down from the index, 1200, 870 and 540, and the names serve as keys, so they must differ from
  // each other. The answer to `confirm` arrives as a promise: yes gives a plain toast, no an info
  // one, and no viewer is removed from the list either way.
  return (
    <div className="page">
      <PageHeader
        title="הקראת צ׳אט"
        description="קול מחשב מקריא בשידור את מה שהצופים כותבים: כל ההודעות, או רק הודעות שמתחילות בפקודה."
        actions={
          <>
            <Button icon="play">נסה עכשיו</Button>
            <Button variant="primary" icon="check">
              שמור
            </Button>
          </>
        }
      />
      <Tabs
        label="מה לערוך"
        value={tab}
        onChange={setTab}
        tabs={[
          { id: 'voice', label: 'קול', icon: 'mic' },
          { id: 'who', label: 'מי מוקרא', icon: 'users', count: 4 },
          { id: 'blocked', label: 'חסומים', icon: 'lock', count: 0 },
        ]}
      />
      <Notice>השינויים נכנסים לתוקף מההודעה הבאה.</Notice>
      <div className="grid">
        <Card
          title="מה מקריאים"
          description="אפשר לשנות גם באמצע השידור"
          actions={<span className="badge badge-ok">פועל</span>}
          footer={
            <>
              <Button variant="primary">שמור</Button>
              <Button variant="ghost">בטל שינויים</Button>
            </>
          }
        >
          <SwitchRow
            checked={on}
            onChange={setOn}
            title="הקראה פעילה"
            description="הודעות חדשות מוקראות לפי הסדר"
          />
          <SwitchRow checked={auto} onChange={setAuto} title="להקריא גם אימוג׳ים" />
          <Field label="אילו הודעות">
            <Segmented
              label="אילו הודעות"
              value={mode}
              onChange={setMode}
              options={[
                ['all', 'הכל'],
                ['dot', 'נקודה'],
                ['command', 'פקודה'],
              ]}
            />
          </Field>
          <div className="row">
            <Field label="עוצמה" htmlFor="volume">
              <NumberField id="volume" value={volume} onChange={setVolume} min={0} max={100} unit="%" />
            </Field>
            <Field label="קול" htmlFor="voice">
              <select id="voice" className="input">
                <option>אסף</option>
                <option>הילה</option>
              </select>
            </Field>
          </div>
          <Field label="תבנית" htmlFor="template" hint="{שם} הוא שם הצופה">
            <input id="template" className="input" defaultValue="{שם} אומר {הודעה}" />
          </Field>
          <Field label="מהירות" error="צריך מספר בין 0.5 ל-2" htmlFor="rate">
            <input id="rate" className="input" aria-invalid defaultValue="9" />
          </Field>
        </Card>
        <Card title="הלינק לשידור" description="מדביקים ב-OBS כמקור דפדפן">
          <CopyField
            label="הלינק לאורך"
            url="http://127.0.0.1:4410/live/portrait/overlay.html"
            onCopy={() => toast('הלינק הועתק')}
          />
          <SearchInput value={text} onChange={setText} placeholder="חיפוש צופה" />
          <ul className="stack stack-sm">
            {['נועה', 'Dana_X', 'עומר'].map((name, i) => (
              <li key={name} className="row">
                <Avatar name={name} />
                <span className="grow cut">{name}</span>
                <span className="badge badge-gold ltr">{1200 - i * 330}</span>
                <IconButton icon="edit" label="ערוך" size="sm" />
                <IconButton icon="trash" label="מחק" size="sm" />
              </li>
            ))}
          </ul>
          <input type="range" aria-label="עוצמה" />
          <div className="row">
            <Button
              variant="danger"
              icon="trash"
              onClick={() =>
                void confirm({
                  title: 'למחוק את הצופה?',
                  body: 'הנקודות שלו יימחקו ואי אפשר להחזיר אותן.',
                  confirmLabel: 'מחק',
                  danger: true,
                }).then(yes => (yes ? toast('הצופה נמחק') : toast.info('לא נמחק כלום')))
              }
            >
              מחק צופה
            </Button>
            <Button variant="stop" icon="stop">
              עצור הכל
            </Button>
            <Button variant="ok" icon="check">
              מוכן
            </Button>
          </div>
        </Card>
        <Card title="מה קורה עכשיו">
          <EmptyState
            icon="bell"
            title="עוד אין אירועים"
            action={<Button icon="gift">שלח מתנת בדיקה</Button>}
          >
            כשמישהו ישלח מתנה, יעקוב או יכתוב בצ׳אט, זה יופיע כאן עם מה שזה הפעיל.
          </EmptyState>
        </Card>
      </div>
      <Toaster />
      <ConfirmHost />
    </div>
  );
}
