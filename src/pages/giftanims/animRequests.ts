import { api } from '@/core/host/api';
import { isWidgetInStudio } from '@/core/kit/studioWidgets';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { translate } from '@/core/model/text/translate';
import { tellShown } from '@/overlay/editing/testRequests';

/** Shows the animation on the stream for a few seconds, or says what it needs. */
export async function showGiftAnim(row: GiftAnimRow, data: AppData): Promise<void> {
  const { ok, message } = await api.showGiftAnim(row);
  if (!ok) return toast.error(translate('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.'));
  // It may also be open on a page of its own.
  if (!message || isWidgetInStudio(data, 'topGift'))
    return tellShown(translate('{0} מוצגת עכשיו בטופ גיפט לכמה שניות', giftNameHe(row.name)), message);
  toast(translate('אין טופ גיפט במסך הלייב. הוסף אותו כדי לראות את הבדיקה.'), {
    kind: 'info',
    action: { label: translate('פתח'), run: () => location.assign('#/studio') },
  });
}

/** Gives a gift another animation; null gives back its own. Answers whether it did. */
export async function assignGiftAnim(row: GiftAnimRow, md5: string | null): Promise<boolean> {
  const { ok } = await api.setGiftAnim(row, md5);
  const name = giftNameHe(row.name);
  if (!ok) toast.error(translate('השיוך לא נשמר. נסה שוב.'));
  else toast(md5 ? translate('האנימציה שויכה ל{0}', name) : translate('השיוך הידני של {0} בוטל', name));
  return ok;
}
