/*
 * Shows the media library and lets the user pick one file or manage them all, depending on `mode`.
 * The library's files are first narrowed to those that fit `accept`, and folders, counts,
 * selection and details are all derived from that list. The filter then gives the view that the
 * grid or table draws. Sort order and layout are stored, while folder, search and the other
 * choices last as long as the panel. Uploads from the bar, the empty state or a drop share one
 * path into the current folder.
 */
import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useStoredState } from '../browser/useStoredState';
import { Icon } from '../kit/drawings/Icon';
import { toast } from '../kit/windows/toast';
import type { MediaFile } from '../model/media/media';
import { isolateText } from '../model/text/textDirection';
import { translate } from '../model/text/translate';
import { stopPreview } from './clips/previewPlayer';
import { askNewFolder } from './details/askNewFolder';
import { MediaFileDetails } from './details/MediaFileDetails';
import { useFileDrop } from './fileDrop';
import { useMediaLibrary } from './library';
import './MediaLibraryPanel.css';
import { acceptHints } from './mediaTexts';
import { BulkBar } from './panel/BulkBar';
import { EmptyLibrary } from './panel/EmptyLibrary';
import { FileGrid } from './panel/FileGrid';
import { FileTable } from './panel/FileTable';
import { FolderSide } from './panel/FolderSide';
import { type LibraryFilter, sortOrders, viewLibrary } from './panel/libraryView';
import { libraryViews, PanelBar } from './panel/PanelBar';
import { UploadProgress } from './panel/UploadProgress';
import { folderList, kindFitsAccept, type MediaAccept } from './rules';
import { useUploader } from './useUploader';

interface MediaLibraryPanelProps {
  /** To pick one file, or to look after all of them. */
  mode: 'pick' | 'manage';
  accept: MediaAccept;
  /** The address that is chosen now, where one is picked. */
  selectedUrl?: string;
  /** Opened first while nothing is chosen. */
  initialFolder?: string;
  /**
   * Called for a pressed file in pick mode, and also when an upload there brings in exactly one
   * file.
   */
  onPick?: (file: MediaFile) => void;
  onError?: (text: string) => void;
}

/**
 * One shared empty set: clearing a selection that is already this set changes nothing, so React
 * has no new state to draw.
 */
const none: ReadonlySet<string> = new Set();

