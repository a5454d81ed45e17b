/*
 * Shows the streamer's playlists: what plays now, the list with its form for a new one, and an
 * editor for the open one. One `usePlaylists` call here holds the lists, the open playlist and the
 * running action, and its result is handed to all the parts, so an answer to any action reaches
 * them together. What is playing comes separately, from the live `music` state. When the source is
 * Spotify a notice replaces everything inside the card.
 */
import type { FormEvent } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import type { MusicState } from '@/core/model/live/live';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { useUnsavedText } from '@/core/saving/unsaved';
import { PlaylistEditor } from './PlaylistEditor';
import { type Playlists, usePlaylists } from './usePlaylists';

interface PlaylistsCardProps {
  music: MusicState;
  isSpotify: boolean;
}

export function PlaylistsCard({ music, isSpotify }: PlaylistsCardProps) {
  // With false the hook never asks the host for the lists. It is still called, since hooks may not
  // depend on a condition.
  const playlists = usePlaylists(!isSpotify);
  // The open playlist, or the first one when the remembered id is not in the lists; null while
  // there are none. Its id is the editor's key, so opening another playlist mounts a fresh editor
  // and no local state passes from one to the other.
  const { chosen } = playlists;
  return (
    <Card
      icon="music"
      title={translate('הפלייליסטים שלי')}
      description={translate(
        'פלייליסט מתנגן ברקע: בקשות של צופים מתנגנות קודם, וכשהתור מתרוקן הפלייליסט ממשיך מאיפה שעצר.',
      )}
    >
      {isSpotify ? (
        <Notice>
          {translate(
            'הפלייליסטים עובדים רק כשהמקור הוא YouTube. החלף את המקור ל-YouTube למעלה כדי לנגן אותם.',
          )}
        </Notice>
      ) : (
        <>
          <PlayingStrip music={music} playlists={playlists} />
          <div className="playlists">
            <PlaylistList playlists={playlists} />
            {chosen ? (
              <PlaylistEditor key={chosen.id} playlist={chosen} playlists={playlists} music={music} />
            ) : (
              <EmptyState icon="music" title={translate('אין פלייליסט פתוח')}>
                {translate('צור פלייליסט חדש ותוסיף לו את השירים שאתה אוהב.')}
              </EmptyState>
            )}
          </div>
        </>
      )}
    </Card>
  );
}

function PlayingStrip({ music, playlists }: { music: MusicState; playlists: Playlists }) {
  const { playlist, current } = music;
  // A running playlist can be stopped here. Without a current song the text says that it will
  // start once the desktop app is open. With one, `left` picks the wording: 1 has a sentence of
  // its own, while 4 is put into the plural one.
  if (playlist) {
    return (
      <div className="playlists-playing">
        <span className="grow">
          {current
            ? translate(
                playlist.left === 1
                  ? 'מתנגן מהפלייליסט "{0}" · עוד שיר אחד אחרי הבקשות'
                  : 'מתנגן מהפלייליסט "{0}" · עוד {1} שירים אחרי הבקשות',
                isolateText(playlist.name),
                playlist.left,
              )
            : translate('הפלייליסט יתחיל כשהאפליקציה למחשב תהיה פתוחה')}
        </span>
        <Button
          size="sm"
          icon="stop"
          busy={playlists.doing === 'stop'}
          onClick={() => void playlists.run('stop', 'POST', '/api/playlists-stop')}
        >
          {translate('הפסק את הפלייליסט')}
        </Button>
      </div>
    );
  }
  // No playlist is running any more, but the current song still came from one: its name stays on
  // screen, with nothing left to stop.
  return current?.playlist ? (
    <div className="playlists-playing">
      {translate('השיר האחרון מהפלייליסט "{0}"', isolateText(current.playlist))}
    </div>
  ) : null;
}

function PlaylistList({ playlists }: { playlists: Playlists }) {
  // `lists` is null until a load succeeds, and `failed` then tells an error from waiting. `chosen`
  // is taken out of this same array, which is why the rows can compare by identity to mark the
  // open one.
  const { lists, failed, retry, chosen, choose, doing, run } = playlists;
  const [name, setName] = useUnsavedText('new playlist');
  const create = async (event: FormEvent) => {
    event.preventDefault();
    // Enter can submit the form too, so a blank name and a second submit during the first are
    // stopped here.
    if (!name.trim() || doing === 'create') return;
    // The answer holds all the playlists and does not say which is new, so the ids are noted
    // before asking. With a and b known and a, b and c returned, c is the new one.
    const before = new Set(lists?.map(({ id }) => id));
    const answer = await run('create', 'POST', '/api/playlists', { name: name.trim() });
    const made = answer.ok && answer.playlists?.find(({ id }) => !before.has(id));
    // On a failure `run` has already shown a message, and the typed name stays for another try.
    if (!made) return;
    setName('');
    // `run` has already put the answer's lists in place, so the new id can be found among them.
    choose(made.id);
    toast(translate('הפלייליסט נוצר'));
  };
  return (
    <div className="stack playlists-list">
      {!lists && failed && (
        <>
          <p>{translate('לא הצלחנו לטעון את הפלייליסטים.')}</p>
          <Button size="sm" onClick={retry}>
            {translate('נסה שוב')}
          </Button>
        </>
      )}
      {!lists && !failed && <p className="muted">{translate('טוען...')}</p>}
      {lists?.length === 0 && <p className="muted">{translate('עוד אין פלייליסטים. תן שם ולחץ "צור".')}</p>}
      {lists?.map(playlist => (
        <button
          key={playlist.id}
          type="button"
          className="choice-row"
          aria-current={playlist === chosen}
          onClick={() => choose(playlist.id)}
        >
          <bdi className="cut">{playlist.name}</bdi>
          <span className="dim">{playlist.songs.length}</span>
        </button>
      ))}
      <form className="row music-add" onSubmit={event => void create(event)}>
        <TextInput
          label={translate('שם לפלייליסט חדש')}
          placeholder={translate('שם לפלייליסט חדש')}
          value={name}
          maxLength={60}
          onChange={setName}
        />
        <Button type="submit" busy={doing === 'create'} disabled={!name.trim()}>
          {translate('צור')}
        </Button>
      </form>
    </div>
  );
}
