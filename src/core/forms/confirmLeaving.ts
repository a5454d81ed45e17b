import { confirm } from '../kit/confirm';
import { translate } from '../model/text/translate';

/** Asks before an editor closes over unsaved changes; `body` tells which will be gone. */
export const confirmLeaving = (body: string): Promise<boolean> =>
  confirm({
    title: translate('לצאת בלי לשמור?'),
    body,
    confirmLabel: translate('צא בלי לשמור'),
    cancelLabel: translate('המשך לערוך'),
    danger: true,
  });
