import { api } from '@/core/host/api';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import type { Profile } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { StudioEdit } from '../contract';

/**
 * What the studio does with whole profiles. The edits of the profile on air reach the host before it does anything
 * else: a copy has them, and none comes late for a profile that is gone.
 */
type Edits = Pick<StudioEdit, 'flush' | 'rename'>;

export async function switchProfile({ flush }: Edits, { id, name }: Profile): Promise<void> {
  await flush();
  const { ok } = await api.setActiveProfile(id);
  if (ok) toast(translate('"{0}" בשידור עכשיו', isolateText(name)));
  else toast.error(translate('ההחלפה נכשלה'));
}

/** Those that give a name answer whether it has been taken. */
export async function createNamedProfile({ flush }: Edits, name: string): Promise<boolean> {
  await flush();
  const { ok, message } = await api.createProfile(name);
  if (ok) toast(translate('נוצר הפרופיל "{0}" והוא בשידור עכשיו', isolateText(name)));
  else toast.error(message ? translate('היצירה נכשלה: {0}', translate(message)) : translate('היצירה נכשלה'));
  return ok;
}

export async function duplicateActiveProfile({ flush }: Edits, id: string, name: string): Promise<boolean> {
  const sent = await flush();
  // Without the latest edits it would be no copy of what the streamer sees.
  const { ok, message } = sent.ok ? await api.duplicateProfile(id, name) : sent;
  if (ok) toast(translate('"{0}" נוצר כעותק והוא בשידור עכשיו', isolateText(name)));
  else toast.error(message ? translate('השכפול נכשל: {0}', translate(message)) : translate('השכפול נכשל'));
  return ok;
}

/** A name that can't be stored is told of by the document, like all its edits. */
export async function renameActiveProfile({ rename }: Edits, name: string): Promise<boolean> {
  const { ok } = await rename(name);
  if (ok) toast(translate('השם נשמר'));
  return ok;
}

export async function deleteActiveProfile({ flush }: Edits, { id, name, widgets }: Profile): Promise<void> {
  const sure = await confirm({
    title: translate('למחוק את "{0}"?', isolateText(name)),
    body: translate('{0} הרכיבים והפריסה שלו יימחקו. הלינק יעבור להציג פרופיל אחר.', widgets.length),
    confirmLabel: translate('מחק פרופיל'),
    danger: true,
  });
  if (!sure) return;
  await flush();
  const { ok, message } = await api.deleteProfile(id);
  if (ok) toast(translate('"{0}" נמחק', isolateText(name)));
  else toast.error(message || translate('המחיקה נכשלה'));
}
