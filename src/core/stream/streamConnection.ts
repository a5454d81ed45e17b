import type { MouseEvent } from 'react';
import { api } from '../host/api';
import { toast } from '../kit/windows/toast';
import { translate } from '../model/text/translate';
import { normalizeUsername } from '../model/viewers/username';
import { saveSection } from '../saving/sectionSaver';

/** Joins the room of the user name as typed, or tells why not. True once the host has set out. */
export async function connectTo(typed: string): Promise<boolean> {
  const username = normalizeUsername(typed);
  if (!username) {
    toast.error(translate('כתוב קודם את שם המשתמש שלך ב-TikTok'));
    return false;
  }
  const { ok, message } = await api.connect(username);
  if (message === 'invalid username')
    toast.error(translate('שם המשתמש לא תקין. כתוב אותו כמו ב-TikTok, בלי רווחים.'));
  else if (!ok) toast.error(translate('החיבור לא התחיל. ודא שהאפליקציה פועלת ונסה שוב.'));
  return ok;
}

/** Leaves the room, or stops waiting for it; tells why not. */
export async function leaveRoom(): Promise<boolean> {
  const { ok } = await api.disconnect();
  if (!ok) toast.error(translate('הניתוק נכשל. נסה שוב.'));
  return ok;
}

/**
 * For the capture phase of a form that connects and disconnects: its button is another one as soon as it is pressed,
 * and the second half of a double click must not undo the first.
 */
export function ignoreSecondClick(event: MouseEvent): void {
  if (event.detail < 2) return;
  event.preventDefault();
  event.stopPropagation();
}

/** Whether to join by itself whenever the streamer goes live. */
export async function setAutoConnect(on: boolean): Promise<void> {
  const { ok } = await saveSection('settings', settings => ({ ...settings, autoConnect: on }));
  if (!ok) toast.error(translate('השמירה נכשלה. נסה שוב.'));
  else toast(on ? translate('נתחבר לבד בכל פעם שתעלה לשידור') : translate('החיבור האוטומטי כבוי'));
}
