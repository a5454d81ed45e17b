/*
 * Shows how the connection to the live room stands and gathers what can be done about it. The live
 * state is first reduced to one ConnectionState, and the pill, title, explanation, clock, spinner
 * and failure help all follow from that value. The name field and its buttons are left to
 * ConnectionForm, which gets the same state. Only the raw host message is passed around, since the
 * help and the reason are found by its wording before translation.
 */
import type { RefObject } from 'react';
import { Card } from '@/core/kit/Card';
import { buttonClass } from '@/core/kit/controls/Button';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { type StatusKind, StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import type { ConnState, LiveState } from '@/core/model/live/live';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { setAutoConnect } from '@/core/stream/streamConnection';
import { ConnectionForm } from './ConnectionForm';
import { connectionHelp, failureReason } from './connectionHelp';
import { PreviousStream } from './PreviousStream';
import { StreamClock } from './StreamClock';
import './connection.css';

interface HomeConnectionCardProps {
  live: LiveState;
  data: AppData;
  /** The streams so far, the newest first. */
  sessions: readonly StreamSession[];
  inputRef: RefObject<HTMLInputElement | null>;
}

/** How things stand between the program and the live room; offline when the program itself doesn't answer. */
export type ConnectionState = ConnState['status'] | 'offline';

/**
 * Source texts, translated when drawn. The Record type makes a new connection status a compile
 * error until it has a label.
 */
export const homeStatusLabels: Record<ConnectionState, string> = {
  connected: 'בשידור',
  connecting: 'מתחבר',
  waiting: 'ממתין',
  error: 'שגיאה',
  idle: 'לא מחובר',
  offline: 'מנותק',
};

const statusKinds: Record<ConnectionState, StatusKind> = {
  connected: 'live',
  connecting: 'busy',
  waiting: 'busy',
  error: 'err',
  idle: 'idle',
  offline: 'err',
};

/** Where the streamer joins the live room, and sees why it doesn't work and what to do. */
export function HomeConnectionCard({ live, data, sessions, inputRef }: HomeConnectionCardProps) {
  const { conn, stats } = live;
  // While the program doesn't answer, conn may still hold its last status, so offline wins: a
  // record that says connected is drawn as offline.
  const state = live.online ? conn.status : 'offline';
  const named = conn.username && state !== 'idle' && state !== 'offline';
  // The saved name comes first here and fills the field. The title below prefers conn.username,
  // because it speaks of the room being joined, which may differ from the saved one. An empty name
  // falls through to the other in both cases.
  const stored = data.settings.tiktokUsername || conn.username;
  const text = bodyText(state, conn.message);

  // A startedAt of 0 means no known start, so a connected card can stand without its clock. The
  // same value tells PreviousStream which session is the running one and must be passed over.
  return (
    <Card className={`home-conn home-conn-${state}`}>
      <div className="home-conn-head">
        <StatusPill kind={statusKinds[state]}>
          {translate(homeStatusLabels[state])}
          {named && <span className="ltr">@{conn.username}</span>}
        </StatusPill>
        <h2>{titleText(state, conn.username || stored)}</h2>
        {text && <p className="muted">{text}</p>}
      </div>
      <div>
        {state === 'connected' && stats.startedAt > 0 && <StreamClock startedAt={stats.startedAt} />}
        {(state === 'connecting' || state === 'waiting') && <span className="home-conn-spinner" />}
      </div>
      {state === 'error' && <FailureHelp message={conn.message} />}
      <ConnectionForm state={state} conn={conn} stored={stored} inputRef={inputRef} />
      <div className="home-conn-foot">
        <SwitchRow
          title={translate('להתחבר לבד כשאני עולה לשידור')}
          checked={data.settings.autoConnect}
          onChange={setAutoConnect}
          disabled={!live.online}
        />
        <PreviousStream sessions={sessions} runningSince={stats.startedAt} />
      </div>
    </Card>
  );
}

/**
 * There is no default, so that the compiler points here when a state is added.
 */
function titleText(state: ConnectionState, username: string): string {
  switch (state) {
    case 'connected':
      return translate('אתה בשידור');
    case 'connecting':
      // With its sign, or the sign would stand at the name's other end.
      return translate('מתחבר ל-@{0}…', username).replace(`@${username}`, isolateLtr);
    case 'waiting':
      return translate('ממתין שתעלה לשידור, נתחבר לבד');
    case 'error':
      return translate('החיבור נכשל');
    case 'offline':
      return translate('האפליקציה המקומית לא עונה');
    case 'idle':
      return translate('לא מחובר לשידור');
  }
}

// untranslated: the host's own message after the end of a stream
const streamEnded = 'השידור הסתיים.';

/**
 * The explanation under the title, or null where the card has none to add. The connecting text
 * prefers the host's own message and falls back to a general one when that is empty.
 */
function bodyText(state: ConnectionState, message: string): string | null {
  switch (state) {
    case 'connected':
      return translate(
        'האירועים מגיעים בזמן אמת. כל מתנה, עוקב והודעה מופיעים בפיד למטה, יחד עם מה שהם הפעילו.',
      );
    case 'connecting':
      return translate(message || 'זה לוקח כמה שניות.');
    case 'offline':
      return translate('מנסים להתחבר אליה שוב כל רגע. אם זה נמשך, סגור את TAVRO ופתח מחדש.');
    // The message must equal the host's sentence to the letter. Any other one, an empty one too,
    // gets the instructions for a first connection.
    case 'idle':
      return message === streamEnded
        ? translate('השידור הקודם הסתיים. כשתעלה שוב, לחץ התחבר.')
        : translate(
            'כתוב את שם המשתמש שלך ב-TikTok ולחץ התחבר. אנחנו רק קוראים את האירועים של השידור, ולא מפרסמים כלום בשמך.',
          );
    // Waiting is explained by its title, and an error by FailureHelp, so neither gets a paragraph.
    default:
      return null;
  }
}

function FailureHelp({ message }: { message: string }) {
  // Both lookups need the untranslated message. One that speaks of the Room ID, for example, gives
  // two steps and no settings link.
  const { steps, settings } = connectionHelp(message);
  return (
    <div className="home-conn-help">
      <Notice kind="err">
        <strong>{translate(failureReason(message) || 'TikTok לא ענה.')}</strong>
        <ul>
          {steps.map(step => (
            <li key={step}>{translate(step)}</li>
          ))}
        </ul>
        {settings && (
          <a className={buttonClass('secondary', 'sm')} href="#/settings">
            <Icon name="gear" size={16} />
            {translate('פתח את ההגדרות')}
          </a>
        )}
      </Notice>
    </div>
  );
}
