/*
 * Moves or deletes all selected files together and tells how it went. The bar keeps no state:
 * selection and folders come from its parent, which hears of the end through the callbacks. Both
 * actions compare the number of files the host took with the number selected; fewer goes to
 * onError, all of them to a toast.
 */
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import type { MediaFile } from '../../model/media/media';
import { isolateText } from '../../model/text/textDirection';
import { translate } from '../../model/text/translate';
import { confirmMediaDelete } from '../details/confirmMediaDelete';
import { FolderSelect } from '../details/FolderSelect';
import { deleteMediaFiles, moveMediaFiles } from '../library';
import type { MediaFolder } from '../rules';

interface BulkBarProps {
  /** The selected ones. */
  files: readonly MediaFile[];
  folders: readonly MediaFolder[];
  /**
   * Called after every move, even if some files stayed behind; the empty text means out of all
   * folders.
   */
  onMoved: (folder: string) => void;
  /** Nothing is to be selected any more. */
  onClear: () => void;
  onError: (text: string) => void;
}

/** What can be done with all selected files at once. */
export function BulkBar({ files, folders, onMoved, onClear, onError }: BulkBarProps) {
  const count = files.length;
  const names = files.map(({ file }) => file);

  const move = async (to: string) => {
    const moved = await moveMediaFiles(names, to);
    // A partial result comes first: 3 of 5 is an error, whatever the target. Only then does the
    // empty target decide between "moved to" and "taken out".
    if (moved < count) onError(translate('הועברו {0} מתוך {1}. נסה שוב את השאר.', moved, count));
    else if (to) toast(translate('{0} קבצים הועברו ל"{1}"', moved, isolateText(to)));
    else toast(translate('{0} קבצים הוצאו מהתיקייה', moved));
    onMoved(to);
    onClear();
  };

  const remove = async () => {
    // After a "no" the selection stays as it was.
    if (!(await confirmMediaDelete(files))) return;
    const deleted = await deleteMediaFiles(names);
    // Cleared on partial success too, so what is left has to be selected again.
    onClear();
    if (deleted < count) onError(translate('נמחקו {0} מתוך {1}. נסה שוב את השאר.', deleted, count));
    else toast(deleted === 1 ? translate('הקובץ נמחק') : translate('{0} קבצים נמחקו', deleted));
  };

  return (
    <div className="ml-bulk" role="toolbar" aria-label={translate('פעולות על הקבצים שנבחרו')}>
      <span>
        <b className="tabular">{count}</b> {translate('נבחרו')}
      </span>
      <FolderSelect
        folders={folders}
        onChange={folder => void move(folder)}
        label={translate('העבר את הקבצים שנבחרו לתיקייה')}
        placeholder={translate('העבר לתיקייה…')}
        small
      />
      <Button size="sm" variant="danger" icon="trash" onClick={() => void remove()}>
        {translate('מחק')}
      </Button>
      <Button size="sm" variant="ghost" className="ml-bulk-clear" onClick={onClear}>
        {translate('נקה בחירה')}
      </Button>
    </div>
  );
}
