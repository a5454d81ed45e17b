/*
 * Shows the song that is playing, with playback buttons, a volume slider and a field for adding
 * songs. What is drawn comes from the music state handed in, and the handlers never change that
 * state themselves: they send a request to the host, and the card changes when new props arrive.
 * The volume row and the search form keep a little state of their own for what the host hasn't
 * taken yet.
 */
import { type FormEvent, useRef, useState } from 'react';
import { useBeforeLeaving } from '@/core/browser/useBeforeLeaving';
import { TextInput } from '@/core/forms/TextInput';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { toast } from '@/core/kit/windows/toast';
import type { MusicState, Song } from '@/core/model/live/live';
import { musicCover } from '@/core/model/live/songs';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { useUnsavedText } from '@/core/saving/unsaved';
import { Picture } from '@/overlay/art/Picture';
import { confirmQueueLoss } from './confirmQueueLoss';

/**
 * How long the slider has to rest before its value is sent; each new move starts the wait over.
 */
const volumeDelayMs = 150;

interface NowPlayingCardProps {
  music: MusicState;
  isSpotify: boolean;
  /** Whether viewers may ask for songs. */
  isOpen: boolean;
}

export function NowPlayingCard({ music, isSpotify, isOpen }: NowPlayingCardProps) {
  const { current, queue, paused, volume } = music;
  // Stopping also empties the queue, so it asks first; with an empty queue confirmQueueLoss gives
  // true with no dialog. The other operations go straight to the host.
  const run = async (operation: 'pause' | 'resume' | 'skip' | 'stop') => {
    if (operation === 'stop' && !(await confirmQueueLoss(queue))) return;
    const { ok } = await api.musicOp(operation);
    if (!ok) toast.error(translate('הנגן לא הגיב. נסה שוב.'));
  };
  return (
    <Card icon="music" title={translate('מתנגן עכשיו')}>
      {current ? (
        <CurrentSong song={current} />
      ) : (
        <EmptyState icon="music" title={translate('שום דבר לא מתנגן')}>
          {isOpen ? (
            <>
              {translate('הוסף שיר כאן, או חכה שצופה יכתוב')} <span className="ltr">!play</span>{' '}
              {translate('בצ׳אט.')}
            </>
          ) : (
            translate('הוסף שיר כאן, או פתח למעלה את בקשות השירים.')
          )}
        </EmptyState>
      )}
      <div className="row">
        <Button
          icon={paused ? 'play' : 'pause'}
          disabled={!current}
          onClick={() => void run(paused ? 'resume' : 'pause')}
        >
          {paused ? translate('המשך') : translate('השהה')}
        </Button>
        <Button icon="onward" disabled={!current} onClick={() => void run('skip')}>
          {translate('דלג')}
        </Button>
        <Button variant="ghost" icon="stop" disabled={!current} onClick={() => void run('stop')}>
          {translate('עצור ונקה את התור')}
        </Button>
      </div>
      <VolumeRow volume={volume} />
      <AddSong
        placeholder={
          isSpotify
            ? translate('שם השיר והזמר, או לינק מספוטיפיי')
            : translate('חיפוש שיר ב-YouTube, או הדבק לינק')
        }
      />
    </Card>
  );
}

/**
 * Titles and artists may run in another direction than the page, so each sits in its own bdi.
 * Names placed inside a translated sentence go through isolateText instead, as no element can be
 * put into the string.
 */
const CurrentSong = ({ song }: { song: Song }) => (
  <div className="music-current">
    <Picture src={musicCover(song) || undefined} />
    <div>
      <strong>
        <bdi>{song.title}</bdi>
      </strong>
      {song.artist && <bdi className="muted">{song.artist}</bdi>}
      {song.byName && <span className="small">{translate('בקשה של {0}', isolateText(song.byName))}</span>}
      {song.playlist && (
        <span className="small">{translate('מהפלייליסט "{0}"', isolateText(song.playlist))}</span>
      )}
    </div>
  </div>
);

/** Dragged, it tells the host only where it came to rest. */
function VolumeRow({ volume }: { volume: number }) {
  // The value the user has set and the host hasn't confirmed; null means there is none and the
  // volume prop is shown. As 0 is a real volume, checks on it must compare with null.
  const [pending, setPending] = useState<number | null>(null);
  // Kept in a ref, so the timer can still be cancelled after a new render, and setting it causes
  // none.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Runs from the timer and also on leaving, when the timer may still be waiting. Clearing it
  // first keeps the same value from being sent a second time.
  const send = async (next: number) => {
    clearTimeout(timer.current);
    await api.musicVolume(next);
    // The slider may have moved on during the request: if 35 was sent and 60 is now pending, 60
    // stays, and its own send clears it later.
    setPending(current => (current === next ? null : current));
  };
  // Shows the new value at once and puts off sending it. A drag through 20, 28 and 35 with less
  // than 150 ms between the steps sends just 35.
  const move = (next: number) => {
    setPending(next);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void send(next), volumeDelayMs);
  };
  // Without this, a move made within the delay before leaving would be lost, or be sent only after
  // the row is gone.
  useBeforeLeaving(() => {
    if (pending !== null) void send(pending);
  });
  // With || in place of ??, a slider pulled down to 0 would jump back to the old volume.
  const shown = pending ?? volume;
  return (
    <div className="music-volume">
      <span>{translate('עוצמה')}</span>
      <input
        type="range"
        min={0}
        max={100}
        aria-label={translate('עוצמה')}
        value={shown}
        onChange={event => move(Number(event.target.value))}
      />
      <span className="tabular">{shown}</span>
    </div>
  );
}

function AddSong({ placeholder }: { placeholder: string }) {
  const [query, setQuery] = useUnsavedText('music search');
  const [busy, setBusy] = useState(false);
  const add = async (event: FormEvent) => {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault();
    const text = query.trim();
    // Enter submits the form too, so a request under way is checked here and not left to the
    // button.
    if (!text || busy) return;
    setBusy(true);
    const { ok, message } = await api.musicAdd(text);
    setBusy(false);
    // The query stays in the field after a failure, so it can be corrected; only a song that was
    // added clears it.
    if (!ok) {
      toast.error(message || translate('השיר לא נוסף. בדוק את השם או הלינק ונסה שוב.'));
      return;
    }
    toast(translate('השיר נוסף'));
    setQuery('');
  };
  return (
    <form className="row music-add" onSubmit={event => void add(event)}>
      <TextInput label={placeholder} placeholder={placeholder} value={query} onChange={setQuery} />
      <Button type="submit" variant="primary" icon="plus" busy={busy}>
        {translate('הוסף שיר')}
      </Button>
    </form>
  );
}
