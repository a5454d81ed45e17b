/*
 * Lets the streamer choose several audio files and uploads them into the given folder.
 * `useUploader` reports the finished ones to the callback, which words one and many differently
 * and stays silent for none, while failures are picked out of `items` by the effect.
 */
import { useEffect } from 'react';
import { FileButton } from '@/core/kit/controls/FileButton';
import { toast } from '@/core/kit/windows/toast';
import { acceptTypes } from '@/core/media/rules';
import { useUploader } from '@/core/media/useUploader';
import { translate } from '@/core/model/text/translate';

interface AddSoundsButtonProps {
  /** Where the new files go; empty for no folder. */
  folder: string;
  variant?: 'primary';
  children: string;
}

export function AddSoundsButton({ folder, variant, children }: AddSoundsButtonProps) {
  const { items, busy, start, clear } = useUploader(({ length }) => {
    if (length === 1) toast(translate('הצליל נוסף ללוח'));
    else if (length > 1) toast(translate('{0} צלילים נוספו ללוח', length));
  });
  useEffect(() => {
    const failed = items.filter(({ status }) => status === 'error');
    if (failed.length === 0) return;
    // Clearing keeps a failure from being reported again when the effect next runs. `failed` was
    // taken beforehand, so its messages are still at hand for the toasts.
    clear();
    for (const { name, message } of failed) toast.error(`${name}: ${message}`);
  }, [items, clear]);

  return (
    <FileButton
      variant={variant}
      busy={busy}
      multiple
      accept={acceptTypes('audio')}
      onChoose={files => start(files, folder, 'audio')}
    >
      {children}
    </FileButton>
  );
}
