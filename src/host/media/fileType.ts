import type { MediaKind } from '@/core/model/media/media';
import { pictureType } from '../images/pictureType';

/** How many bytes at its beginning tell what a file is. */
export const headBytes = 4096;

const pictures = new Map([
  ['image/png', 'png'],
  ['image/jpeg', 'jpg'],
  ['image/gif', 'gif'],
  ['image/webp', 'webp'],
]);

/** Pictures come in the same container as films. */
const pictureBrands = /^(avi[fs]|heic|heix|hevc|hevx|mif1|msf1)$/;
const olderQuickTime = /^(moov|mdat|wide|free|skip|pnot)$/;
/** A tag, or the mark that begins every piece of sound; some programs put zeros before either. */
const mp3 = /^\0*(ID3|\xff[\xe2\xe3\xf2-\xf7\xfa-\xff])/;

/**
 * The ending that a file deserves by its content, or null when that is nothing of the kind that its name promises.
 * Endings are often wrong, and browsers are told the type by ours.
 */
export function endingFor(head: Buffer, kind: MediaKind): string | null {
  if (kind === 'image') return pictures.get(pictureType(head) ?? '') ?? null;
  const text = head.toString('latin1');
  const box = text.slice(4, 8);
  const brand = text.slice(8, 12);
  const isFilm = box === 'ftyp' && !pictureBrands.test(brand);
  if (kind === 'video') {
    if (text.startsWith('\x1aE\xdf\xa3')) return 'webm';
    if (olderQuickTime.test(box) || (isFilm && brand === 'qt  ')) return 'mov';
    return isFilm ? 'mp4' : null;
  }
  if (text.startsWith('RIFF') && brand === 'WAVE') return 'wav';
  if (text.startsWith('OggS')) return 'ogg';
  if (mp3.test(text)) return 'mp3';
  return isFilm ? 'm4a' : null;
}
