/*
 * Gives each kind of row its icon and its translated label; the Record types demand an entry for
 * every kind.
 */
import { translate } from '@/core/model/text/translate';
import type { RowKind } from './rules';

export const kindIcons: Record<RowKind, string> = {
  chat: '💬',
  gift: '🎁',
  follow: '💚',
  share: '🔁',
  subscribe: '⭐',
};

export const kindLabels = (): Record<RowKind, string> => ({
  chat: translate('צ׳אט'),
  gift: translate('מתנות'),
  follow: translate('עוקבים'),
  share: translate('שיתופים'),
  subscribe: translate('מנויים'),
});
