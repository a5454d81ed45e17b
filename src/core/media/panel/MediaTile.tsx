import { memo } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import type { MediaFile } from '../../model/media/media';
import { translate } from '../../model/text/translate';
import { FileName } from '../FileName';
import { MediaThumb } from '../MediaThumb';
import { formatFileSize, mediaKindLabels } from '../mediaTexts';
import { folderLabel } from './folderLabel';
import './MediaTile.css';
import { PreviewButton } from './PreviewButton';

interface MediaTileProps {
  file: MediaFile;
  manage: boolean;
  /** The file that a field holds, or the one whose details are open. */
  chosen: boolean;
  checked: boolean;
  isNew: boolean;
  /** Files of all folders are shown, so each tells its own. */
  allFolders: boolean;
  onOpen: (file: MediaFile) => void;
  onToggle: (file: string) => void;
}

// There can be hundreds, and one click changes one of them.
export const MediaTile = memo(function MediaTile({
  file,
  manage,
  chosen,
  checked,
  isNew,
  allFolders,
  onOpen,
  onToggle,
}: MediaTileProps) {
  const { file: id, url, kind, name } = file;
  return (
    <li className="ml-tile" data-chosen={chosen || undefined} data-checked={checked || undefined}>
      <button
        type="button"
        className="ml-tile-main"
        data-file={id}
        aria-pressed={chosen}
        // Files are opened by a double click elsewhere; its second half must not close this one again.
        onClick={({ detail }) => detail < 2 && onOpen(file)}
      >
        <span className="ml-tile-picture">
          <MediaThumb url={url} kind={kind} seed={id} hoverPlay playMark={!manage} />
          {chosen && !manage ? (
            <span className="ml-badge ml-badge-chosen">
              <Icon name="check" size={12} />
              {translate('נבחר')}
            </span>
          ) : isNew ? (
            <span className="ml-badge ml-badge-new">{translate('חדש')}</span>
          ) : (
            manage && file.usedBy.length === 0 && <span className="ml-badge">{translate('לא בשימוש')}</span>
          )}
        </span>
        <span className="cut-2 ml-tile-name" dir="auto" data-tip={name}>
          <FileName name={name} />
        </span>
        <span className="ml-tile-meta">
          <bdi className="cut">{allFolders ? folderLabel(file.folder) : mediaKindLabels()[kind]}</bdi>
          {' · '}
          <span className="ltr">{formatFileSize(file.size)}</span>
        </span>
      </button>
      {kind === 'audio' && <PreviewButton file={file} />}
      {manage && (
        <input
          type="checkbox"
          className="ml-tile-check"
          aria-label={translate('בחר: {0}', name)}
          checked={checked}
          onChange={() => onToggle(id)}
        />
      )}
    </li>
  );
});
