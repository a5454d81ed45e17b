/*
 * Checks the rules and texts of the media library as plain functions, from a value to its result,
 * without a page or a host. Many examples sit on an edge, such as a size just below the next unit
 * or a name that is one character too long. Expected texts are written out in full, so a change of
 * rounding, order or format shows here.
 */
import { expect, it } from 'vitest';
import type { MediaFile } from '../model/media/media';
import { audioBarHeights } from './clips/audioBars';
import { fileNameFromUrl, formatClipDuration, formatFileSize, formatMediaDate } from './mediaTexts';
import {
  acceptTypes,
  cleanFolderName,
  cleanMediaName,
  folderList,
  kindFitsAccept,
  mediaKindOf,
  mediaKindOfFile,
} from './rules';

it.each([
  ['Clip.MP4?x=1.png', 'video'],
  ['/media/a.b.webp', 'image'],
  ['m4a', 'audio'],
  ['song.flac', undefined],
  ['no ending', undefined],
])('%s is of kind %s', (name, kind) => {
  expect(mediaKindOf(name)).toBe(kind);
});

it('knows a file of the computer by its ending, also behind a question mark', () => {
  // Read as an address, 'why?.mp4' would end at the question mark and have no ending. Only what
  // follows the last dot is passed on, here 'mp4'.
  expect(['why?.mp4', 'Clip.MP4?x=1', 'why?'].map(mediaKindOfFile)).toEqual(['video', 'video', undefined]);
});

it('offers in file choosers exactly what a screen takes', () => {
  expect(acceptTypes('visual')).toBe(
    '.mp4,.webm,.mov,.png,.jpg,.jpeg,.gif,.webp,video/mp4,video/webm,video/quicktime,image/*',
  );
  expect(acceptTypes('audio')).toBe('.mp3,.wav,.ogg,.m4a,audio/*');
  expect([
    kindFitsAccept('audio', 'visual'),
    kindFitsAccept('image', 'audio'),
    kindFitsAccept('audio', 'any'),
  ]).toEqual([false, false, true]);
});

it('cleans names and never cuts an emoji in two', () => {
  expect(cleanFolderName(' a/b\\c\n ')).toBe('abc');
  expect(cleanFolderName('/ \\')).toBe('');
  // The family is several code points but one grapheme, so with 39 letters it makes exactly 40,
  // and the y is dropped.
  expect(cleanFolderName(`${'x'.repeat(39)}👩‍👩‍👧y`)).toBe(`${'x'.repeat(39)}👩‍👩‍👧`);
  expect(cleanMediaName(` ${'x'.repeat(150)}`)).toHaveLength(120);
});

it('lists folders by name, their numbers by size, with new ones among them', () => {
  const files = ['VIP 10', '', 'VIP 2', 'VIP 10'].map(folder => ({ folder }) as MediaFile);
  // 'VIP 2' comes before 'VIP 10' because digits compare as numbers. As an extra name it keeps its
  // count of 1, and the empty names are left out.
  expect(folderList(files, ['אחר', 'VIP 2', ''])).toEqual([
    { name: 'אחר', count: 0 },
    { name: 'VIP 2', count: 1 },
    { name: 'VIP 10', count: 2 },
  ]);
});

it('writes sizes, lengths, dates and names', () => {
  const sizes = [0, 1536, 1024 ** 2 - 1, 1024 ** 2, 1.25 * 1024 ** 3];
  expect(sizes.map(formatFileSize)).toEqual(['1 KB', '2 KB', '1024 KB', '1.0 MB', '1.3 GB']);
  const lengths = [0, -1, Number.POSITIVE_INFINITY, 59.5, 3600];
  expect(lengths.map(formatClipDuration)).toEqual(['', '', '', '1:00', '60:00']);
  // Noon in UTC is still the 5th in every time zone less than 12 hours ahead.
  expect(formatMediaDate(Date.UTC(2026, 0, 5, 12))).toMatch(/^5.*2026$/);
  expect(formatMediaDate(0)).toBe('');
  // A lone % is no valid escape, so that name is expected back undecoded.
  expect(['/media/%D7%90.mp3?v=1', '/media/%.mp3'].map(fileNameFromUrl)).toEqual(['א.mp3', '%.mp3']);
  expect(audioBarHeights('abc')).toEqual([79, 77, 52, 80, 61, 39, 74, 50, 59, 81, 48, 36, 73, 75]);
});
