/*
 * Lists the library's files with filters, search and upload, and opens a larger preview of the one
 * picked. A single table of filters drives both the chips with their counts and the list, which is
 * then narrowed by the search, sorted and cut to the number to draw. Uploads come in through the
 * buttons or by dropping files on the view, and both go through the same upload function. The
 * store itself is changed by the parent, through onOffer.
 */
import { useState } from 'react';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { FileButton } from '@/core/kit/controls/FileButton';
import { IconButton } from '@/core/kit/controls/IconButton';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import { Logo } from '@/core/kit/drawings/Logo';
import { EmptyState } from '@/core/kit/EmptyState';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { sendMediaToAutomations } from '@/core/links/automationsHandover';
import { stopPreview } from '@/core/media/clips/previewPlayer';
import { FileName } from '@/core/media/FileName';
import { useFileDrop } from '@/core/media/fileDrop';
import type { MediaLibrary } from '@/core/media/library';
import { mediaKindPlurals } from '@/core/media/mediaTexts';
import { acceptTypes, compareNames, folderList } from '@/core/media/rules';
import { isUnderWay, useUploader } from '@/core/media/useUploader';
import type { MediaFile, ShopItem } from '@/core/model/media/media';
import { fileNameInText } from '@/core/model/media/mediaNames';
import { translate } from '@/core/model/text/translate';
import { Clip } from '../Clip';
import { FilterChips } from '../FilterChips';
import { Waiting } from '../store/StoreView';
import { FileCard } from './FileCard';

/**
 * Seven days in milliseconds, 604,800,000. A file modified six days before the view was opened
 * counts as new, one from exactly seven days before doesn't.
 */
const newFileMs = 7 * 24 * 60 * 60 * 1000;

interface ManageViewProps {
  library: MediaLibrary;
  /**
   * Used to mark files already in the store, matched by file and not by name.
   */
  shop: readonly ShopItem[];
  onOffer: (file: MediaFile) => void;
  onBack: () => void;
}

