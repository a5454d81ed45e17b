/*
 * Shows the audio files of the library as pads, with a search, a volume, groups and stars to
 * arrange them. The files are filtered and sorted, `boardSections` narrows them and splits them
 * into titled sections, and each pad calls back here to play, star or preview its sound. Volume
 * and favourites live in state and are also stored in the browser with each change, whereas search
 * and group start afresh whenever the board opens. Playing on the stream goes through the host; a
 * preview uses the browser's own player at the same volume.
 */
import { useEffect, useMemo, useState } from 'react';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import { EmptyState } from '@/core/kit/EmptyState';
import { toast } from '@/core/kit/windows/toast';
import { soundTrouble } from '@/core/media/clips/fileTrouble';
import { playPreview, stopPreview, usePreviewPlaying } from '@/core/media/clips/previewPlayer';
import { useMediaLibrary } from '@/core/media/library';
import { compareNames } from '@/core/media/rules';
import type { AppData } from '@/core/model/data/appData';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { AddSoundsButton } from './AddSoundsButton';
import './board.css';
import { BoardVolume } from './BoardVolume';
import { readFavourites, readVolume, storeFavourites, storeVolume } from './boardMemory';
import { boardSections, type SoundGroup } from './boardSections';
import { GroupChips } from './GroupChips';
import { padSeconds } from './padSeconds';
import { SoundPad } from './SoundPad';
import { usePlayedSounds } from './usePlayedSounds';

/** One button for each sound, which plays it on the stream at once. */
export function SoundBoard({ audioOutput }: Pick<AppData, 'audioOutput'>) {
  const { files, loaded } = useMediaLibrary();
  // `filter` makes a new array, so `sort`, which works in place, leaves the order of the library's
  // own list alone.
  const sounds = useMemo(
    () =>
      files.filter(({ kind }) => kind === 'audio').sort((one, other) => compareNames(one.name, other.name)),
    [files],
  );
  const [search, setSearch] = useState('');
  const [group, setGroup] = useState<SoundGroup>('all');
  // The readers are handed over, not called, so React runs them on the first render only and
  // storage isn't read again with every update.
  const [favourites, setFavourites] = useState(readFavourites);
  const [volume, setVolume] = useState(readVolume);
  // `presses` gives the current press for a file that is playing and has no entry for the others,
  // which the pads receive as 0.
  const { presses, begin } = usePlayedSounds();
  const previewing = usePreviewPlaying();
  // Without the board nobody could stop it any more.
  useEffect(() => () => stopPreview(), []);

  const play = async ({ file, url }: MediaFile) => {
    // The program that shows the stream may know the format all the same.
    const trouble = soundTrouble(url);
    // Runs before the request is awaited, so the pad reacts to the press and not to the host's
    // answer. `padSeconds` counts in seconds and `begin` takes milliseconds. A sound that this
    // browser can't play gets no progress at all.
    if (!trouble) begin(file, padSeconds(url) * 1000);
    // The slider's 0 to 100 becomes 0 to 1 here, so 50 is sent as 0.5. The request goes out even
    // when there is trouble.
    const { ok, message, away } = await api.testSound(url, volume / 100);
    // An accepted request is not enough for silence: with trouble, its text is still shown, ahead
    // of anything the host says.
    if (ok && !trouble) return;
    // The host knows better than this text why nothing is heard, as when no overlay is open.
    toast.error(trouble || (!away && message) || translate('הצליל לא התנגן. ודא שהאפליקציה פועלת ונסה שוב.'));
  };
  const toggleFavourite = ({ file }: MediaFile) => {
    // A copy is changed, not the set in state: React skips an update that brings the same object,
    // and the pads would keep their old stars.
    const next = new Set(favourites);
    // `delete` returns whether the file was in the set, so one call both removes an existing star
    // and tells that a new one is due.
    if (!next.delete(file)) next.add(file);
    setFavourites(next);
    storeFavourites(next);
  };

  // Checked before the length, as a library that is still loading would otherwise be announced as
  // empty. Both early returns stand below all hooks, which React needs to be called in the same
  // order on every render.
  if (!loaded) return <div className="board" aria-busy="true" />;
  if (sounds.length === 0) {
    return (
      <Card>
        <EmptyState
          icon="music"
          title={translate('עוד אין צלילים ללוח')}
          action={
            <AddSoundsButton variant="primary" folder="">
              {translate('העלה צלילים')}
            </AddSoundsButton>
          }
        >
          {translate('כל צליל בספרייה מקבל כאן כפתור שמנגן אותו בשידור מיד. העלה MP3, WAV, OGG או M4A.')}
        </EmptyState>
      </Card>
    );
  }

  // Empty when nothing matches, although there are sounds: after a search without hits, or when
  // the favourites are chosen and none is left.
  const sections = boardSections(sounds, { search, group, favourites });
  return (
    <div className="board">
      <div className="board-bar">
        <SearchInput
          label={translate('חיפוש צליל')}
          placeholder={
            sounds.length > 1 ? translate('חפש ב-{0} צלילים', sounds.length) : translate('חיפוש צליל')
          }
          value={search}
          onChange={setSearch}
        />
        <BoardVolume
          value={volume}
          onChange={next => {
            // State moves the slider and sets the loudness of the next press; storage brings the
            // value back when the board is opened again.
            setVolume(next);
            storeVolume(next);
          }}
        />
        <AddSoundsButton folder={typeof group === 'object' ? group.folder : ''}>
          {translate('הוסף צלילים')}
        </AddSoundsButton>
      </div>
      <div className="row row-between">
        <GroupChips sounds={sounds} favourites={favourites} value={group} onChange={setGroup} />
        <span className="dim small">
          {audioOutput === 'app'
            ? translate('מתנגן מהמחשב, דרך האפליקציה')
            : translate('מתנגן בתוך הלינק של השידור')}
          {' · '}
          <a href="#/settings">{translate('שינוי בהגדרות')}</a>
        </span>
      </div>
      {sections.length === 0 && (
        <EmptyState
          icon="search"
          title={translate('לא נמצא צליל')}
          action={
            <Button
              onClick={() => {
                // Both are reset, since either can hide everything. When the last star goes while
                // the favourites are chosen, their chip vanishes too, and this button leads back
                // to all sounds.
                setSearch('');
                setGroup('all');
              }}
            >
              {translate('הצג את כל הצלילים')}
            </Button>
          }
        >
          {translate('נסה מילה אחרת מתוך שם הצליל.')}
        </EmptyState>
      )}
      {sections.map(({ title, icon, sounds: shown }) => (
        <section key={`${icon} ${title}`}>
          {title && (
            <h2 className="board-heading">
              {icon && <Icon name={icon} size={16} />}
              <bdi className="cut">{title}</bdi>
              <span className="dim">· {shown.length}</span>
            </h2>
          )}
          <ul className="board-pads">
            {shown.map(sound => (
              <SoundPad
                key={sound.file}
                file={sound}
                fav={favourites.has(sound.file)}
                playing={presses.get(sound.file) ?? 0}
                previewing={previewing === sound.url}
                onPlay={() => void play(sound)}
                onFav={() => toggleFavourite(sound)}
                onPreview={() => playPreview(sound.url, volume / 100)}
              />
            ))}
          </ul>
        </section>
      ))}
      {!sounds.some(({ file }) => favourites.has(file)) && (
        <p className="dim small">
          {translate('טיפ: סמן כוכב על הצלילים שאתה משתמש בהם הכי הרבה, והם יעלו לראש הלוח.')}
        </p>
      )}
    </div>
  );
}
