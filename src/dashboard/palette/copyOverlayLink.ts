import { overlayUrl } from '@/core/host/api';
import { copyText } from '@/core/kit/controls/copyText';
import { toast } from '@/core/kit/windows/toast';

export async function copyOverlayLink(orientation: 'portrait' | 'landscape'): Promise<void> {
  if (!(await copyText(overlayUrl(orientation)))) toast.error('ההעתקה נכשלה');
  else toast(orientation === 'portrait' ? 'הלינק לאורך הועתק' : 'הלינק לרוחב הועתק');
}
