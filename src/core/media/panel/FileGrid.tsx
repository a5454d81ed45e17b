/*
 * Draws files as tiles and keeps no state of its own: the selection, the open file and the new
 * files come in as props, and changes go back through the callbacks. With mode 'manage' it adds
 * the select-all box and a checkbox to each tile, and marks the tile whose details are open. With
 * 'pick' the mark goes to the file whose address equals `selectedUrl`.
 */
import { memo } from 'react';
import type { MediaFile } from '../../model/media/media';
import { translate } from '../../model/text/translate';
import './FileGrid.css';
import { MediaTile } from './MediaTile';
import { SelectAll } from './SelectAll';

export interface FileListProps {
  files: readonly MediaFile[];
  newFiles: ReadonlySet<string>;
  /**
   * Holds the `file` id of each chosen file, not its name or address. A change must arrive as a
   * new set: memo compares props by identity, so an edit in place would not be drawn.
   */
  selection: ReadonlySet<string>;
  /** The file whose details are open. */
  open: string | null;
  onOpen: (file: MediaFile) => void;
  onSelect: (selection: ReadonlySet<string>) => void;
  onToggle: (file: string) => void;
}

interface FileGridProps extends FileListProps {
  mode: 'pick' | 'manage';
  /** The address that the field holds which asked for a file. */
  selectedUrl: string;
  allFolders: boolean;
}

// Upload progress redraws the panel many times a second.
export const FileGrid = memo(function FileGrid({
  files,
  newFiles,
  selection,
  open,
  onOpen,
  onSelect,
  onToggle,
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
          label={
            files.length > 1
              ? translate('בחר את כל ה-{0} המוצגים', files.length)
              : translate('בחר את כל המוצגים')
          }
        />
      )}
      <ul className="ml-grid" data-selecting={selection.size > 0 || undefined}>
        {files.map(file => (
          <MediaTile
            key={file.file}
            file={file}
            manage={manage}
            chosen={manage ? open === file.file : file.url === selectedUrl}
            checked={manage && selection.has(file.file)}
            isNew={newFiles.has(file.file)}
            allFolders={allFolders}
            onOpen={onOpen}
            onToggle={onToggle}
          />
        ))}
      </ul>
    </>
  );
});
