/*
 * Edits one playlist: its name, its songs and their order, and playing or deleting it. Every
 * request goes through run from the shared playlists object, under a short action name such as
 * 'add' or 'move'; comparing doing with that name shows which button is busy. The songs are drawn
 * from the playlist handed in, and the editor itself holds only typed text and whether the list of
 * picks is open. The head with the name is a component of its own that uses the same run and path.
 */
import { type FormEvent, useRef, useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import type { MusicState, Song } from '@/core/model/live/live';
import type { Playlist, PlaylistSong } from '@/core/model/live/playlist';
import { cutText, isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { useUnsavedText } from '@/core/saving/unsaved';
import { PlaylistSongs } from './PlaylistSongs';
import type { Playlists } from './usePlaylists';

interface PlaylistEditorProps {
  playlist: Playlist;
  playlists: Playlists;
  music: MusicState;
}

/**
 * Sends just the three fields the host needs for a known song, so it serves a queued song and a
 * playlist song alike. The title is cut to 200, and seconds become whole and never negative: 183.6
 * gives 184, and -1 gives 0.
 */
const songOf = ({ videoId, title, seconds }: Pick<Song, 'videoId' | 'title' | 'seconds'>) => ({
  song: { videoId, title: cutText(title, 200), seconds: Math.max(0, Math.round(seconds)) },
});

export function PlaylistEditor({ playlist, playlists, music }: PlaylistEditorProps) {
  const { id, name, songs } = playlist;
  const { doing, run, choose } = playlists;
  // The id is encoded, as a slash in it would otherwise split the path into further parts.
  const path = `/api/playlists/${encodeURIComponent(id)}`;
  // The id is part of the key, so that text typed for one playlist isn't taken for another's.
  const [query, setQuery] = useUnsavedText(`playlist ${id} song`);
  const [picking, setPicking] = useState(false);
  const added = translate('השיר נוסף לפלייליסט');

  const remove = async () => {
    const sure = await confirm({
      title: translate('למחוק את הפלייליסט?'),
      body: lossText(isolateText(name), songs.length),
      confirmLabel: translate('מחק'),
      danger: true,
    });
    // The choice is cleared only after the host has deleted the playlist; after a cancel or a
    // refusal the editor stays on it.
    if (sure && (await run('delete', 'DELETE', path, undefined, translate('הפלייליסט נמחק'))).ok) choose('');
  };
  // The body says how to play: {} for the whole list, shuffle for a mixed order, or from with the
  // place of the song to begin at.
  const play = (how: object) => void run('play', 'POST', `${path}/play`, how, translate('הפלייליסט מתנגן'));
  const search = async (event: FormEvent) => {
    event.preventDefault();
    // Enter reaches this even while the button is busy, and a second submit would add the same
    // song again.
    if (!query.trim() || doing === 'add') return;
    const { ok } = await run('add', 'POST', `${path}/songs`, { query: query.trim() }, added);
    if (ok) setQuery('');
  };
  // The uid in the action name keeps the picks apart: only the row being added is disabled, not
  // the whole list.
  const addKnown = (song: Song) => void run(`pick ${song.uid}`, 'POST', `${path}/songs`, songOf(song), added);
  const move = (from: number, to: number) => {
    // A song dropped where it already was needs no request.
    if (from !== to) void run('move', 'POST', `${path}/move`, { from, to });
  };

  // Removes without asking, since the toast offers to undo it. The toast is made here and not
  // through run's text, because it needs that button.
  const drop = async (song: PlaylistSong, place: number) => {
    const { ok } = await run('remove', 'DELETE', `${path}/songs/${encodeURIComponent(song.id)}`);
    if (!ok) return;
    // Adding can only put a song at the end, so undoing takes two requests. With A, B, C and B
    // removed from place 1, the list is A, C; adding gives A, C, B, and the move from 2 to 1
    // restores the order.
    const takeBack = async () => {
      const answer = await run('add', 'POST', `${path}/songs`, songOf(song));
      // Taken from the list in the answer, as songs is still the one from the render in which the
      // song was removed. If the answer has no such playlist, last is -1 and nothing is moved.
      const last = (answer.playlists?.find(each => each.id === id)?.songs.length ?? 0) - 1;
      // It comes back at the end, and goes to where it was.
      if (answer.ok && last > place) await run('move', 'POST', `${path}/move`, { from: last, to: place });
    };
    toast(translate('השיר הוסר מהפלייליסט'), {
      action: { label: translate('בטל'), run: () => void takeBack(), undoes: true },
    });
  };

  // Queue first, then history, which may be missing. Songs without a videoId are left out, and of
  // several with the same one the first stays, so a song found in both appears once, as its queue
  // entry.
  const picks = [...music.queue, ...(music.history ?? [])].filter(
    ({ videoId }, place, all) => videoId && all.findIndex(other => other.videoId === videoId) === place,
  );
  const { current } = music;
  return (
    <div className="stack">
      <PlaylistHead playlist={playlist} playlists={playlists} path={path} onDelete={() => void remove()} />
      <div className="row">
        <Button
          variant="primary"
          icon="play"
          disabled={songs.length === 0}
          busy={doing === 'play'}
          onClick={() => play({})}
        >
          {translate('נגן הכל')}
        </Button>
        <Button icon="refresh" disabled={songs.length < 2} onClick={() => play({ shuffle: true })}>
          {translate('ערבב')}
        </Button>
      </div>
      <form className="row music-add" onSubmit={event => void search(event)}>
        <TextInput
          label={translate('הוספת שיר לפלייליסט')}
          placeholder={translate('חיפוש שיר ב-YouTube, או הדבק לינק')}
          value={query}
          onChange={setQuery}
        />
        <Button type="submit" icon="plus" busy={doing === 'add'} disabled={!query.trim()}>
          {translate('הוסף')}
        </Button>
      </form>
      <div className="row">
        <Button size="sm" disabled={!current?.videoId} onClick={() => current && addKnown(current)}>
          {translate('הוסף את השיר שמתנגן')}
        </Button>
        <Button
          size="sm"
          disabled={picks.length === 0}
          aria-expanded={picking}
          onClick={() => setPicking(open => !open)}
        >
          {translate('מהתור ומההיסטוריה ({0})', picks.length)}
        </Button>
      </div>
      {picking && picks.length > 0 && (
        <ul className="music-queue playlists-picks">
          {picks.map(song => (
            <li key={song.uid}>
              <span className="music-song">
                <bdi className="cut">{song.title}</bdi>
                <bdi className="muted small cut">{song.byName || song.playlist}</bdi>
              </span>
              <IconButton
                size="sm"
                icon="plus"
                label={translate('הוסף לפלייליסט')}
                disabled={doing === `pick ${song.uid}`}
                onClick={() => addKnown(song)}
              />
            </li>
          ))}
        </ul>
      )}
      <PlaylistSongs
        songs={songs}
        onPlay={from => play({ from })}
        onMove={move}
        onRemove={(song, place) => void drop(song, place)}
      />
    </div>
  );
}

interface PlaylistHeadProps {
  playlist: Playlist;
  playlists: Playlists;
  path: string;
  onDelete: () => void;
}

/**
 * Shows either the name with its buttons or the form for renaming, never both.
 */
function PlaylistHead({ playlist: { name }, playlists: { doing, run }, path, onDelete }: PlaylistHeadProps) {
  // The name being typed, or null while the form is closed. An emptied field is still an open
  // form, so the check below compares with null.
  const [edited, setEdited] = useState<string | null>(null);
  /** The form takes the focus along when it goes. */
  const refocus = useRef(false);
  // Shared by a finished rename, the cancel button and Escape. The mark must be set before the
  // form closes, as it is read when the button comes back.
  const end = () => {
    refocus.current = true;
    setEdited(null);
  };
  // React calls this with the button when it appears and with null when it goes. The focus moves
  // only if a form has just closed, so opening the page doesn't draw it here, and resetting the
  // mark keeps later renders from taking the focus again.
  const takeFocusBack = (button: HTMLButtonElement | null) => {
    if (button && refocus.current) button.focus();
    refocus.current = false;
  };
  if (edited === null) {
    return (
      <div className="row">
        <h3 className="grow playlists-name">
          <bdi className="cut">{name}</bdi>
        </h3>
        <Button ref={takeFocusBack} size="sm" icon="edit" onClick={() => setEdited(name)}>
          {translate('שנה שם')}
        </Button>
        <Button size="sm" icon="trash" onClick={onDelete}>
          {translate('מחק פלייליסט')}
        </Button>
      </div>
    );
  }
  // Stands below the early return, so edited is known to be a string here. The form closes only
  // when the rename went through; after a refusal the typed name stays. A name of spaces alone is
  // not sent.
  const save = async (event: FormEvent) => {
    event.preventDefault();
    if (edited.trim() && (await run('rename', 'PATCH', path, { name: edited.trim() })).ok) end();
  };
  return (
    <form
      className="row music-add"
      onSubmit={event => void save(event)}
      onKeyDown={event => event.key === 'Escape' && end()}
    >
      <TextInput
        autoFocus
        label={translate('שם הפלייליסט')}
        value={edited}
        maxLength={60}
        onChange={setEdited}
      />
      <Button type="submit" variant="primary" busy={doing === 'rename'} disabled={!edited.trim()}>
        {translate('שמור')}
      </Button>
      <Button variant="ghost" onClick={end}>
        {translate('ביטול')}
      </Button>
    </form>
  );
}

/**
 * None, one and several songs each get a sentence of their own, as the wording differs: only the
 * last one names the count. The name is put in as it comes, so the caller isolates its direction
 * first.
 */
function lossText(name: string, songs: number): string {
  if (songs === 0) return translate('"{0}" יימחק. אי אפשר לבטל.', name);
  return songs === 1
    ? translate('"{0}" והשיר שבו יימחקו. אי אפשר לבטל.', name)
    : translate('"{0}" ו-{1} השירים שבו יימחקו. אי אפשר לבטל.', name, songs);
}
