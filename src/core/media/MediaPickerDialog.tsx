/*
 * Wraps the library panel in a wide dialog for choosing one file. It keeps no state: a choice goes
 * straight from the panel to `onPick`, and the caller must close the dialog, as picking does not
 * call `onClose`.
 */
import { Dialog } from '../kit/windows/Dialog';
import { useEscapeLayer } from '../kit/windows/keyLayers';
import type { MediaFile } from '../model/media/media';
import { translate, translatedOnce } from '../model/text/translate';
import { MediaLibraryPanel } from './MediaLibraryPanel';
import './MediaPickerDialog.css';
import type { MediaAccept } from './rules';

interface MediaPickerDialogProps {
  accept: MediaAccept;
  /** The address that is chosen now. */
  value: string;
  initialFolder?: string;
  onPick: (file: MediaFile) => void;
  onClose: () => void;
  onError: (text: string) => void;
  /**
   * Replaces the title that otherwise follows from `accept`.
   */
  title?: string;
}

/**
 * A function rather than a plain record, so the texts are not translated while the module loads.
 */
const pickerTitles = translatedOnce(
  (): Record<MediaAccept, string> => ({
    visual: translate('בחר סרטון או תמונה'),
    audio: translate('בחר צליל'),
    any: translate('בחר קליפ'),
  }),
);

export function MediaPickerDialog({
  accept,
  value,
  initialFolder,
  onPick,
  onClose,
  onError,
  title,
}: MediaPickerDialogProps) {
  // Active for as long as the dialog is mounted.
  useEscapeLayer(true, onClose);
  return (
    <Dialog
      size="wide"
      title={title ?? pickerTitles()[accept]}
      description={translate('לחץ על קובץ כדי לבחור אותו. אפשר גם לגרור לכאן קבצים מהמחשב.')}
      onClose={onClose}
    >
      <MediaLibraryPanel
        mode="pick"
        accept={accept}
        selectedUrl={value}
        initialFolder={initialFolder}
        onPick={onPick}
        onError={onError}
      />
    </Dialog>
  );
}
