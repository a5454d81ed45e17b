import { linkOverlayUrl } from '../host/api';
import { copyText } from '../kit/controls/copyText';
import { toast } from '../kit/windows/toast';
import { translate } from '../model/text/translate';

/** Copies the address of one widget alone; tells how it went, and answers it too. */
export async function copyWidgetLink(key: string): Promise<boolean> {
  const copied = await copyText(linkOverlayUrl(key));
  if (copied) toast(translate('הלינק הועתק. הדבק אותו כמקור ב-LIVE Studio או ב-OBS'));
  else toast.error(translate('ההעתקה נכשלה'));
  return copied;
}
