import type { KeyboardEvent } from 'react';
import { confirm } from '../../kit/confirm';
import { translate } from '../../model/translate';
import { cleanFolderName, longestFolderName } from '../rules';

/** Asks for a folder's name; null when the streamer cancels or leaves it empty. The folder comes with its first file. */
export async function askNewFolder(title = translate('תיקייה חדשה')): Promise<string | null> {
  let typed = '';
  const agreed = await confirm({
    title,
    confirmLabel: translate('צור תיקייה'),
    body: (
      <div className="stack stack-sm">
        <input
          className="input"
          dir="auto"
          maxLength={longestFolderName}
          placeholder={translate('למשל: כניסות VIP')}
          aria-label={translate('שם התיקייה')}
          onChange={event => {
            typed = event.target.value;
          }}
          onKeyDown={confirmOnEnter}
        />
        <p className="dim small">
          {translate('התיקייה מופיעה ברשימה ברגע שמעבירים אליה קבצים או מעלים אליה.')}
        </p>
      </div>
    ),
  });
  return (agreed && cleanFolderName(typed)) || null;
}

function confirmOnEnter({ key, currentTarget, nativeEvent }: KeyboardEvent): void {
  if (key !== 'Enter' || nativeEvent.isComposing) return;
  currentTarget.closest('[role="dialog"]')?.querySelector<HTMLElement>('.modal-foot .btn-primary')?.click();
}
