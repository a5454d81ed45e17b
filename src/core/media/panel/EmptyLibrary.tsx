/*
 * Explains an empty list and offers a way out. The reasons are checked from the widest to the
 * narrowest: no files at all for this panel, a search without a match, then an empty folder or a
 * filter that hides everything. It changes nothing itself: its buttons pass chosen files or a
 * piece of the filter to the parent.
 */
import { Button } from '@/core/kit/controls/Button';
import { FileButton } from '@/core/kit/controls/FileButton';
import { EmptyState } from '../../kit/EmptyState';
import { isolateText } from '../../model/text/textDirection';
import { translate } from '../../model/text/translate';
import { acceptTypes, type MediaAccept } from '../rules';
import { folderLabel } from './folderLabel';
import type { LibraryFilter, LibraryView } from './libraryView';

interface EmptyLibraryProps {
  accept: MediaAccept;
  /** Files that this panel may show at all. */
  total: number;
  filter: LibraryFilter;
  view: LibraryView;
  /**
   * Takes only the fields that change, so leaving the folder keeps the search, and clearing the
   * search keeps the folder.
   */
  onFilter: (change: Partial<LibraryFilter>) => void;
  onUpload: (files: File[]) => void;
}

/** Stands where no file is to be seen: says why, and what helps. */
export function EmptyLibrary({ accept, total, filter, view, onFilter, onUpload }: EmptyLibraryProps) {
  const { folder, search } = filter;
  // Goes before the search, since no other word would find anything.
  if (total === 0) {
    return (
      <EmptyState
        icon="folder"
        title={accept === 'audio' ? translate('עוד אין צלילים בספרייה') : translate('הספרייה ריקה')}
        action={
          <FileButton variant="primary" multiple accept={acceptTypes(accept)} onChoose={onUpload}>
            {translate('העלה קבצים')}
          </FileButton>
        }
      >
        {translate(
          'גרור לכאן קבצים מהמחשב, או לחץ על "העלה קבצים". כל קובץ שתעלה זמין בכל מקום באפליקציה: בכניסות, באוטומציות ובלוח הצלילים.',
        )}
      </EmptyState>
    );
  }
  // Blanks alone don't count as a search.
  if (search.trim()) {
    // Searching "dance" in a folder without it, with two matches in others, gives 2 here and a
    // button that sets the folder to null, which means all folders.
    const elsewhere = view.foundAnywhere;
    return (
      <EmptyState
        icon="search"
        title={translate('לא נמצא קובץ בשם "{0}"', isolateText(search.trim()))}
        action={
          <div className="row">
            {elsewhere > 0 && (
              <Button variant="primary" onClick={() => onFilter({ folder: null })}>
                {translate('חפש בכל התיקיות ({0})', elsewhere)}
              </Button>
            )}
            <Button onClick={() => onFilter({ search: '' })}>{translate('נקה חיפוש')}</Button>
          </div>
        }
      >
        {elsewhere > 0
          ? translate(
              'בתיקייה "{0}" אין קובץ כזה, אבל יש בתיקיות אחרות.',
              isolateText(folderLabel(folder ?? '')),
            )
          : translate('נסה מילה אחרת מתוך השם.')}
      </EmptyState>
    );
  }
  // Files exist and no search is active. A chosen folder is either really empty, or the filter
  // hides what it holds.
  return (
    <EmptyState icon="folder" title={translate('אין כאן קבצים')}>
      {folder !== null && view.inFolder.length === 0
        ? translate('גרור לכאן קבצים כדי להעלות אותם לתיקייה, או העבר אליה קבצים מתיקייה אחרת.')
        : translate('אין קבצים שמתאימים לסינון. נסה סוג אחר, או בחר "בשימוש או לא".')}
    </EmptyState>
  );
}
