/*
 * Draws the list of folders beside the files, with a count for each, and a hint about dropping
 * files. The chosen folder comes in as a prop and a click reports the new one through `onFolder`,
 * so the mark moves once the parent passes it back. The button for a new folder appears only when
 * `onNewFolder` is given.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { translateRich } from '@/core/language/translator';
import { translate } from '../../model/text/translate';
import { acceptHints } from '../mediaTexts';
import type { MediaAccept, MediaFolder } from '../rules';
import './FolderSide.css';

interface FolderSideProps {
  accept: MediaAccept;
  /**
   * Null means all files and the empty text means those without a folder, so entries are compared
   * with ===. A test for truth would mark both at once.
   */
  folder: string | null;
  folders: readonly MediaFolder[];
  total: number;
  withoutFolder: number;
  onFolder: (folder: string | null) => void;
  /** Offered where folders can be made. */
  onNewFolder?: () => void;
}

export function FolderSide({
  accept,
  folder,
  folders,
  total,
  withoutFolder,
  onFolder,
  onNewFolder,
}: FolderSideProps) {
  const entry = (to: string | null, icon: IconName, label: string, count: number) => (
    <button
      key={to}
      type="button"
      className="ml-folder"
      aria-current={folder === to || undefined}
      onClick={() => onFolder(to)}
    >
      <Icon name={icon} size={16} />
      <span className="cut-2 ml-folder-name" dir="auto" data-tip={label.length > 24 ? label : undefined}>
        {label}
      </span>
      <span className="count">{count}</span>
    </button>
  );
  const hint = acceptHints()[accept];
  // The hint does test for truth: neither null nor the empty text has a name to put into the
  // sentence, so both get the plain one.
  return (
    <nav className="ml-side" aria-label={translate('תיקיות')}>
      {entry(null, 'layers', translate('כל הקבצים'), total)}
      {folders.length > 0 && <h2>{translate('תיקיות')}</h2>}
      {folders.map(({ name, count }) => entry(name, 'folder', name, count))}
      {withoutFolder > 0 && folders.length > 0 && entry('', 'minus', translate('ללא תיקייה'), withoutFolder)}
      {onNewFolder && (
        <button type="button" className="ml-folder" onClick={onNewFolder}>
          <Icon name="plus" size={16} />
          {translate('תיקייה חדשה')}
        </button>
      )}
      <p className="ml-side-hint">
        {folder
          ? translateRich('גרור קבצים לכאן כדי להעלות ל"{0}". {1}.', <bdi>{folder}</bdi>, hint)
          : translate('גרור קבצים לכאן כדי להעלות. {0}.', hint)}
      </p>
    </nav>
  );
}
