import { type KeyboardEvent, useState } from 'react';
import { confirm } from '../../kit/confirm';
import { translate } from '../../model/text/translate';
import { cleanFolderName, longestFolderName } from '../rules';

/** Asks for a folder's name; null when the streamer cancels or leaves it empty. The folder comes with its first file. */
export async function askNewFolder(title = translate('תיקייה חדשה')): Promise<string | null> {
  let name = '';
  const agreed = await confirm({
    title,
    confirmLabel: translate('צור תיקייה'),
    body: (
      <FolderNameInput
        onType={typed => {
          name = typed;
        }}
      />
    ),
  });
  return (agreed && cleanFolderName(name)) || null;
}

function FolderNameInput({ onType }: { onType: (name: string) => void }) {
  const [name, setName] = useState('');
  return (
    <div className="stack stack-sm">
      <input
        className="input"
        dir={name ? 'auto' : undefined}
        maxLength={longestFolderName}
        placeholder={translate('למשל: כניסות VIP')}
        aria-label={translate('שם התיקייה')}
        value={name}
        onChange={({ target }) => {
          setName(target.value);
          onType(target.value);
        }}
        onKeyDown={confirmOnEnter}
      />
      <p className="dim small">
        {translate('התיקייה מופיעה ברשימה ברגע שמעבירים אליה קבצים או מעלים אליה.')}
      </p>
    </div>
  );
}

function confirmOnEnter(event: KeyboardEvent): void {
  if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
  // The same key would press the button that gets the focus back.
  event.preventDefault();
  const dialog = event.currentTarget.closest('[role="dialog"]');
  dialog?.querySelector<HTMLElement>('.modal-foot .btn-primary')?.click();
}
