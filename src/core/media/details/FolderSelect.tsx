import { translate } from '../../model/text/translate';
import type { MediaFolder } from '../rules';
import { askNewFolder } from './askNewFolder';

interface FolderSelectProps {
  /** The empty text for no folder; nothing at all while none is chosen. */
  value?: string;
  folders: readonly MediaFolder[];
  onChange: (folder: string) => void;
  /** Read aloud. */
  label: string;
  /** What stands there while nothing is chosen. */
  placeholder?: string;
  small?: boolean;
}

/** No folder's name can hold a slash. */
const nothingChosen = '/nothing';
const newFolder = '/new';

export function FolderSelect({
  value,
  folders,
  onChange,
  label,
  placeholder,
  small = false,
}: FolderSelectProps) {
  const choose = async (choice: string) => {
    if (choice === nothingChosen) return;
    const folder = choice === newFolder ? await askNewFolder() : choice;
    if (folder !== null) onChange(folder);
  };
  return (
    <select
      className={small ? 'input media-folder-small' : 'input'}
      aria-label={label}
      value={value ?? nothingChosen}
      onChange={event => void choose(event.target.value)}
    >
      {value === undefined && (
        <option value={nothingChosen}>{placeholder ?? translate('בחר תיקייה…')}</option>
      )}
      <option value="">{translate('ללא תיקייה')}</option>
      {folders.map(({ name }) => (
        <option key={name} value={name} dir="auto">
          {name}
        </option>
      ))}
      <option value={newFolder}>{translate('+ תיקייה חדשה…')}</option>
    </select>
  );
}
