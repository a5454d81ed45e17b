/*
 * Shows one media file with a preview, a warning when it is known not to play, its name, folder,
 * facts and the places that use it. Moving, renaming, deleting and playing go through the library
 * functions or `api`, and the outcome comes back as a toast, or through `onError` when it failed.
 * The values shown come from the `file` prop, so a change appears once the parent passes the
 * changed file. The only state kept here is the name being typed; length and trouble come from the
 * shared clip info.
 */
import { useId, useRef, useState } from 'react';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Notice } from '@/core/kit/Notice';
import { isPageLeft } from '@/core/kit/windows/isPageLeft';
import { toast } from '@/core/kit/windows/toast';
import type { MediaFile } from '../../model/media/media';
import { isolateText } from '../../model/text/textDirection';
import { translate } from '../../model/text/translate';
import { useClipInfo } from '../clips/clipInfo';
import { fileTrouble, soundTrouble } from '../clips/fileTrouble';
import { releaseWhenGone } from '../clips/lookInto';
import { deleteMediaFiles, moveMediaFiles, renameMediaFile } from '../library';
import { MediaThumb } from '../MediaThumb';
import { formatFileSize, formatMediaDate, mediaKindLabels } from '../mediaTexts';
import { longestMediaName, type MediaFolder } from '../rules';
import { ClipDurationText } from './ClipDurationText';
import { confirmMediaDelete } from './confirmMediaDelete';
import { FolderSelect } from './FolderSelect';
import './MediaFileDetails.css';
import { UsedByList } from './UsedByList';

interface MediaFileDetailsProps {
  file: MediaFile;
  folders: readonly MediaFolder[];
  /**
   * Also called as soon as a deletion is confirmed, before it is done.
   */
  onClose: () => void;
  /**
   * Gets a text ready to show. It can come after `onClose`, when a deletion fails.
   */
  onError: (text: string) => void;
}

/** Everything about one file, and all that can be done with it. Give it the file as its key. */
export function MediaFileDetails({ file, folders, onClose, onError }: MediaFileDetailsProps) {
  const { file: id, url, name, kind, usedBy } = file;

  // The empty text takes the file out of its folder. The answer is compared with 0, which means
  // that nothing was moved.
  const move = async (folder: string) => {
    if (folder === file.folder) return;
    if ((await moveMediaFiles([id], folder)) === 0) onError(translate('ההעברה נכשלה. נסה שוב.'));
    else toast(folder ? translate('הועבר לתיקייה "{0}"', isolateText(folder)) : translate('הוצא מהתיקייה'));
  };

  // Success needs both `ok` and no known trouble with the file. Trouble is read after the wait, as
  // the probe may have ended meanwhile. Of the error texts it comes first, then the `message`
  // unless `away` is set, then the general one.
  const playOnStream = async () => {
    const { ok, message, away } = await api.testSound(url, 0.8);
    const trouble = soundTrouble(url);
    if (ok && !trouble) toast(message || translate('מתנגן בשידור'));
    else onError(trouble || (!away && message) || translate('הצליל לא התנגן. ודא שהאפליקציה מחוברת.'));
  };

  // Closes the panel first, then deletes; the rest runs on with the values it already holds. One
  // id goes in, so only a count of 1 is success.
  const remove = async () => {
    if (!(await confirmMediaDelete([file]))) return;
    onClose();
    if ((await deleteMediaFiles([id])) === 1) toast(translate('הקובץ נמחק'));
    else onError(translate('המחיקה נכשלה. נסה שוב.'));
  };

  return (
    <aside className="media-details" aria-label={translate('פרטי הקובץ {0}', name)}>
      <header className="media-details-head">
        <h3>{translate('פרטי הקובץ')}</h3>
        <IconButton icon="x" size="sm" label={translate('סגור את הפרטים')} onClick={onClose} />
      </header>
      <FilePreview file={file} />
      {kind !== 'image' && <FileTrouble url={url} kind={kind} />}
      <NameField file={file} onError={onError} />
      <Field label={translate('תיקייה')}>
        <FolderSelect
          value={file.folder}
          folders={folders}
          onChange={folder => void move(folder)}
          label={translate('תיקייה')}
        />
      </Field>
      <dl className="media-facts">
        <dt>{translate('סוג')}</dt>
        <dd>{mediaKindLabels()[kind]}</dd>
        {kind !== 'image' && (
          <>
            <dt>{translate('אורך')}</dt>
            <dd className="tabular">
              <ClipDurationText file={file} />
            </dd>
          </>
        )}
        <dt>{translate('גודל')}</dt>
        <dd>
          <span className="ltr tabular">{formatFileSize(file.size)}</span>
        </dd>
        <dt>{translate('נוסף')}</dt>
        <dd>{formatMediaDate(file.modified)}</dd>
      </dl>
      <section className="stack stack-sm">
        <h4>{usageTitle(usedBy.length)}</h4>
        {usedBy.length > 0 ? (
          <UsedByList uses={usedBy} most={8} />
        ) : (
          <p className="dim small">
            {translate('אף כניסה או אוטומציה לא משתמשת בקובץ, אז אפשר למחוק אותו בלי לשבור כלום.')}
          </p>
        )}
      </section>
      <footer className="row">
        {kind === 'audio' && (
          <Button size="sm" icon="play" onClick={() => void playOnStream()}>
            {translate('נגן בשידור')}
          </Button>
        )}
        <Button size="sm" variant="danger" icon="trash" onClick={() => void remove()}>
          {translate('מחק')}
        </Button>
      </footer>
    </aside>
  );
}

