/*
 * Lets a form hold one media file as an address, which the parent owns and changes through
 * `onChange`. The picker and a finished drop upload both end in `take`, which reports the file's
 * address. On each render the address is looked up in the library, and the result decides the
 * kind, the facts and whether the file counts as missing. An upload under way hides the chosen
 * file until it ends, and a failed one goes to `onError`. Sound plays through the shared preview
 * player, while pictures and clips open below the row.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Button } from '../kit/controls/Button';
import { Field } from '../kit/controls/Field';
import { IconButton } from '../kit/controls/IconButton';
import { Icon } from '../kit/drawings/Icon';
import type { IconName } from '../kit/drawings/iconNames';
import { keepPrefixes } from '../kit/keepPrefixes';
import type { MediaFile, MediaKind } from '../model/media/media';
import { fileNameInText } from '../model/media/mediaNames';
import { translate } from '../model/text/translate';
import { useClipInfo } from './clips/clipInfo';
import { fileTrouble } from './clips/fileTrouble';
import { releaseWhenGone } from './clips/lookInto';
import { playPreview, stopPreview, usePreviewPlaying } from './clips/previewPlayer';
import { FileName } from './FileName';
import { useFileDrop } from './fileDrop';
import { mediaNameOf, useMediaLibrary } from './library';
import './MediaField.css';
import { MediaPickerDialog } from './MediaPickerDialog';
import { MediaThumb } from './MediaThumb';
import { acceptHints, formatClipDuration, mediaKindLabels } from './mediaTexts';
import { percentOf } from './panel/UploadProgress';
import { type MediaAccept, mediaKindOf } from './rules';
import { isUnderWay, type UploadItem, useUploader } from './useUploader';

export interface MediaFieldProps {
  /** The chosen file's address; empty for none. */
  value: string;
  /**
   * Gets the address of the picked or uploaded file, or an empty string when the choice is
   * removed.
   */
  onChange: (url: string) => void;
  accept: MediaAccept;
  label: ReactNode;
  onError: (text: string) => void;
  /** Where the picker opens and dropped files go, if such a folder exists. */
  defaultFolder?: string;
  hint?: ReactNode;
  /** What is wrong with the choice; stands in place of the hint. */
  error?: ReactNode;
}

const emptyIcons: Readonly<Record<MediaAccept, IconName>> = {
  visual: 'video',
  audio: 'music',
  any: 'layers',
};

/** A setting that holds a file of the media library: shows it, plays it, takes a dropped one, or opens the library. */
export function MediaField({
  value,
  onChange,
  accept,
  label,
  onError,
  defaultFolder = '',
  hint,
  error,
}: MediaFieldProps) {
  const library = useMediaLibrary();
  const [picking, setPicking] = useState(false);
  // An upload may end long after the picker that began it has closed, and the form has changed since.
  const latest = useRef({ onChange, onError });
  // Without a dependency list this runs after every commit, so `latest` holds the callbacks of the
  // newest render. `take` and the error effect read them from there; captured directly, they could
  // write into an outdated form.
  useLayoutEffect(() => {
    latest.current = { onChange, onError };
  });
  const take = (file: MediaFile) => latest.current.onChange(file.url);
  // The list may be empty, and then the value stays as it is.
  const uploader = useUploader(([file]) => file && take(file));
  // A folder exists here only through the files in it. If no file has `defaultFolder`, the upload
  // goes to the empty folder name, meaning no folder.
  const dropFolder = library.files.some(({ folder }) => folder === defaultFolder) ? defaultFolder : '';
  // The field holds one file, so of three dropped together only the first is uploaded.
  const drop = useFileDrop(files => uploader.start(files.slice(0, 1), dropFolder, accept));

  const { items, clear } = uploader;
  // Only the first failed upload is reported. `clear` goes with the report because this effect
  // runs again whenever `items` changes, and an entry still marked as failed would then be
  // reported a second time.
  useEffect(() => {
    const failed = items.find(({ status }) => status === 'error');
    if (!failed) return;
    clear();
    latest.current.onError(`${failed.name}: ${failed.message}`);
  }, [items, clear]);

  const underWay = items.find(isUnderWay);
  const file = library.files.find(({ url }) => url === value);
  // Judged only once the library has loaded, or every chosen file would look missing at first.
  // Addresses outside `/media/` are never missing: `/icon.png` passes, while `/media/gone.mp3`
  // without a library entry does not.
  const missing = library.loaded && value.startsWith('/media/') && !file;
  const openPicker = () => setPicking(true);
  return (
    <Field label={label} hint={hint} error={error}>
      <div
        className="media-field"
        data-invalid={error ? '' : undefined}
        data-state={drop.dragging ? 'drop' : missing ? 'missing' : value || underWay ? undefined : 'empty'}
        {...drop.handlers}
      >
        {underWay ? (
          <UploadLine item={underWay} />
        ) : value ? (
          <ChosenFile
            key={value}
            url={value}
            file={file}
            name={mediaNameOf(value, library)}
            missing={missing}
          >
            <Button size="sm" onClick={openPicker}>
              {translate('החלף')}
            </Button>
            <Button size="sm" variant="ghost" onClick={() => onChange('')}>
              {translate('הסר')}
            </Button>
          </ChosenFile>
        ) : (
          <div className="media-field-row">
            <span className="media-field-icon">
              <Icon name={emptyIcons[accept]} />
            </span>
            <div className="media-field-text">
              <strong>{translate('לא נבחר קובץ')}</strong>
              <span className="dim">
                {translate('בחר מהספרייה, או גרור לכאן {0}', acceptHints()[accept])}
              </span>
            </div>
            <Button size="sm" icon="folder" onClick={openPicker}>
              {translate('בחר')}
            </Button>
          </div>
        )}
      </div>
      {picking && (
        <MediaPickerDialog
          accept={accept}
          value={value}
          initialFolder={defaultFolder}
          onError={onError}
          onClose={() => setPicking(false)}
          onPick={file => {
            // Picking closes the dialog as well; the panel inside also comes here when a single
            // file has been uploaded in it.
            setPicking(false);
            take(file);
          }}
        />
      )}
    </Field>
  );
}

