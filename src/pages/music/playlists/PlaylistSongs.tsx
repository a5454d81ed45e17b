/*
 * Draws a playlist as a numbered list whose rows can be played, moved and removed. It holds no
 * order of its own: a drop, the move buttons and the play and remove buttons only report places to
 * the callbacks, and the new order shows when `songs` comes in changed. The local state covers
 * just the drag in progress. Places count from 0, while the number on screen is one higher.
 */
import { type DragEvent, useState } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { MoveButtons } from '@/core/kit/controls/MoveButtons';
import { Icon } from '@/core/kit/drawings/Icon';
import { formatClipDuration } from '@/core/media/mediaTexts';
import type { PlaylistSong } from '@/core/model/live/playlist';
import { translate } from '@/core/model/text/translate';

interface PlaylistSongsProps {
  songs: readonly PlaylistSong[];
  onPlay: (place: number) => void;
  onMove: (from: number, to: number) => void;
  onRemove: (song: PlaylistSong, place: number) => void;
}

/** The songs in their order, which the mouse and the buttons change. */
export function PlaylistSongs({ songs, onPlay, onMove, onRemove }: PlaylistSongsProps) {
  // The place the drag began at; null means that no row of this list is being dragged. Both hooks
  // stand above the early return, because React needs the same hooks on each render, also when the
  // list becomes empty.
  const [dragged, setDragged] = useState<number | null>(null);
  const [over, setOver] = useState<number | null>(null);
  if (songs.length === 0)
    return <p className="muted">{translate('הפלייליסט ריק. הוסף שיר בחיפוש, בלינק, או מהשיר שמתנגן.')}</p>;

  // Runs after a drop, and on `dragend`, which also comes when the drag is cancelled.
  const end = () => {
    setDragged(null);
    setOver(null);
  };
  const handlers = (place: number) => ({
    draggable: true,
    onDragStart: (event: DragEvent) => {
      event.dataTransfer.effectAllowed = 'move';
      setDragged(place);
    },
    onDragOver: (event: DragEvent) => {
      // A file or text dragged in from elsewhere leaves `dragged` null. Without `preventDefault`
      // the browser does not take the row as a drop target.
      if (dragged === null) return;
      event.preventDefault();
      setOver(place);
    },
    // Also fires when the pointer crosses onto a child of the row; the next `dragover` marks the
    // row again.
    onDragLeave: () => setOver(null),
    onDragEnd: end,
    onDrop: (event: DragEvent) => {
      event.preventDefault();
      // Dragging the first row onto the third gives onMove(0, 2).
      if (dragged !== null) onMove(dragged, place);
      end();
    },
  });
  return (
    <ol className="music-queue">
      {songs.map((song, place) => (
        <li
          key={song.id}
          data-over={over === place && dragged !== place ? '' : undefined}
          {...handlers(place)}
        >
          <Icon name="drag" size={16} />
          <span className="dim tabular">{place + 1}</span>
          <span className="music-song">
            <bdi className="cut">{song.title}</bdi>
          </span>
          <span className="muted small tabular">{song.seconds > 0 && formatClipDuration(song.seconds)}</span>
          <IconButton
            size="sm"
            icon="play"
            label={translate('נגן מהשיר הזה')}
            onClick={() => onPlay(place)}
          />
          <MoveButtons
            size="sm"
            isFirst={place === 0}
            isLast={place === songs.length - 1}
            onMove={by => onMove(place, place + by)}
          />
          <IconButton
            size="sm"
            icon="x"
            label={translate('הסר מהפלייליסט')}
            onClick={() => onRemove(song, place)}
          />
        </li>
      ))}
    </ol>
  );
}
