import { confirm } from '../kit/windows/confirm';
import { translate } from '../model/text/translate';

/** Asks before a window closes over what was written in it; `body` tells what will be gone. */
export const confirmLeaving = (body = translate('מה שכתבת לא יישמר.')): Promise<boolean> =>
  confirm({
    title: translate('לצאת בלי לשמור?'),
    body,
    confirmLabel: translate('צא בלי לשמור'),
    cancelLabel: translate('המשך לערוך'),
    danger: true,
  });
