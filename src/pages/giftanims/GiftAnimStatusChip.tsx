/*
 * Turns a gift's animation status into a coloured badge with a translated label; the label
 * function is exported for use without the badge.
 */
import { translate } from '@/core/model/text/translate';
import type { AnimStatus } from './rules';

export function giftAnimStatusLabel(status: AnimStatus): string {
  switch (status) {
    case 'ready':
      return translate('מוכנה');
    case 'learned':
      return translate('נלמדה וממתינה להכנה');
    // Only 'none' gets here: the record below names the same three statuses.
    default:
      return translate('עוד לא נשלחה בשידור');
  }
}

const tones: Record<AnimStatus, string> = {
  ready: 'badge badge-ok',
  learned: 'badge badge-warn',
  none: 'badge',
};

export const GiftAnimStatusChip = ({ status }: { status: AnimStatus }) => (
  <span className={tones[status]}>
    <i className="ga-dot own-colors" />
    {giftAnimStatusLabel(status)}
  </span>
);
