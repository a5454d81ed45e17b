import { useState } from 'react';
import '../kit/base.css';
import { Button } from '../kit/Button';
import { Dialog } from '../kit/Dialog';
import { Icon } from '../kit/Icon';
import { Toaster } from '../kit/Toaster';
import { toast } from '../kit/toast';
import { AutoField } from './AutoField';
import { fieldAria } from './fieldAria';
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

const items: MenuItem[] = [
  { icon: 'video', label: 'סרטון או תמונה', hint: 'מוצג במסך פעולות בשידור', run: () => toast('סרטון') },
  { icon: 'music', label: 'צליל', hint: 'קובץ שמע מהספרייה', run: () => toast('צליל') },
  { icon: 'copyPlus', label: 'שכפל', run: () => toast('שוכפל') },
  { icon: 'trash', label: 'מחק', danger: true, run: () => toast('נמחק') },
];

export function Menus() {
  const [open, setOpen] = useState(false);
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
const addressPlaces = [
  { token: '{nickname}', hint: 'שם הצופה' },
  { token: '{coins}', hint: 'מטבעות' },
];

export function Texts() {
  const [text, setText] = useState('תודה {שם} על {מתנה}!');
  const [address, setAddress] = useState('');
  const [name, setName] = useState('');
  return (
    <div className="page">
      <div className="grid">
        <AutoField id="k-text" label="הטקסט" hint="מוצג על המסך">
          <TemplateTextInput id="k-text" value={text} onChange={setText} placeholders={places} multiline />
        </AutoField>
        <AutoField id="k-url" label="כתובת" error="הכתובת צריכה להתחיל ב-http">
          <TemplateTextInput
            id="k-url"
            value={address}
            onChange={setAddress}
            placeholders={addressPlaces}
            example="http://127.0.0.1:5730/wheel?user={nickname}"
            ltr
            error="הכתובת צריכה להתחיל ב-http"
          />
        </AutoField>
        <AutoField id="k-line" label="שורה אחת, בלי הערה">
          <TemplateTextInput
            id="k-line"
            value={name}
            onChange={setName}
            placeholders={places}
            example="ברוך הבא {שם}"
          />
        </AutoField>
        <AutoField id="k-name" label="שדה רגיל" hint="עד 80 תווים">
          <input id="k-name" className="input" {...fieldAria('k-name', undefined, true)} />
        </AutoField>
      </div>
    </div>
  );
}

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
        <AutoField id="k-volume" label="עוצמה">
          <VolumeSlider id="k-volume" value={volume} onChange={setVolume} />
        </AutoField>
        <AutoField id="k-muted" label="מושתק">
          <VolumeSlider id="k-muted" value={muted} onChange={setMuted} />
        </AutoField>
        <AutoField
          id="k-users"
          label="אילו צופים"
          error={users ? undefined : 'בחר לפחות צופה אחד'}
          hint="כתוב שם משתמש ולחץ Enter"
        >
          <UsersField
            id="k-users"
            value={users}
            onChange={setUsers}
            suggestions={['dana.levi', 'noam_live']}
            error={users ? undefined : 'בחר לפחות צופה אחד'}
          />
        </AutoField>
      </div>
    </div>
  );
}
