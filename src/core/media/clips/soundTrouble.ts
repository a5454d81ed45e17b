import { translate } from '../../model/text/translate';
import { peekClipInfo } from './clipInfo';

/**
 * Why a sound stays silent; empty for one that plays, and as long as nobody has found out. Many a .wav or .m4a holds
 * what no browser understands, and players of other programs don't mind.
 */
export const soundTrouble = (url: string): string =>
  peekClipInfo(url)?.failed ? translate('הקובץ לא מתנגן. שמור אותו כ-MP3 והעלה אותו שוב.') : '';
