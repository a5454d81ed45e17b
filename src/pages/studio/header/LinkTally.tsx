/*
 * Shows as a small light with text whether the overlay's link is open anywhere, from the number of
 * open ones.
 */
import { translate } from '@/core/model/text/translate';

/** Lit while a broadcasting program shows the overlay. */
export function LinkTally({ presence }: { presence: number }) {
  const on = presence > 0;
  // 0 says not yet open, 1 names the broadcasting program, and 3 tells the number.
  const text =
    presence > 1
      ? translate('פתוח ב-{0} מקומות', presence)
      : translate(on ? 'פתוח בתוכנת השידור' : 'הלינק עוד לא פתוח');
  const tip = translate(on ? 'הלינק פתוח עכשיו בתוכנת שידור' : 'אף תוכנת שידור לא פותחת את הלינק הזה כרגע');
  return (
    <span
      className="link-light link-tally"
      role="status"
      data-on={on || undefined}
      data-tip={tip}
      data-tip-pos="below"
    >
      {text}
    </span>
  );
}
