/*
 * Picks a translated sentence by the connection's status: the connected and waiting ones fill
 * `{0}` with the user name, and a status without a case reads as not connected.
 */
import type { ConnState } from '../model/live/live';
import { translate } from '../model/text/translate';

/** The live connection in words. */
export function connectionStatusText(conn: ConnState): string {
  switch (conn.status) {
    case 'connected':
      return translate('מחובר ל-@{0}', conn.username);
    case 'connecting':
      return translate('מתחבר…');
    case 'waiting':
      return translate('ממתין לשידור של @{0}', conn.username);
    case 'error':
      return translate('שגיאת חיבור');
    default:
      return translate('לא מחובר לשידור');
  }
}
