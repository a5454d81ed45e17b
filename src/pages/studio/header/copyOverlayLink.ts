/*
 * Copies the overlay address for one orientation and reports the outcome in a toast.
 */
import { overlayUrl } from '@/core/host/api';
import { copyText } from '@/core/kit/controls/copyText';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import type { Orientation } from '@/core/model/widgets/widget';

export async function copyOverlayLink(orientation: Orientation): Promise<void> {
  // A false result ends here with the error toast, so the success message can't appear for a link
  // that wasn't copied.
  if (!(await copyText(overlayUrl(orientation)))) {
    toast.error(translate('ההעתקה נכשלה. סמן את הלינק והעתק עם Ctrl+C'));
    return;
  }
  toast(
    orientation === 'portrait'
      ? translate('הלינק לאורך הועתק. הדבק אותו ב-LIVE Studio')
      : translate('הלינק לרוחב הועתק. הדבק אותו ב-LIVE Studio'),
  );
}
