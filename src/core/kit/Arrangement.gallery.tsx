/*
 * Draws a sample page of cards, tabs, segments, chips, fields and numbered steps, with long labels
 * that have to wrap or shrink in a narrow window. Its state lives only here, so the controls
 * respond without a host. One block carries both the `stack` class and `hidden`: it shows up only
 * if a style for the class wins over the attribute.
 */
import { useState } from 'react';
import { RoleChips } from '../forms/RoleChips';
import { TextField } from '../forms/TextField';
import { audiencesWithTop, type TtsRole } from '../model/automations/automations';
import './base.css';
import { Card } from './Card';
import { Segmented } from './controls/Segmented';
import { Tabs } from './controls/Tabs';
import { PageHeader } from './PageHeader';

/**
 * Each name is its own id and label, so no two may be alike.
 */
const games = ['פצצת המתנות', 'מלך הכס', 'קרב בוס', 'תפוח אדמה לוהט', 'הישרדות'];

/** What pages are arranged with, also where the room is short. */
export function Arrangement() {
  // Tabs, segments and the progress bar share this choice: picking the third name gives index 2,
  // so the bar stands at 3 of 5.
  const [game, setGame] = useState(games[0]!);
  const [roles, setRoles] = useState<TtsRole[]>(['all']);
  // Both command fields hold this one text, so typing in either changes the other.
  const [text, setText] = useState('');
  return (
    <div className="page">
      <PageHeader icon="music" title="נגן מוזיקה" description="הצופים מבקשים שירים בצ׳אט" />
      <div className="grid">
        <Card icon="game" title="משחקים">
          <Tabs value={game} tabs={games.map(id => ({ id, label: id }))} onChange={setGame} />
          <Segmented value={game} options={games.map(id => [id, id] as const)} onChange={setGame} />
          <progress max={games.length} value={games.indexOf(game) + 1} aria-label="התקדמות" />
        </Card>
        <Card icon="users" title="מי יכול לבקש">
          <RoleChips label="מי יכול לבקש" roles={audiencesWithTop} value={roles} onChange={setRoles} />
          <div className="fields">
            <TextField label="פקודת כניסה" value={text} onChange={setText} />
            <TextField label="פקודת יציאה" hint="ריק = בלי פקודה" value={text} onChange={setText} />
          </div>
        </Card>
        <Card icon="link" title="איך מתחברים">
          <ol className="steps">
            <li>היכנס לאתר ופתח אפליקציה חדשה.</li>
            <li>בשדה Redirect URIs הדבק בדיוק את הכתובת הזו ושמור, ואחר כך חזור לכאן כדי להמשיך בחיבור.</li>
            <li>העתק משם את ה-Client ID.</li>
          </ol>
          <div className="stack" hidden>
            לא נראה
          </div>
        </Card>
      </div>
    </div>
  );
}
