/*
 * Shows the controls that choose among values: switches, segmented choices and tabs. None of these
 * controls keeps its choice, so each gallery holds it in state and passes it back in, and a press
 * shows only after that round trip. Some entries have a fixed value instead, to show a locked
 * state or one with nothing chosen.
 */
import { useState } from 'react';
import '../base.css';
import { Card } from '../Card';
import { Segmented } from './Segmented';
import { Switch } from './Switch';
import { SwitchRow } from './SwitchRow';
import { Tabs } from './Tabs';

export function Switches() {
  // One state drives the mirrored switches too. While it is true, the second one shows false;
  // pressing that reports true, which is turned round to false here, and both flip together.
  const [on, setOn] = useState(true);
  return (
    <div className="page">
      <div className="row">
        <Switch checked={on} onChange={setOn} label="פועל" />
        <Switch checked={!on} onChange={off => setOn(!off)} label="כבוי" />
        <Switch checked disabled onChange={setOn} label="פועל ונעול" />
        <Switch checked={false} disabled onChange={setOn} label="כבוי ונעול" />
      </div>
      <Card>
        <SwitchRow
          checked={on}
          onChange={setOn}
          title="להתחבר לבד כשאני עולה לשידור"
          description="בודקים כל 20 שניות אם השידור התחיל"
        />
        <SwitchRow checked={!on} onChange={off => setOn(!off)} title="בלי תיאור" />
        <SwitchRow checked disabled onChange={setOn} title="נעול" description="אי אפשר לשנות עכשיו" />
      </Card>
    </div>
  );
}

export function SegmentedControls() {
  // A number, like the first entries of the options: Segmented compares with ===, so the text '2'
  // would leave no option pressed.
  const [size, setSize] = useState(2);
  const [way, setWay] = useState('rtl');
  return (
    <div className="page">
      <Segmented
        label="גודל"
        value={size}
        onChange={setSize}
        options={[
          [1, 'קטן'],
          [2, 'בינוני'],
          [3, 'גדול'],
        ]}
      />
      <Segmented
        accent
        label="כיוון"
        value={way}
        onChange={setWay}
        options={[
          ['rtl', 'מימין לשמאל'],
          ['ltr', 'משמאל לימין'],
        ]}
      />
      <Segmented
        label="בלי בחירה"
        value=""
        onChange={setWay}
        options={[['a', 'אחת'] as const, ['b', 'שתיים'] as const]}
      />
    </div>
  );
}

export function TabLists() {
  // The tabs cover a count of 0, which is still drawn, and a missing count, which draws nothing.
  const [tab, setTab] = useState('all');
  return (
    <div className="page">
      <Tabs
        label="מדיה"
        value={tab}
        onChange={setTab}
        tabs={[
          { id: 'all', label: 'הכל', count: 128 },
          { id: 'video', label: 'סרטונים', icon: 'video', count: 12 },
          { id: 'sound', label: 'צלילים', icon: 'volume', count: 0 },
          { id: 'image', label: 'תמונות', icon: 'image' },
        ]}
      />
    </div>
  );
}
