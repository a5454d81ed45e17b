import type { MediaKind } from '../../model/media/media';
import { translate } from '../../model/text/translate';
import { peekClipInfo } from './clipInfo';

/**
 * Why a sound stays silent; empty for one that plays, and as long as nobody has found out. Many a .wav or .m4a holds
 * what no browser understands, and players of other programs don't mind.
 */
export const soundTrouble = (url: string): string =>
  peekClipInfo(url)?.failed ? translate('הקובץ לא מתנגן. שמור אותו כ-MP3 והעלה אותו שוב.') : '';

/** The same of any file. Phones and cutting programs save videos that have a sound in a browser, but no picture. */
export function fileTrouble(url: string, kind: MediaKind | undefined): string {
  if (kind === 'audio') return soundTrouble(url);
  // Of clips from elsewhere no picture can be made, and they play.
  const isUnseen = kind === 'video' && url.startsWith('/media/') && peekClipInfo(url)?.failed;
  return isUnseen ? unseenVideo() : '';
}

export const unseenVideo = (): string =>
  translate(
    'הסרטון לא יתנגן כמו שצריך בשידור. שמור אותו כ-MP4 (H.264), או כ-WebM אם הוא שקוף, והעלה אותו שוב.',
  );
