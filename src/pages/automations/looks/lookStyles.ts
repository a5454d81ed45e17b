/*
 * Saves and deletes named designs through the shared list helper, and tells the user the outcome
 * in a toast. The title acts as the key when saving, the id when deleting.
 */
import { entryList } from '@/core/forms/entryList';
import { toast } from '@/core/kit/windows/toast';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import type { LookStyle } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import type { Design } from './design';

/**
 * Counts the styles under other names, so with 60 stored a new name is refused, while replacing
 * one of them leaves 59 and passes.
 */
const mostStyles = 60;

const lookStyles = entryList<LookStyle>(change => saveSection('lookStyles', change, { atOnce: true }), {
  newest: 'last',
});

/** Keeps a design under a name. A name that there is already gets the new design, and moves to the end. */
export async function saveLookStyle(
  stored: readonly LookStyle[],
  name: string,
  { look, show }: Design,
): Promise<boolean> {
  // Trimmed before comparing, so " s3 " replaces "s3" instead of standing beside it.
  const title = name.trim();
  if (!title) return false;
  const others = (styles: readonly LookStyle[]) => styles.filter(style => style.title !== title);
  if (others(stored).length >= mostStyles) {
    toast.error(translate('אפשר לשמור עד {0} סגנונות. מחק סגנון כדי לשמור חדש.', mostStyles));
    return false;
  }
  const style = { id: `ls-${Date.now().toString(36)}`, title, look, show };
  // The filter runs again on the list handed over at saving time, which may be newer than
  // `stored`; using `stored` here could drop styles saved since.
  const { ok, message } = await lookStyles.save(styles => [...others(styles), style]);
  if (ok) toast(translate('הסגנון "{0}" נשמר. אפשר להחיל אותו על כל אקשן.', isolateNoWrap(title)));
  else toast.error(translate('הסגנון לא נשמר: {0}', message ?? translate('שגיאה לא ידועה')));
  return ok;
}

export const deleteLookStyle = ({ id, title }: LookStyle): Promise<boolean> =>
  lookStyles.remove(id, {
    done: translate('הסגנון "{0}" נמחק', isolateNoWrap(title)),
    failure: message => translate('הסגנון לא נמחק: {0}', message ?? ''),
    undo: {},
  });
