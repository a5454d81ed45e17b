import { createHash } from 'node:crypto';
import { cutText } from '@/core/model/text/textDirection';

const fontTypes = ['woff2', 'ttf', 'otf'] as const;
export type FontType = (typeof fontTypes)[number];

export const fontTypeOf = (name: string): FontType | undefined =>
  fontTypes.find(type => name.toLowerCase().endsWith(`.${type}`));

/** Whether the bytes begin as a font of this type does. Both outline formats go by either of the old endings. */
export function isFont(bytes: Buffer, type: FontType): boolean {
  const mark = bytes.subarray(0, 4).toString('latin1');
  if (type === 'woff2')
    return mark === 'wOF2' && bytes.length >= 12 && bytes.readUInt32BE(8) === bytes.length;
  return ['\0\x01\0\0', 'OTTO', 'true'].includes(mark);
}

/**
 * The name a font is kept under: letters and digits of its own name, and a mark of its content, so that the
 * same font is never there twice.
 */
export function fileNameFor(name: string, type: FontType, bytes: Buffer): string {
  const letters = name
    .normalize('NFKD')
    .toLowerCase()
    .replace(/[^a-z\d]/g, '')
    .slice(0, 40);
  const mark = createHash('sha256').update(bytes).digest('hex').slice(0, 8);
  return `${letters || 'font'}-${mark}.${type}`;
}

/** What pickers show: the name that the file had on the streamer's computer, without its ending. */
export function displayName(fileName: string): string {
  const name = fileName
    .replace(/^.*[\\/]/, '')
    .replace(/\.[^.]*$/, '')
    .replace(/\p{C}/gu, '');
  return cutText(name.trim(), 80);
}
