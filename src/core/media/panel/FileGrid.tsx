import { memo } from 'react';
import { Icon } from '../../kit/Icon';
import type { MediaFile } from '../../model/media';
import { translate } from '../../model/translate';
import { FileName } from '../FileName';
import { MediaThumb } from '../MediaThumb';
import { formatFileSize, mediaKindLabels } from '../mediaTexts';
import './FileGrid.css';
import { folderLabel } from './folderLabel';
import { PreviewButton } from './PreviewButton';
import { SelectAll } from './SelectAll';

export interface FileListProps {
  files: readonly MediaFile[];
  newFiles: ReadonlySet<string>;
  selection: ReadonlySet<string>;
  /** The file whose details are open. */
  open: string | null;
  onOpen: (file: MediaFile) => void;
  onSelect: (selection: ReadonlySet<string>) => void;
}

interface FileGridProps extends FileListProps {
  mode: 'pick' | 'manage';
  /** The address that the field holds which asked for a file. */
  selectedUrl: string;
  /** Files of all folders are shown, so each tells its own. */
  allFolders: boolean;
}

export function toggled(selection: ReadonlySet<string>, file: string): ReadonlySet<string> {
  const next = new Set(selection);
  if (!next.delete(file)) next.add(file);
  return next;
}

// Upload progress redraws the panel many times a second.
export const FileGrid = memo(function FileGrid({
  files,
  newFiles,
  selection,
  open,
  onOpen,
  onSelect,
  mode,
  selectedUrl,
  allFolders,
}: FileGridProps) {
  const manage = mode === 'manage';
  return (
    <>
      {manage && (
        <SelectAll
          files={files}
          selection={selection}
          onSelect={onSelect}
          label={translate('בחר את כל ה-{0} המוצגים', files.length)}
        />
      )}
      <ul className="ml-grid" data-selecting={selection.size > 0 || undefined}>
        {files.map(file => {
          const chosen = manage ? open === file.file : file.url === selectedUrl;
          const checked = manage && selection.has(file.file);
          const badge = badgeOf(file, { manage, chosen, isNew: newFiles.has(file.file) });
          return (
            <li
              key={file.file}
              className="ml-tile"
              data-chosen={chosen || undefined}
              data-checked={checked || undefined}
            >
              <button
                type="button"
                className="ml-tile-main"
                data-file={file.file}
                aria-pressed={chosen}
                onClick={() => onOpen(file)}
              >
                <span className="ml-tile-picture">
                  <MediaThumb url={file.url} kind={file.kind} seed={file.file} hoverPlay playMark={!manage} />
                  {badge}
                </span>
                <span className="ml-tile-name" dir="auto" data-tip={file.name}>
                  <FileName name={file.name} />
                </span>
                <span className="ml-tile-meta">
                  <span className="cut">
                    <bdi>{allFolders ? folderLabel(file.folder) : mediaKindLabels()[file.kind]}</bdi>
                  </span>
                  {' · '}
                  <span className="ltr">{formatFileSize(file.size)}</span>
                </span>
              </button>
              {file.kind === 'audio' && <PreviewButton file={file} />}
              {manage && (
                <input
                  type="checkbox"
                  className="ml-tile-check"
                  aria-label={translate('בחר: {0}', file.name)}
                  checked={checked}
                  onChange={() => onSelect(toggled(selection, file.file))}
                />
              )}
            </li>
          );
        })}
      </ul>
    </>
  );
});

function badgeOf(file: MediaFile, { manage, chosen, isNew }: Record<'manage' | 'chosen' | 'isNew', boolean>) {
  if (!manage && chosen) {
    return (
      <span className="ml-badge ml-badge-chosen">
        <Icon name="check" size={12} />
        {translate('נבחר')}
      </span>
    );
  }
  if (isNew) return <span className="ml-badge ml-badge-new">{translate('חדש')}</span>;
  if (manage && file.usedBy.length === 0) return <span className="ml-badge">{translate('לא בשימוש')}</span>;
  return null;
}
