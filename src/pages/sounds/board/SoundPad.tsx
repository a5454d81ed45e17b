/*
 * Draws one pad: a large button that plays the sound on the stream, and beside it two small ones
 * for the star and the private preview. It keeps no playing state, but shows what the board passes
 * in and reports clicks through callbacks. The small buttons stand next to the large one, not
 * within it, because HTML allows no button inside another and a click on the star would also reach
 * the play handler.
 */
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { keepPrefixes } from '@/core/kit/keepPrefixes';
import { useClipInfo } from '@/core/media/clips/clipInfo';
import { soundTrouble } from '@/core/media/clips/fileTrouble';
import { FileName } from '@/core/media/FileName';
import { formatClipDuration } from '@/core/media/mediaTexts';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { padSeconds } from './padSeconds';

interface SoundPadProps {
  file: MediaFile;
  fav: boolean;
  /** The press that it plays for on the stream; 0 while it doesn't. */
  playing: number;
  /** The streamer alone hears it. */
  previewing: boolean;
  onPlay: () => void;
  onFav: () => void;
  onPreview: () => void;
}

export function SoundPad({ file, fav, playing, previewing, onPlay, onFav, onPreview }: SoundPadProps) {
  const { name, url } = file;
  // Until the clip's details are known, 0 is formatted in place of the length; an empty text
  // leaves the label out.
  const length = formatClipDuration(useClipInfo(url, 'audio', true)?.duration ?? 0);
  const trouble = soundTrouble(url);
  // The press number is also the key of the progress bar. When a second press comes during the
  // first, the key goes from one number to another, React replaces the element and its animation
  // starts over; with a fixed key the old one would simply run on. The bar takes its duration from
  // `padSeconds`, as the board does for `begin`, so both end together.
  return (
    <li className="pad" data-playing={playing ? '' : undefined}>
      <button
        type="button"
        className="pad-main"
        aria-label={translate('נגן בשידור: {0}', name)}
        onClick={onPlay}
      >
        <span className="pad-play">
          <Icon name="play" size={16} />
        </span>
        <span className="cut-2 pad-name" dir="auto">
          <FileName name={name} />
        </span>
        {trouble && <span className="pad-trouble">{keepPrefixes(trouble)}</span>}
        {length && <span className="pad-length tabular">{length}</span>}
        {playing > 0 && (
          <span
            key={playing}
            className="pad-progress own-colors"
            style={{ animationDuration: `${padSeconds(url)}s` }}
          />
        )}
      </button>
      <span className="pad-tools">
        <IconButton
          icon="star"
          size="sm"
          className="pad-star"
          aria-pressed={fav}
          label={fav ? translate('הסר ממועדפים: {0}', name) : translate('הוסף למועדפים: {0}', name)}
          tip={fav ? translate('הסר ממועדפים') : translate('הוסף למועדפים')}
          onClick={onFav}
        />
        <IconButton
          icon={previewing ? 'pause' : 'volume'}
          size="sm"
          aria-pressed={previewing}
          label={previewing ? translate('עצור: {0}', name) : translate('השמע רק לי: {0}', name)}
          tip={previewing ? translate('עצור') : translate('השמע רק לי (לא בשידור)')}
          onClick={onPreview}
        />
      </span>
    </li>
  );
}
