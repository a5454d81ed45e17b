import { type KeyboardEvent, useState } from 'react';
import { confirm } from '@/core/kit/windows/confirm';
import { translate } from '../../model/text/translate';
import { cleanFolderName, longestFolderName } from '../rules';

interface NameWords {
  /** What is being named, as it is read aloud. */
  label: string;
  example?: string;
  hint?: string;
  confirmLabel: string;
}

const folderWords = (): NameWords => ({
  label: translate('שם התיקייה'),
  example: translate('למשל: כניסות VIP'),
  hint: translate('התיקייה מופיעה ברשימה ברגע שמעבירים אליה קבצים או מעלים אליה.'),
  confirmLabel: translate('צור תיקייה'),
});

/**
 * Asks for a folder's name; null when the streamer cancels or leaves it empty. The folder comes with its first file.
 * With other words it asks for the name of whatever else keeps things together.
 */
export async function askNewFolder(
  title = translate('תיקייה חדשה'),
  words = folderWords(),
): Promise<string | null> {
  let name = '';
  const agreed = await confirm({
    title,
    confirmLabel: words.confirmLabel,
    body: (
      <FolderNameInput
        words={words}
        onType={typed => {
          name = typed;
        }}
      />
    ),
  });
  return (agreed && cleanFolderName(name)) || null;
}

interface FolderNameInputProps {
  words: NameWords;
  onType: (name: string) => void;
}

function FolderNameInput({ words, onType }: FolderNameInputProps) {
  const [name, setName] = useState('');
  return (
    <div className="stack stack-sm">
      <input
        className="input"
        dir={name ? 'auto' : undefined}
        maxLength={longestFolderName}
        placeholder={words.example}
        aria-label={words.label}
        value={name}
        onChange={({ target }) => {
          setName(target.value);
          onType(target.value);
        }}
        onKeyDown={confirmOnEnter}
      />
      {words.hint && <p className="dim small">{words.hint}</p>}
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
