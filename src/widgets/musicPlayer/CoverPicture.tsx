/*
 * Shows a song's cover, or a note in a box of the same size when there is no picture to show.
 */
import type { CSSProperties } from 'react';
import type { Song } from '@/core/model/live/live';
import { musicCover } from '@/core/model/live/songs';
import { unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art/Picture';

interface CoverPictureProps {
  song: Song;
  /** In frame units. */
  size: number;
  round?: boolean;
  large?: boolean;
}

/**
 * Without a cover of its own the song gets a 4:3 box: size 40 gives 40 by 30. `round` forces a
 * square, since a radius of 50% would make an ellipse of anything else.
 */
export function CoverPicture({ song, size, round = false, large = false }: CoverPictureProps) {
  // The picture of a video is wider than high.
  const isSquare = round || Boolean(song.cover);
  const style: CSSProperties = {
    width: unitSize(size),
    height: unitSize(isSquare ? size : size * 0.75),
    borderRadius: round ? '50%' : unitSize(8),
  };
  return (
    <Picture
      className="mp-cover"
      style={style}
      src={musicCover(song, large) || undefined}
      standIn={
        <span className="mp-cover mp-note" style={style} data-glow-part="art">
          ♪
        </span>
      }
    />
  );
}