/** The media library on one screen: folders, search, files, uploads. It fills the height it is given. */
export function MediaLibraryPanel({
  mode,
  accept,
  selectedUrl = '',
  initialFolder = '',
  onPick,
  onError = toast.error,
}: MediaLibraryPanelProps) {
  const manage = mode === 'manage';
  const library = useMediaLibrary();
  const [sort, setSort] = useStoredState('tavro.media.sort', 'new', sortOrders);
  const [storedView, setView] = useStoredState('tavro.media.view', 'grid', libraryViews);
  // `folder` has three cases: null shows all folders, an empty string the files without a folder,
  // and any other text that folder.
  const [choices, setChoices] = useState<Omit<LibraryFilter, 'sort'>>({
    folder: null,
    search: '',
    kind: 'all',
    usage: 'all',
  });
  /** Made here and still without files. */
  const [extraFolders, setExtraFolders] = useState<readonly string[]>([]);
  const [selection, setSelection] = useState(none);
  const [newFiles, setNewFiles] = useState(none);
  const [openFile, setOpenFile] = useState<string | null>(null);

  const panel = useRef<HTMLDivElement>(null);
  const main = useRef<HTMLDivElement>(null);

  const files = useMemo(
    () => library.files.filter(file => kindFitsAccept(file.kind, accept)),
    [library.files, accept],
  );
  const folders = useMemo(() => folderList(files, extraFolders), [files, extraFolders]);
  const filter = useMemo(() => ({ ...choices, sort }), [choices, sort]);
  const view = useMemo(() => viewLibrary(files, filter), [files, filter]);
  const withoutFolder = files.filter(file => !file.folder).length;
  // Looked up among the present files, so identifiers of deleted files may stay in `selection`
  // without reaching the bulk bar.
  const selected = files.filter(({ file }) => selection.has(file));
  // Found anew from its identifier on each render: the details follow changes to the file and
  // close when it leaves the library.
  const details = manage && files.find(({ file }) => file === openFile);

  const { folder } = choices;
  // Takes any part of the filter. The order goes to storage and the rest is merged into `choices`,
  // so fields left out keep their values.
  const change = ({ sort: order, ...others }: Partial<LibraryFilter>) => {
    if (order) setSort(order);
    setChoices(current => ({ ...current, ...others }));
  };
  const dropExtra = (name: string) => setExtraFolders(current => current.filter(each => each !== name));

  // Opens where the chosen file is.
  const placed = useRef(false);
  // Runs after every render until the library has loaded, then `placed` stops it for good;
  // otherwise it would pull the user back from any folder opened later. As a layout effect it sets
  // the folder before the first loaded view is painted.
  useLayoutEffect(() => {
    if (!library.loaded || placed.current) return;
    placed.current = true;
    const chosen = selectedUrl && files.find(({ url }) => url === selectedUrl);
    if (chosen) {
      change({ folder: chosen.folder });
      // The folder change has to be drawn before the file's element can be found, hence the wait
      // for the next frame.
      requestAnimationFrame(() =>
        panel.current
          ?.querySelector(`[data-file="${CSS.escape(chosen.file)}"]`)
          ?.scrollIntoView({ block: 'center' }),
      );
    } else if (initialFolder && files.some(file => file.folder === initialFolder)) {
      // Used only if a fitting file lies in that folder; otherwise the panel stays on all folders.
      change({ folder: initialFolder });
    }
  });

  // The last file of a folder takes the folder with it.
  const folderGone = library.loaded && Boolean(folder) && !folders.some(({ name }) => name === folder);
  // Null and the empty string never count as gone, since `Boolean(folder)` is false for both.
  // Without this reset the panel would stay in a folder that the side list no longer offers.
  useEffect(() => {
    if (folderGone) setChoices(current => ({ ...current, folder: null }));
  }, [folderGone]);

  // `stopPreview` itself is the cleanup, so a sound started here ends with the panel.
  useEffect(() => stopPreview, []);

  const uploader = useUploader(uploaded => {
    const [first] = uploaded;
    if (!first) return;
    setNewFiles(new Set(uploaded.map(({ file }) => file)));
    // The folder now holds a real file and no longer needs to be remembered as an empty one.
    dropExtra(first.folder);
    // In pick mode one uploaded file counts as the choice. With two or more it is unclear which is
    // meant, so they are only announced and marked as new.
    if (!manage && uploaded.length === 1) onPick?.(first);
    else
      toast(uploaded.length === 1 ? translate('הקובץ הועלה') : translate('{0} קבצים הועלו', uploaded.length));
  });
  // All folders and no folder both upload to the empty name.
  const destination = folder ?? '';
  const upload = (local: readonly File[]) => {
    if (local.length === 0) return;
    uploader.start(local, destination, accept);
    // Upload progress stands above the files, so a list that is scrolled down would hide it.
    main.current?.scrollTo({ top: 0 });
  };
  const drop = useFileDrop(upload);

  const press = useCallback(
    (file: MediaFile) => {
      // Pressing the file whose details are open closes them.
      if (manage) setOpenFile(open => (open === file.file ? null : file.file));
      else onPick?.(file);
    },
    [manage, onPick],
  );

  const toggle = useCallback((file: string) => {
    setSelection(current => {
      const next = new Set(current);
      // `delete` returns false when the file was not in the set, and only then is it added. The
      // copy matters because React compares state by identity.
      if (!next.delete(file)) next.add(file);
      return next;
    });
  }, []);

  const makeFolder = async () => {
    const name = await askNewFolder();
    if (!name) return;
    // The name must be listed here when it becomes the current folder, or the `folderGone` effect
    // would leave it at once. The set keeps a repeated name from being listed twice.
    setExtraFolders(current => [...new Set([...current, name])]);
    change({ folder: name });
  };

  const list = {
    files: view.shown,
    newFiles,
    selection,
    open: openFile,
    onOpen: press,
    onSelect: setSelection,
    onToggle: toggle,
  };
  return (
    <div ref={panel} className="ml" data-details={details ? '' : undefined} {...drop.handlers}>
      <FolderSide
        accept={accept}
        folder={folder}
        folders={folders}
        total={files.length}
        withoutFolder={withoutFolder}
        onFolder={next => change({ folder: next })}
        onNewFolder={manage ? () => void makeFolder() : undefined}
      />
      <PanelBar
        mode={mode}
        accept={accept}
        filter={filter}
        onFilter={change}
        view={storedView}
        onView={setView}
        total={files.length}
        folders={folders}
        withoutFolder={withoutFolder}
        inFolder={view.inFolder}
        uploading={uploader.busy}
        onUpload={upload}
      />
      <div ref={main} className="ml-main">
        {manage && selected.length > 0 && (
          <BulkBar
            files={selected}
            folders={folders}
            onMoved={dropExtra}
            onClear={() => setSelection(none)}
            onError={onError}
          />
        )}
        {uploader.items.length > 0 && <UploadProgress items={uploader.items} onClear={uploader.clear} />}
        {!library.loaded ? (
          <div className="ml-grid" aria-busy="true">
            {Array.from({ length: 12 }, (_, index) => (
              <div key={index} className="ml-placeholder" />
            ))}
          </div>
        ) : view.shown.length === 0 ? (
          <EmptyLibrary
            accept={accept}
            total={files.length}
            filter={filter}
            view={view}
            onFilter={change}
            onUpload={upload}
          />
        ) : manage && storedView === 'list' ? (
          <FileTable {...list} />
        ) : (
          <FileGrid {...list} mode={mode} selectedUrl={selectedUrl} allFolders={folder === null} />
        )}
      </div>
      {details && (
        <MediaFileDetails
          key={details.file}
          file={details}
          folders={folders}
          onClose={() => setOpenFile(null)}
          onError={onError}
        />
      )}
      {drop.dragging && (
        <div className="ml-drop">
          <Icon name="upload" size={32} />
          <strong>
            {destination
              ? translate('שחרר כדי להעלות לתיקייה "{0}"', isolateText(destination))
              : translate('שחרר כדי להעלות')}
          </strong>
          <span className="muted">{acceptHints()[accept]}</span>
        </div>
      )}
    </div>
  );
}