function UploadLine({ item }: { item: UploadItem }) {
  return (
    <div className="media-field-row">
      <span className="media-field-icon">
        <Icon name="upload" />
      </span>
      <div className="media-field-text">
        <strong className="cut">{translate('מעלה את {0}…', fileNameInText(item.name))}</strong>
        <progress max={100} value={percentOf(item)} aria-label={translate('התקדמות ההעלאה')} />
      </div>
    </div>
  );
}

interface ChosenFileProps {
  url: string;
  /** Where the library has it. */
  file: MediaFile | undefined;
  name: string;
  missing: boolean;
  children: ReactNode;
}

/** The file and, once it is asked for, the file itself. Give it the address as its key: another file starts closed. */
function ChosenFile({ url, file, name, missing, children }: ChosenFileProps) {
  const [open, setOpen] = useState(false);
  // The library's own kind wins. The address decides while the library is still loading or when
  // the file lies outside it. A missing file gets no kind, which leads to the warning picture and
  // a disabled preview button.
  const kind = missing ? undefined : (file?.kind ?? mediaKindOf(url));
  // A duration that is not known, or not known yet, is formatted as 0.
  const length = formatClipDuration(useClipInfo(url, kind, true)?.duration ?? 0);
  // Empty parts are dropped before joining, so a file without a folder leaves no dangling
  // separator.
  const facts = [kind && mediaKindLabels()[kind], length, file?.folder].filter(Boolean);
  // A missing file is reported as such before `fileTrouble` is asked. Either text takes the place
  // of the facts.
  const trouble = missing ? translate('הקובץ לא נמצא בספרייה. בחר קובץ אחר.') : fileTrouble(url, kind);
  return (
    <>
      <div className="media-field-row">
        {kind === 'audio' ? (
          <SoundButton url={url} seed={file?.file} name={name} />
        ) : (
          <button
            type="button"
            className="media-field-thumb"
            disabled={missing}
            aria-expanded={open}
            aria-label={open ? translate('הסתר תצוגה מקדימה') : translate('תצוגה מקדימה: {0}', name)}
            onClick={() => setOpen(!open)}
          >
            <MediaThumb url={url} kind={kind} size="sm" showDuration={false} />
          </button>
        )}
        <div className="media-field-text">
          <strong className="cut" dir="auto" data-tip={name}>
            <FileName name={name} />
          </strong>
          {trouble ? (
            <span className="media-field-trouble">{keepPrefixes(trouble)}</span>
          ) : (
            <span className="dim">{facts.join(' · ')}</span>
          )}
        </div>
        <div className="media-field-actions">{children}</div>
      </div>
      {open && kind !== 'audio' && !missing && (
        <InlinePreview url={url} kind={kind} name={name} onClose={() => setOpen(false)} />
      )}
    </>
  );
}

function SoundButton({ url, seed, name }: { url: string; seed?: string; name: string }) {
  // The player is shared, so what plays is recognized by address: two fields with the same sound
  // both show the pause icon.
  const playing = usePreviewPlaying() === url;
  // Without this button nobody could stop it any more.
  useEffect(() => () => stopPreview(url), [url]);
  // The click makes the same call in both states; only the label and the icon follow `playing`.
  return (
    <button
      type="button"
      className="media-field-thumb"
      aria-label={playing ? translate('עצור: {0}', name) : translate('השמע כאן: {0}', name)}
      onClick={() => playPreview(url)}
    >
      <MediaThumb url={url} kind="audio" seed={seed} size="sm" showDuration={false} />
      <span className="media-field-play">
        <Icon name={playing ? 'pause' : 'play'} size={14} />
      </span>
    </button>
  );
}

interface InlinePreviewProps {
  url: string;
  kind: MediaKind | undefined;
  name: string;
  onClose: () => void;
}

function InlinePreview({ url, kind, name, onClose }: InlinePreviewProps) {
  // Anything not known to be an image is tried as a video, including a file whose kind is
  // undefined.
  return (
    <div className="media-field-preview">
      {kind === 'image' ? (
        <img src={url} alt={name} />
      ) : (
        <video ref={releaseWhenGone} src={url} controls autoPlay playsInline aria-label={name} />
      )}
      <IconButton
        icon="x"
        size="sm"
        variant="secondary"
        label={translate('סגור תצוגה מקדימה')}
        onClick={onClose}
      />
    </div>
  );
}
