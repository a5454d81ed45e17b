import { isolateLtr } from '../text/isolateLtr';
import { firstStrongDirection, withoutDirectionMarks } from '../text/textDirection';
import { translate } from '../text/translate';

export const isImageFile = (file: string): boolean => /\.(png|jpe?g|gif|webp)$/i.test(file);

/**
 * The end of a Hebrew file's name that runs the other way: a number or a Latin word there would jump behind it. What
 * closes or joins belongs to the Hebrew before it.
 */
export const latinEnding = (file: string): string =>
  (firstStrongDirection(file) === 'rtl' && /(?![)\]}'"!,._-])[!-~]+\.[a-z\d]+$/i.exec(file)?.[0]) || '';

export function withEndingInPlace(file: string): string {
  const ending = latinEnding(file);
  return ending ? file.slice(0, -ending.length) + isolateLtr(ending) : file;
}

/** A file's name inside a sentence, whichever way either of them runs. */
export const fileNameInText = (file: string): string =>
  `\u2068${withEndingInPlace(withoutDirectionMarks(file))}\u2069`;

/** What a still picture taken from a video is called. */
export function stillImageName(video: string): string {
  const name = video.replace(/\.(mp4|webm|mov|mkv|m4v|avi)$/i, '').trim() || 'clip';
  // Half a character at the cut could not be sent as a file name.
  const short = name.slice(0, 80).replace(/[\uD800-\uDBFF]$/, '');
  return withoutDirectionMarks(translate('{0} - תמונה.png', short));
}
