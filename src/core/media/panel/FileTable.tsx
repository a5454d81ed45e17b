/*
 * Shows files as rows of a table, from the same props that the grid shares. The box in the heading
 * replaces the whole selection through `onSelect`, while a row's box hands one id to `onToggle`
 * and its name button hands the whole file to `onOpen`. The boxes are drawn from `selection`, so
 * they change only when the parent passes a new set.
 */
import { memo } from 'react';
import { translate } from '../../model/text/translate';
import { ClipDurationText } from '../details/ClipDurationText';
import { FileName } from '../FileName';
import { MediaThumb } from '../MediaThumb';
import { formatFileSize, mediaKindLabels } from '../mediaTexts';
import type { FileListProps } from './FileGrid';
import './FileTable.css';
import { PreviewButton } from './PreviewButton';
import { SelectAll } from './SelectAll';

export const FileTable = memo(function FileTable({
  files,
  newFiles,
  selection,
  open,
  onOpen,
  onSelect,
  onToggle,
}: FileListProps) {
  return (
    <table className="ml-table">
      <thead>
        <tr>
          <th>
            <SelectAll
              files={files}
              selection={selection}
              onSelect={onSelect}
              label={translate('בחר את כל המוצגים')}
              labelHidden
            />
          </th>
          <th>{translate('שם')}</th>
          <th>{translate('תיקייה')}</th>
          <th>{translate('סוג')}</th>
          <th>{translate('אורך')}</th>
          <th>{translate('גודל')}</th>
          <th>{translate('בשימוש')}</th>
          <th className="sr-place">
            <span className="sr-only">{translate('השמעה')}</span>
          </th>
        </tr>
      </thead>
      <tbody>
        {files.map(file => {
          // The field `file` is the id inside the object of the same name; renaming it keeps the
          // object within reach for `onOpen`, the duration and the preview button.
          const { file: id, url, kind, name, folder, size, usedBy } = file;
          // A click's `detail` counts quick clicks in a row: 1 opens, the 2 of a double click is
          // ignored, and the 0 of a key press still opens. The data attributes get undefined
          // instead of false, because React would write out "false" and a selector that asks only
          // for the attribute would match.
          return (
            <tr key={id} data-open={open === id || undefined} data-checked={selection.has(id) || undefined}>
              <td>
                <input
                  type="checkbox"
                  aria-label={translate('בחר: {0}', name)}
                  checked={selection.has(id)}
                  onChange={() => onToggle(id)}
                />
              </td>
              <td>
                <button
                  type="button"
                  className="ml-row-name"
                  aria-pressed={open === id}
                  onClick={({ detail }) => detail < 2 && onOpen(file)}
                >
                  <MediaThumb url={url} kind={kind} seed={id} size="xs" />
                  <span className="cut" dir="auto" data-tip={name}>
                    <FileName name={name} />
                  </span>
                  {newFiles.has(id) && <span className="badge badge-accent">{translate('חדש')}</span>}
                </button>
              </td>
              <td>
                <bdi className="ml-row-folder cut">{folder || '—'}</bdi>
              </td>
              <td>{mediaKindLabels()[kind]}</td>
              <td className="tabular">
                <ClipDurationText file={file} />
              </td>
              <td>
                <span className="ltr tabular">{formatFileSize(size)}</span>
              </td>
              <td className="tabular">
                {usedBy.length > 0 ? <span data-tip={usedBy.join('\n')}>{usedBy.length}</span> : '—'}
              </td>
              <td>{kind === 'audio' && <PreviewButton file={file} />}</td>
            </tr>
          );
        })}
      </tbody>
    </table>
  );
});
