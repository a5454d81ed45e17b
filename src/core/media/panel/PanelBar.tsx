/*
 * Draws the controls of the library: search, folder, kind, usage, order, view and upload. It keeps
 * no state: each filter control calls `onFilter` with just the field that changed, and the parent
 * has to merge it into the filter that it passes back. Usage and view are offered with mode
 * 'manage' only, while 'pick' puts `data-autofocus` on the search field.
 */
import { FileButton } from '@/core/kit/controls/FileButton';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Segmented } from '@/core/kit/controls/Segmented';
import type { MediaFile, MediaKind } from '../../model/media/media';
import { isolateText, shortenText } from '../../model/text/textDirection';
import { translate } from '../../model/text/translate';
import { mediaKindPlurals } from '../mediaTexts';
import { acceptTypes, kindsForAccept, type MediaAccept, type MediaFolder } from '../rules';
import { folderLabel } from './folderLabel';
import type { LibraryFilter, SortOrder, UsageFilter } from './libraryView';

/**
 * ViewChoice is derived from this list, so a view added here widens the type. The options of the
 * switch in PanelBar are written out by hand and need the new entry as well.
 */
export const libraryViews = ['grid', 'list'] as const;
export type ViewChoice = (typeof libraryViews)[number];

/** Where a hint in Hebrew is too long for its box, it would lose the beginning of a name in Latin letters. */
const hinted = (name: string): string => isolateText(shortenText(name, 24));

interface PanelBarProps {
  mode: 'pick' | 'manage';
  accept: MediaAccept;
  filter: LibraryFilter;
  onFilter: (change: Partial<LibraryFilter>) => void;
  view: ViewChoice;
  onView: (view: ViewChoice) => void;
  total: number;
  folders: readonly MediaFolder[];
  withoutFolder: number;
  /**
   * The kinds on offer are read from these files. Were they already narrowed by kind, choosing one
   * would take the others off the switch.
   */
  inFolder: readonly MediaFile[];
  uploading: boolean;
  onUpload: (files: File[]) => void;
}

/** No folder's name can hold a slash. */
const allFiles = '/all';

export function PanelBar({
  mode,
  accept,
  filter,
  onFilter,
  view,
  onView,
  total,
  folders,
  withoutFolder,
  inFolder,
  uploading,
  onUpload,
}: PanelBarProps) {
  const manage = mode === 'manage';
  // `folder` needs ?? and not || below: a select holds only text, so null travels as '/all' and is
  // turned back on change, while the empty text is a value of its own and must not become '/all'.
  const { folder, search, kind, usage, sort } = filter;
  // Whether the kind switch appears depends on this list and not on `offered`, so it does not come
  // and go with the folder. For 'audio' there is one kind and no switch.
  const kinds = kindsForAccept(accept);
  // The chosen kind stays on offer even where the folder has none of it, or the switch would have
  // no option for its value. With 'any', kind 'audio' and a folder of images only, image and audio
  // are left.
  const offered = kinds.filter(each => each === kind || inFolder.some(file => file.kind === each));
  // The option for files without a folder stays while it is chosen, even at a count of 0;
  // otherwise the select would hold a value that no option has.
  return (
    <div className="ml-bar" data-mode={mode}>
      <SearchInput
        data-autofocus={manage ? undefined : ''}
        label={translate('חיפוש קובץ')}
        placeholder={
          folder !== null
            ? translate('חפש ב"{0}"', hinted(folderLabel(folder)))
            : total > 1
              ? translate('חפש ב-{0} קבצים', total)
              : translate('חיפוש קובץ')
        }
        value={search}
        onChange={next => onFilter({ search: next })}
      />
      <select
        className="input ml-bar-folder"
        aria-label={translate('תיקייה')}
        value={folder ?? allFiles}
        onChange={({ target }) => onFilter({ folder: target.value === allFiles ? null : target.value })}
      >
        <option value={allFiles}>{translate('כל הקבצים ({0})', total)}</option>
        {folders.map(({ name, count }) => (
          <option key={name} value={name} dir="auto">{`${name} (${count})`}</option>
        ))}
        {(withoutFolder > 0 || folder === '') && (
          <option value="">{translate('ללא תיקייה ({0})', withoutFolder)}</option>
        )}
      </select>
      {kinds.length > 1 && (
        <Segmented<MediaKind | 'all'>
          label={translate('סוג קובץ')}
          value={kind}
          options={[
            ['all', translate('הכל')],
            ...offered.map(each => [each, mediaKindPlurals()[each]] as const),
          ]}
          onChange={next => onFilter({ kind: next })}
        />
      )}
      {manage && (
        <select
          className="input"
          aria-label={translate('סינון לפי שימוש')}
          value={usage}
          onChange={({ target }) => onFilter({ usage: target.value as UsageFilter })}
        >
          <option value="all">{translate('בשימוש או לא')}</option>
          <option value="used">{translate('רק בשימוש')}</option>
          <option value="unused">{translate('רק לא בשימוש')}</option>
        </select>
      )}
      <select
        className="input"
        aria-label={translate('מיון')}
        value={sort}
        onChange={({ target }) => onFilter({ sort: target.value as SortOrder })}
      >
        <option value="new">{translate('החדשים קודם')}</option>
        <option value="name">{translate('לפי שם')}</option>
        <option value="size">{translate('הגדולים קודם')}</option>
      </select>
      {manage && (
        <Segmented<ViewChoice>
          label={translate('תצוגה¦view')}
          value={view}
          options={[
            ['grid', translate('רשת')],
            ['list', translate('רשימה')],
          ]}
          onChange={onView}
        />
      )}
      <FileButton
        variant={manage ? 'primary' : 'secondary'}
        busy={uploading}
        multiple
        accept={acceptTypes(accept)}
        onChoose={onUpload}
      >
        {uploading ? translate('מעלה…') : translate('העלה')}
      </FileButton>
    </div>
  );
}
