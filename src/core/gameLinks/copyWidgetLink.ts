import { linkOverlayUrl } from '../api';
import { copyText } from '../kit/copyText';
import { toast } from '../kit/toast';
import { translate } from '../model/text/translate';

/** Copies the address of one widget alone, and tells how it went. */
export async function copyWidgetLink(key: string): Promise<void> {
  if (await copyText(linkOverlayUrl(key)))
    toast(translate('הלינק הועתק. הדבק אותו כמקור ב-LIVE Studio או ב-OBS'));
  else toast.error(translate('ההעתקה נכשלה'));
}
