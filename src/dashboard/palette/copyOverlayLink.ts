import { overlayUrl } from '@/core/api';
import { copyText } from '@/core/kit/copyText';
import { toast } from '@/core/kit/toast';

export async function copyOverlayLink(orientation: 'portrait' | 'landscape'): Promise<void> {
  if (!(await copyText(overlayUrl(orientation)))) toast.error('ההעתקה נכשלה');
  else toast(orientation === 'portrait' ? 'הלינק לאורך הועתק' : 'הלינק לרוחב הועתק');
}
