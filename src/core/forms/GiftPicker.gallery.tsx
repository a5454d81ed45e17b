/*
 * Shows the gift picker over the built-in gifts, once for each way a form can start it: empty,
 * chosen, partly written, unlisted, with a line for all gifts, and with an error.
 */
import { useState } from 'react';
import '../kit/base.css';
import { builtInGifts } from '../model/gifts/builtInGifts';
import { GiftPicker } from './GiftPicker';
import { InputField } from './InputField';

interface ExampleProps {
  label: string;
  start: string;
  error?: string;
  all?: string;
}

/**
 * `start` counts only on the first render. The label repeats the stored name, or a dash for none,
 * which tells a mere search from a choice.
 */
function Example({ label, start, ...picker }: ExampleProps) {
  const [name, setName] = useState(start);
  return (
    <InputField label={`${label} · ${name || '—'}`}>
      <GiftPicker value={name} onChange={setName} gifts={builtInGifts} {...picker} />
    </InputField>
  );
}

export function Gifts() {
  return (
    <div className="page">
      <div className="grid">
        <Example label="עוד לא נבחרה" start="" />
        <Example label="מתנה יקרה, נבחרה" start="lion" />
        <Example label="חלק מהשם" start="ros" />
        <Example label="לא ברשימה" start="My Own Gift" />
        <Example label="אפשר גם את כולן" start="" all="כל מתנה" />
        <Example label="עם שגיאה מהטופס" start="" error="בחר מתנה" />
      </div>
    </div>
  );
}
