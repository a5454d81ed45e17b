/*
 * Puts what is known of a media file into words for the screen: its kind, size, date, length and,
 * for want of anything better, a name taken from its address. The label tables are built by
 * functions given to translatedOnce, the rest are independent helpers. An unknown date or length
 * gives an empty text.
 */
import type { MediaKind } from '../model/media/media';
import { dateFormat } from '../model/text/timeText';
import { translate, translatedOnce } from '../model/text/translate';
import type { MediaAccept } from './rules';

export const mediaKindLabels = translatedOnce(
  (): Record<MediaKind, string> => ({
    video: translate('וידאו'),
    image: translate('תמונה'),
    audio: translate('צליל'),
  }),
);

export const mediaKindPlurals = translatedOnce(
  (): Record<MediaKind, string> => ({
    video: translate('סרטונים'),
    image: translate('תמונות'),
    audio: translate('צלילים'),
  }),
);

export const acceptHints = translatedOnce(
  (): Record<MediaAccept, string> => ({
    visual: translate('MP4, WEBM, MOV או תמונה'),
    audio: translate('MP3, WAV, OGG או M4A'),
    any: translate('MP4, WEBM, MOV, MP3, WAV או תמונה'),
  }),
);

/** In steps of 1024: 2 KB, 12.4 MB, 1.1 GB. */
export function formatFileSize(bytes: number): string {
  if (bytes >= 1024 ** 3) return `${(bytes / 1024 ** 3).toFixed(1)} GB`;
  if (bytes >= 1024 ** 2) return `${(bytes / 1024 ** 2).toFixed(1)} MB`;
  // Even an empty file reads 1 KB.
  return `${Math.max(1, Math.round(bytes / 1024))} KB`;
}

const dates = dateFormat({ day: 'numeric', month: 'short', year: 'numeric' });

export const formatMediaDate = (time: number): string => (time > 0 ? dates().format(time) : '');

/** Minutes and seconds of a clip; empty while the length isn't known. */
export function formatClipDuration(seconds: number): string {
  // Written as a negation so that NaN is caught along with zero and negative lengths.
  if (!(seconds > 0) || !Number.isFinite(seconds)) return '';
  // Rounded before it is split: 59.6 seconds become 1:00, never 0:60.
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

/** What to call a file of which only the address is known. */
export function fileNameFromUrl(url: string): string {
  const path = url.split('?', 1)[0]!;
  const name = path.slice(path.lastIndexOf('/') + 1);
  try {
    // Throws on a stray percent sign, as in "100%.mp4"; such a name is then shown undecoded.
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}
