/*
 * Shows the inputs inside their labelled fields, and a small settings search. Number fields report
 * into state and the hints print what was reported, so the difference between what is typed and
 * what is handed on can be seen. In the search, the typed query goes down through SearchContext,
 * and the rows and fields below it decide for themselves whether to stay.
 */
import { useState } from 'react';
import '../base.css';
import { Card } from '../Card';
import { SearchContext } from '../search/search';
import { CopyField } from './CopyField';
import { Field } from './Field';
import { NumberField } from './NumberField';
import { SearchInput } from './SearchInput';
import { SwitchRow } from './SwitchRow';

/**
 * Each htmlFor repeats the id of the input inside, which ties the label to it. The volume field
 * has no htmlFor, so Field becomes a group named by its label, and the range input needs an
 * aria-label of its own.
 */
export function Fields() {
  return (
    <div className="page">
      <div className="grid">
        <Field label="שם המשתמש" htmlFor="g-name" hint="כמו ב-TikTok, בלי רווחים">
          <input id="g-name" className="input ltr" placeholder="tiktok_user" />
        </Field>
        <Field label="עם שגיאה" htmlFor="g-error" error="יש שדה שצריך למלא">
          <input id="g-error" className="input" aria-invalid />
        </Field>
        <Field label="נעול" htmlFor="g-off">
          <input id="g-off" className="input" disabled defaultValue="לא משתנה" />
        </Field>
        <Field label="רשימה" htmlFor="g-list">
          <select id="g-list" className="input">
            <option>ראשון</option>
            <option>שני</option>
          </select>
        </Field>
        <Field label="טקסט ארוך" htmlFor="g-area">
          <textarea id="g-area" className="input" placeholder="ברוכים הבאים, {שם}" />
        </Field>
        <Field label="צבע" htmlFor="g-color">
          <input id="g-color" type="color" defaultValue="#ff2d55" />
        </Field>
        <Field label="עוצמה" hint="80%">
          <input type="range" aria-label="עוצמה" defaultValue={80} />
        </Field>
      </div>
    </div>
  );
}

export function NumberFields() {
  // Typing 5 leaves the hint at 20, since 5 is below min. Leaving the field brings it up to 10,
  // and only then does the hint change.
  const [seconds, setSeconds] = useState(20);
  const [rate, setRate] = useState(0.2);
  return (
    <div className="page">
      <div className="row">
        <Field label="בין 10 ל-60" htmlFor="g-seconds" hint={`נמסר: ${seconds}`}>
          <NumberField id="g-seconds" value={seconds} onChange={setSeconds} min={10} max={60} unit="שניות" />
        </Field>
        <Field label="צעדים של 0.1" htmlFor="g-rate" hint={`נמסר: ${rate}`}>
          <NumberField id="g-rate" value={rate} onChange={setRate} step={0.1} />
        </Field>
      </div>
    </div>
  );
}

/**
 * onCopy is empty, so the button copies nothing here; selecting the address on focus or click is
 * the field's own work.
 */
export function CopyFields() {
  return (
    <div className="page">
      <CopyField
        label="הלינק לאורך"
        url="http://127.0.0.1:4410/live/portrait/overlay.html"
        onCopy={() => {}}
      />
    </div>
  );
}

/** Type "עוצמה" or "קול" and watch the rest leave. */
export function SettingsSearch() {
  // Text is matched against label and hint of the field, and title and description of the switch
  // row.
  const [query, setQuery] = useState('');
  return (
    <div className="page">
      <SearchInput value={query} onChange={setQuery} placeholder="חיפוש הגדרה" />
      <SearchContext value={query}>
        <Card>
          <SwitchRow checked onChange={() => {}} title="צלילים" description="קול לכל מתנה" />
          <Field label="עוצמה" hint="כמה חזק">
            <input type="range" aria-label="עוצמה" />
          </Field>
        </Card>
      </SearchContext>
    </div>
  );
}
