/*
 * Shows in one strip how the connection to TikTok LIVE stands, with a pill, a sentence and a link
 * to the settings. `online` outranks everything in `conn`: when the local program doesn't answer,
 * pill and sentence both speak of that, and the connection's own error is held back.
 */
import { type StatusKind, StatusPill } from '@/core/kit/StatusPill';
import type { ConnState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { connectionStatusText } from '@/core/stream/connectionStatusText';

interface TikTokStatusStripProps {
  /** The program behind the page answers. */
  online: boolean;
  conn: ConnState;
}

export function TikTokStatusStrip({ online, conn }: TikTokStatusStripProps) {
  const [kind, text] = stateOf(online, conn.status);
  return (
    <section className="card connections-strip" aria-label={translate('החיבור ל-TikTok')}>
      <StatusPill kind={kind}>{text}</StatusPill>
      <div className="grow">
        {/* untranslated: its name */}
        <strong>TikTok LIVE</strong>
        <p className="muted small">
          {online
            ? connectionStatusText(conn)
            : translate('השרת המקומי של TAVRO לא עונה. סגור ופתח את האפליקציה.')}
        </p>
        {online && conn.status === 'error' && conn.message && (
          <p className="connections-error small">{translate(conn.message)}</p>
        )}
      </div>
      <a className="btn btn-ghost btn-sm" href="#/settings">
        {translate('חיבור אוטומטי')}
      </a>
    </section>
  );
}

/**
 * Gives the kind and the text of the pill together, so they can't disagree. `online` is tested
 * first: with `online` false and the status 'connected' the pill is 'err', not 'live'.
 */
function stateOf(online: boolean, status: ConnState['status']): [StatusKind, string] {
  if (!online) return ['err', translate('האפליקציה לא פועלת')];
  switch (status) {
    case 'connected':
      return ['live', translate('בשידור')];
    case 'connecting':
      return ['busy', translate('מתחבר…')];
    // Waiting for a broadcast shares the 'busy' kind with connecting, so only the text tells them
    // apart.
    case 'waiting':
      return ['busy', translate('ממתין לשידור')];
    case 'error':
      return ['err', translate('שגיאה')];
    default:
      return ['idle', translate('לא מחובר')];
  }
}
