/*
 * Shows the form controls with sample data, so that they can be tried by hand in several states.
 * Each exported component is a page with its own `useState` values: a controlled field gets a
 * value and a setter, and what it reports comes back to it on the next render. Nothing is stored
 * beyond that, so a remount begins with the same values again. The option lists stand outside the
 * components, and several examples on a page share one.
 */
import { useState } from 'react';
import '../kit/base.css';
import { Button } from '../kit/controls/Button';
import { Icon } from '../kit/drawings/Icon';
import { Dialog } from '../kit/windows/Dialog';
import { Toaster } from '../kit/windows/Toaster';
import { toast } from '../kit/windows/toast';
import { fieldAria } from './fieldAria';
import { InputField } from './InputField';
import { MenuButton, type MenuItem } from './MenuButton';
import { ScreenPicker } from './ScreenPicker';
import { TemplateTextInput } from './TemplateTextInput';
import { type TileOption, TileRadioGroup } from './TileRadioGroup';
import { UsersField } from './UsersField';
import { VolumeSlider } from './VolumeSlider';

const triggers: TileOption<string>[] = [
  { value: 'gift_min', icon: 'coin', name: 'מתנה בשווי', hint: 'לפחות מספר מטבעות' },
  { value: 'gift_named', icon: 'gift', name: 'מתנה מסוימת', hint: 'מתנה אחת שתבחר' },
  { value: 'like', icon: 'heart', name: 'לייקים', hint: 'כל כמה לייקים' },
  { value: 'command', icon: 'keyboard', name: 'פקודה בצ׳אט', hint: 'מילה או משפט, כמו \u2068!dance\u2069' },
  { value: 'goal', icon: 'target', name: 'יעד הושג', hint: 'יעד מעמוד היעדים הגיע למטרה' },
];

/**
 * Two groups over the same options with separate state, so a choice in one leaves the other alone.
 * The first begins on 'like', which is an option; the second begins on the empty string, which
 * matches none, and so shows a group with nothing chosen.
 */
export function Tiles() {
  const [value, setValue] = useState('like');
  const [other, setOther] = useState('');
  return (
    <div className="page">
      <TileRadioGroup label="מתי האקשן רץ" value={value} onChange={setValue} options={triggers} />
      <TileRadioGroup
        label="בלי בחירה, בשלושה טורים"
        className="tiles-three"
        value={other}
        onChange={setOther}
        options={triggers}
      />
    </div>
  );
}

/**
 * Each entry only raises a toast, so the page that uses them has to render a `Toaster`. The labels
 * must differ, because `MenuButton` takes them as React keys.
 */
const items: MenuItem[] = [
  { icon: 'video', label: 'סרטון או תמונה', hint: 'מוצג במסך פעולות בשידור', run: () => toast('סרטון') },
  { icon: 'music', label: 'צליל', hint: 'קובץ שמע מהספרייה', run: () => toast('צליל') },
  { icon: 'copyPlus', label: 'שכפל', run: () => toast('שוכפל') },
  { icon: 'trash', label: 'מחק', danger: true, run: () => toast('נמחק') },
];

export function Menus() {
  const [open, setOpen] = useState(false);
  // One element placed twice, on the page and in the dialog. React mounts each place separately,
  // so the copies have their own open state and menu ids, and opening a menu in one doesn't open
  // it in the other.
  const menus = (
    <div className="row row-between">
      <MenuButton label="התחלות מוכנות" items={items}>
        <Icon name="sparkle" size={18} />
        התחלות מוכנות
      </MenuButton>
      <MenuButton label="הוסף שלב" items={items} grid variant="primary">
        <Icon name="plus" size={18} />
        הוסף שלב
      </MenuButton>
      <MenuButton label="עוד פעולות" items={items} iconOnly variant="ghost" size="sm" tip="עוד פעולות">
        <Icon name="more" size={16} />
      </MenuButton>
    </div>
  );
  return (
    <div className="page">
      {menus}
      <Button onClick={() => setOpen(true)}>אותם תפריטים בחלון</Button>
      {open && (
        <Dialog title="תפריטים בחלון" onClose={() => setOpen(false)}>
          {menus}
        </Dialog>
      )}
      <Toaster />
    </div>
  );
}

const places = [
  { token: '{שם}', hint: 'שם הצופה' },
  { token: '{מתנה}', hint: 'שם המתנה' },
  { token: '{כמות}', hint: 'כמה מתנות בקומבו' },
];
/**
 * Latin tokens for the left-to-right address field, where Hebrew ones would mix two directions in
 * one line.
 */
const addressPlaces = [
  { token: '{nickname}', hint: 'שם הצופה' },
  { token: '{coins}', hint: 'מטבעות' },
];

/**
 * The template inputs are plain children without an id, while the last field passes a function,
 * because a bare `input` must be given the id that its label points to. The address error is a
 * constant, so it stays whatever is typed. The bare input has no state here and keeps its own
 * text.
 */
export function Texts() {
  const [text, setText] = useState('תודה {שם} על {מתנה}!');
  const [address, setAddress] = useState('');
  const [name, setName] = useState('');
  return (
    <div className="page">
      <div className="grid">
        <InputField label="הטקסט" hint="מוצג על המסך">
          <TemplateTextInput value={text} onChange={setText} placeholders={places} multiline />
        </InputField>
        <InputField label="כתובת" error="הכתובת צריכה להתחיל ב-http">
          <TemplateTextInput
            value={address}
            onChange={setAddress}
            placeholders={addressPlaces}
            example="http://127.0.0.1:5730/wheel?user={nickname}"
            ltr
          />
        </InputField>
        <InputField label="שורה אחת, בלי הערה">
          <TemplateTextInput value={name} onChange={setName} placeholders={places} example="ברוך הבא {שם}" />
        </InputField>
        <InputField label="שדה רגיל" hint="עד 80 תווים">
          {id => <input id={id} className="input" {...fieldAria(id, undefined, true)} />}
        </InputField>
      </div>
    </div>
  );
}

/**
 * The map names screens 1 to 3 out of 8, so 4 to 8 appear as missing ones. Of the two sliders, one
 * starts at 0.83 and the other at 0. The users field begins empty and therefore with its error;
 * once `users` has text, `!users && …` gives false and the message goes.
 */
export function ScreensAndVolume() {
  const [screen, setScreen] = useState(2);
  const [volume, setVolume] = useState(0.83);
  const [muted, setMuted] = useState(0);
  const [users, setUsers] = useState('');
  return (
    <div className="page">
      <ScreenPicker
        value={screen}
        onChange={setScreen}
        count={8}
        screens={
          new Map([
            [1, 'visible'],
            [2, 'visible'],
            [3, 'hidden'],
          ])
        }
      />
      <div className="grid">
        <InputField label="עוצמה">
          {id => <VolumeSlider id={id} value={volume} onChange={setVolume} />}
        </InputField>
        <InputField label="מושתק">
          {id => <VolumeSlider id={id} value={muted} onChange={setMuted} />}
        </InputField>
        <UsersField
          value={users}
          onChange={setUsers}
          suggestions={['dana.levi', 'noam_live']}
          error={!users && 'בחר לפחות צופה אחד'}
        />
      </div>
    </div>
  );
}
