/*
 * Copies the overlay address of one orientation and shows a toast for the outcome: an error when
 * copyText answers false, otherwise the words for that orientation.
 */
import { overlayUrl } from '@/core/host/api';
import { copyText } from '@/core/kit/controls/copyText';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

export async function copyOverlayLink(orientation: 'portrait' | 'landscape'): Promise<void> {
  if (!(await copyText(overlayUrl(orientation)))) toast.error(translate('ההעתקה נכשלה'));
  else toast(orientation === 'portrait' ? translate('הלינק לאורך הועתק') : translate('הלינק לרוחב הועתק'));
}
