import { useState } from 'react';
import '../kit/base.css';
import { Field } from '../kit/Field';
import { builtInGifts } from '../model/gifts/builtInGifts';
import { GiftPicker } from './GiftPicker';

function Example({ label, start, error }: { label: string; start: string; error?: string }) {
  const [name, setName] = useState(start);
  const id = `g-${label.length}`;
  return (
    <Field label={label} htmlFor={id}>
      <GiftPicker id={id} value={name} onChange={setName} gifts={builtInGifts} error={error} />
    </Field>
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
        <Example label="עם שגיאה מהטופס" start="" error="בחר מתנה" />
      </div>
    </div>
  );
}