/** The streamer's files, each one step away from the store and from an automation. */
export function ManageView({ library, shop, onOffer, onBack }: ManageViewProps) {
  const { files, loaded } = library;
  // Taken once, at mount, so a file can't stop being new between two renders. A file uploaded
  // later gives a negative age and still counts as new.
  const [opened] = useState(Date.now);
  const [search, setSearch] = useState('');
  // The id of a filter. Folder ids are "folder " and the name, which also tells upload where to
  // put new files.
  const [chosen, setChosen] = useState('all');
  // The file in the preview dialog, or null when it is closed. Cards ask to open images and
  // videos; sounds play on the card itself.
  const [shown, setShown] = useState<MediaFile | null>(null);

  const isNew = ({ modified }: MediaFile) => opened - modified < newFileMs;
  const isUsed = ({ usedBy }: MediaFile) => usedBy.length > 0;
  // Order matters twice: it is the order of the chips, and the first entry, which lets everything
  // through, is the fallback below.
  const filters = [
    { id: 'all', label: translate('הכל'), icon: 'grid', lets: () => true },
    { id: 'new', label: translate('חדש'), icon: 'star', lets: isNew },
    { id: 'used', label: translate('בשימוש'), icon: 'check', lets: isUsed },
    {
      id: 'unused',
      label: translate('לא בשימוש'),
      icon: 'eyeOff',
      lets: (file: MediaFile) => !isUsed(file),
    },
    ...(['video', 'image', 'audio'] as const).map(kind => ({
      id: kind,
      label: mediaKindPlurals()[kind],
      icon: kind === 'audio' ? ('music' as const) : kind,
      lets: (file: MediaFile) => file.kind === kind,
    })),
    ...folderList(files).map(({ name }) => ({
      id: `folder ${name}`,
      label: name,
      icon: 'folder' as const,
      // The prefix in the id keeps a folder named "video" or "all" from clashing with the fixed
      // filters of that name.
      lets: (file: MediaFile) => file.folder === name,
    })),
  ] as const;
  // A chosen folder can vanish from the library while its id is still kept, and then the list
  // falls back to everything instead of matching nothing.
  const filter = filters.find(({ id }) => id === chosen) ?? filters[0];

  // An empty search becomes '', which is part of every text, so it hides nothing. The counts on
  // the chips are taken from all files and don't follow the search.
  const query = search.trim().toLowerCase();
  // Newest first, and by name where two files were modified at the same moment. filter makes a new
  // array, so sorting in place leaves the library's own list in its order.
  const listed = files
    .filter(
      file => filter.lets(file) && [file.name, file.folder].some(text => text.toLowerCase().includes(query)),
    )
    .sort((one, other) => other.modified - one.modified || compareNames(one.name, other.name));
  // How many of the listed files get a card now; the grid draws that many from the front.
  const drawn = useDrawnCount(listed.length);

  // Told which files were added. One is named in the toast, several are counted, and an empty
  // result stays silent, as failures have their own lines under the chips.
  const uploader = useUploader(added => {
    if (added.length === 1) toast(translate('"{0}" נוספה לספרייה', fileNameInText(added[0]!.name)));
    else if (added.length > 1) toast(translate('{0} קבצים נוספו לספרייה', added.length));
  });
  // Under a folder filter the files go into that folder: "folder clips" is cut after seven
  // characters to "clips". With any other filter the folder is '', so they are not put in a named
  // one.
  const upload = (chosenFiles: readonly File[]) =>
    uploader.start(chosenFiles, chosen.startsWith('folder ') ? chosen.slice('folder '.length) : '', 'any');
  const { dragging, handlers } = useFileDrop(upload);
  const underWay = uploader.items.filter(isUnderWay).length;
  const failed = uploader.items.filter(({ status }) => status === 'error');

  return (
    <div className="stack library-manage" data-dragging={dragging || undefined} {...handlers}>
      <header className="library-head">
        <IconButton icon="back" label={translate('חזרה לחנות')} onClick={onBack} />
        <Logo size={40} />
        <h1 className="grow">{translate('ניהול החנות: הקבצים שלי')}</h1>
        <SearchInput
          value={search}
          onChange={setSearch}
          placeholder={translate('חיפוש לפי שם או תיקייה')}
          label={translate('חיפוש בספרייה')}
        />
        <FileButton busy={uploader.busy} multiple accept={acceptTypes('any')} onChoose={upload}>
          {translate('העלה קבצים')}
        </FileButton>
        <a className={buttonClass()} href="#/sounds">
          <Icon name="folder" size={18} />
          {translate('ניהול קבצים')}
        </a>
      </header>
      <FilterChips
        label={translate('סינון הספרייה')}
        chips={filters.map(({ lets, ...chip }) => ({ ...chip, count: files.filter(lets).length }))}
        chosen={filter.id}
        onChoose={setChosen}
      />
      {underWay > 0 && (
        <p className="row" role="status">
          <span className="btn-spinner" /> {translate('מעלה {0} קבצים…', underWay)}
        </p>
      )}
      {failed.map(({ id, name, message }) => (
        <p key={id} className="library-failed small" role="alert">
          <bdi>{name}</bdi>: {message}
        </p>
      ))}
      {!loaded ? (
        <Waiting tiles={10} />
      ) : listed.length === 0 ? (
        <EmptyState
          icon="video"
          title={files.length ? translate('אין התראות שמתאימות לסינון') : translate('הספרייה ריקה')}
          action={
            <FileButton multiple accept={acceptTypes('any')} onChoose={upload}>
              {translate('העלה את ההתראה הראשונה')}
            </FileButton>
          }
        >
          {files.length
            ? translate('נסה סינון אחר או חיפוש אחר.')
            : translate(
                'גרור לכאן סרטונים, תמונות או צלילים, או לחץ על "העלה קבצים". כל קובץ אפשר אחר כך לחבר לאקשן.',
              )}
        </EmptyState>
      ) : (
        <div className="library-grid">
          {listed.slice(0, drawn).map(file => (
            <FileCard
              key={file.file}
              file={file}
              isNew={isNew(file)}
              inShop={shop.some(item => item.file === file.file)}
              onOpen={() => setShown(file)}
              onOffer={() => onOffer(file)}
            />
          ))}
        </div>
      )}
      <p className="muted small">
        {translate(
          '"הוסף לחנות" מציע את הקובץ בחנות; לחיצה על "בחנות" פותחת מחיר, שם וקטגוריה. שום דבר כאן לא מוחק קבצים או משנה אקשנים.',
        )}
      </p>
      {shown && (
        <Dialog
          size="wide"
          title={
            <bdi>
              <FileName name={shown.name} />
            </bdi>
          }
          onClose={() => {
            // Called without a url here, so that no preview goes on after the dialog is gone.
            stopPreview();
            setShown(null);
          }}
          footer={
            <Button variant="primary" onClick={() => sendMediaToAutomations(shown.url, shown.name)}>
              {translate('השתמש באקשן')}
            </Button>
          }
        >
          <Clip {...shown} />
        </Dialog>
      )}
    </div>
  );
}
