import { Button } from '../../kit/Button';
import { translate } from '../../model/text/translate';
import { FolderSelect } from '../details/FolderSelect';
import type { MediaFolder } from '../rules';

interface BulkBarProps {
  count: number;
  folders: readonly MediaFolder[];
  onMove: (folder: string) => void;
  onDelete: () => void;
  onClear: () => void;
}

/** What can be done with all selected files at once. */
export function BulkBar({ count, folders, onMove, onDelete, onClear }: BulkBarProps) {
  return (
    <div className="ml-bulk" role="toolbar" aria-label={translate('פעולות על הקבצים שנבחרו')}>
      <span>
        <b className="tabular">{count}</b> {translate('נבחרו')}
      </span>
      <FolderSelect
        folders={folders}
        onChange={onMove}
        label={translate('העבר את הקבצים שנבחרו לתיקייה')}
        placeholder={translate('העבר לתיקייה…')}
        small
      />
      <Button size="sm" variant="danger" icon="trash" onClick={onDelete}>
        {translate('מחק')}
      </Button>
      <Button size="sm" variant="ghost" className="ml-bulk-clear" onClick={onClear}>
        {translate('נקה בחירה')}
      </Button>
    </div>
  );
}
