/*
 * Puts together the question that comes before files are deleted, and gives back the answer. The
 * wording depends on whether there is one file or several and whether they are in use; places in
 * use are listed under the warning. Nothing is deleted here: the caller goes on only after true.
 */
import type { ReactNode } from 'react';
import { confirm } from '@/core/kit/windows/confirm';
import { translateRich } from '@/core/language/translator';
import type { MediaFile } from '../../model/media/media';
import { fileNameInText } from '../../model/media/mediaNames';
import { translate } from '../../model/text/translate';
import { UsedByList } from './UsedByList';

/** Asks before files are deleted, and names every place that would be left without its file. */
export async function confirmMediaDelete(files: readonly MediaFile[]): Promise<boolean> {
  const [first] = files;
  // With no files the answer is no, without a question.
  if (!first) return false;
  const one = files.length === 1;
  return confirm({
    danger: true,
    title: one
      ? translate('למחוק את "{0}"?', fileNameInText(first.name))
      : translate('למחוק {0} קבצים?', files.length),
    confirmLabel: one ? translate('מחק') : translate('מחק {0} קבצים', files.length),
    body: one ? bodyForOne(first) : bodyForSeveral(files),
  });
}

function bodyForOne({ usedBy }: MediaFile): ReactNode {
  if (usedBy.length === 0) {
    return translate('הקובץ לא בשימוש באף כניסה או אוטומציה. אי אפשר לבטל את המחיקה.');
  }
  return withUses(
    usedBy.length === 1
      ? translate('הקובץ בשימוש במקום אחד. אחרי המחיקה הוא יישאר בלי קובץ:')
      : translateRich(
          'הקובץ בשימוש ב-{0} מקומות. אחרי המחיקה הם יישארו בלי קובץ:',
          <b className="tabular">{usedBy.length}</b>,
        ),
    usedBy,
  );
}

function bodyForSeveral(files: readonly MediaFile[]): ReactNode {
  // The text counts files, the list shows places: one file used twice and another used once give 2
  // in the text and 3 rows.
  const used = files.filter(({ usedBy }) => usedBy.length > 0);
  if (used.length === 0) return translate('אף אחד מהם לא בשימוש. אי אפשר לבטל את המחיקה.');
  return withUses(
    translate('{0} מהם בשימוש, ואחרי המחיקה המקומות האלה יישארו בלי קובץ:', used.length),
    used.flatMap(({ usedBy }) => usedBy),
  );
}

const withUses = (warning: ReactNode, uses: readonly string[]) => (
  <div className="stack stack-sm">
    <p>{warning}</p>
    <UsedByList uses={uses} />
    <p>{translate('אי אפשר לבטל את המחיקה.')}</p>
  </div>
);
