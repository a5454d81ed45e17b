import { withoutDirectionMarks } from '../text/textDirection';
import { translate } from '../text/translate';

export const isImageFile = (file: string): boolean => /\.(png|jpe?g|gif|webp)$/i.test(file);

/** What a still picture taken from a video is called. */
export function stillImageName(video: string): string {
  const name = video.replace(/\.(mp4|webm|mov|mkv|m4v|avi)$/i, '').trim() || 'clip';
  // Half a character at the cut could not be sent as a file name.
  const short = name.slice(0, 80).replace(/[\uD800-\uDBFF]$/, '');
  return withoutDirectionMarks(translate('{0} - תמונה.png', short));
}
