/*
 * Draws a play or pause button for one file and hands the file's address to the shared preview
 * player, with the same call for starting and for stopping.
 */
import { buttonClass } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import type { MediaFile } from '../../model/media/media';
import { translate } from '../../model/text/translate';
import { playPreview, usePreviewPlaying } from '../clips/previewPlayer';

/** Plays a sound for the streamer alone, or stops it. */
export function PreviewButton({ file }: { file: MediaFile }) {
  // Compared by address and not by id, so two buttons for the same address both show that it
  // plays.
  const playing = usePreviewPlaying() === file.url;
  return (
    <button
      type="button"
      className={buttonClass('secondary', 'sm', 'btn-icon', 'ml-preview')}
      data-playing={playing || undefined}
      aria-label={playing ? translate('עצור: {0}', file.name) : translate('השמע כאן: {0}', file.name)}
      data-tip={playing ? translate('עצור') : translate('השמע כאן')}
      onClick={() => playPreview(file.url)}
    >
      <Icon name={playing ? 'pause' : 'play'} size={14} />
    </button>
  );
}