/**
 * Both players get `releaseWhenGone`, whose cleanup stops their loading when they leave the page.
 * The inner `file` is the id, which seeds the thumb of a sound.
 */
function FilePreview({ file: { file, url, kind, name } }: { file: MediaFile }) {
  return (
    <div className="media-details-preview">
      {kind === 'video' && (
        <video ref={releaseWhenGone} src={url} controls preload="metadata" playsInline aria-label={name} />
      )}
      {kind === 'image' && <img src={url} alt={name} />}
      {kind === 'audio' && (
        <>
          <MediaThumb url={url} kind={kind} seed={file} size="lg" showDuration={false} />
          <audio ref={releaseWhenGone} src={url} controls preload="metadata" aria-label={name} />
        </>
      )}
    </div>
  );
}

/**
 * The hook is called for its effect: it starts the probe and renders this again when something is
 * found out, which `fileTrouble` alone, only peeking, would miss. A probe that hung leaves no
 * entry, so it gives no warning.
 */
function FileTrouble({ url, kind }: Pick<MediaFile, 'url' | 'kind'>) {
  useClipInfo(url, kind, true);
  const trouble = fileTrouble(url, kind);
  return trouble && <Notice kind="warn">{trouble}</Notice>;
}

/** Saves when it is left. */
function NameField({ file, onError }: Pick<MediaFileDetailsProps, 'file' | 'onError'>) {
  const id = useId();
  /** Null while the file's own name stands there. */
  const [typed, setTyped] = useState<string | null>(null);
  const input = useRef<HTMLInputElement>(null);

  // `name` is taken before `typed` is cleared; the field then shows `file.name` until the renamed
  // file comes in. Blank and unchanged names are dropped: for a file named Intro, typing it with a
  // space behind it saves nothing.
  const save = async () => {
    const name = typed?.trim();
    setTyped(null);
    if (!name || name === file.name) return;
    if (await renameMediaFile(file.file, name)) toast(translate('השם נשמר'));
    else onError(translate('שינוי השם נכשל. נסה שוב.'));
  };

  return (
    <Field label={translate('שם')} htmlFor={id}>
      <input
        ref={input}
        id={id}
        className="input"
        dir="auto"
        data-keeps-escape={typed === null ? undefined : ''}
        maxLength={longestMediaName}
        value={typed ?? file.name}
        onChange={event => setTyped(event.target.value)}
        onBlur={event => isPageLeft(event) || void save()}
        onKeyDown={event => {
          // While letters are being composed, Enter and Escape belong to the input method.
          if (event.nativeEvent.isComposing) return;
          // Leaving the field saves through `onBlur`, so Enter needs no call of its own.
          if (event.key === 'Enter') input.current?.blur();
          if (event.key === 'Escape') {
            // React handlers further up don't get this Escape. With `typed` null again, the next
            // blur saves nothing.
            event.stopPropagation();
            setTyped(null);
          }
        }}
      />
    </Field>
  );
}

function usageTitle(places: number): string {
  if (places === 0) return translate('לא בשימוש');
  return places === 1 ? translate('בשימוש במקום אחד') : translate('בשימוש ב-{0} מקומות', places);
}
