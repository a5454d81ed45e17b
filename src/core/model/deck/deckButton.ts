/** What page and host both have to know of a button: whether it may run, and whether what it runs is still there. */

import type { AppData } from '../data/appData';
import type { MediaFile } from '../media/media';
import { translate } from '../text/translate';
import type { DeckButton } from './deck';

/** How long a picture is shown while the streamer has set nothing. */
export const usualPictureSeconds = 5;

/** Why a button can't run as it is, in words for the streamer; empty when it can. */
export function buttonProblem({
  kind,
  target,
  seconds,
}: Pick<DeckButton, 'kind' | 'target' | 'seconds'>): string {
  switch (kind) {
    case 'automation':
      return target ? '' : translate('בחר איזה אקשן הכפתור מפעיל.');
    case 'vip':
      return target ? '' : translate('בחר איזו כניסה הכפתור מפעיל.');
    case 'media':
      return target ? '' : translate('בחר איזה קליפ להציג.');
    case 'sound':
      return target ? '' : translate('בחר איזה צליל לנגן.');
    case 'obs':
      return target ? '' : translate('בחר לאיזו סצנה לעבור.');
    case 'tts':
      return target.trim() ? '' : translate('כתוב מה להקריא.');
    case 'timer':
      return seconds > 0 ? '' : translate('קבע כמה זמן להוסיף.');
    case 'wheel':
    case 'stop':
      return '';
  }
}

/** Whether what the button runs has been deleted. While no file of the library is known, none is missing. */
export function isBrokenButton(
  { kind, target }: Pick<DeckButton, 'kind' | 'target'>,
  automations: readonly Pick<AppData['automations'][number], 'id'>[],
  vips: readonly Pick<AppData['vips'][number], 'id'>[],
  files: readonly Pick<MediaFile, 'url'>[],
): boolean {
  switch (kind) {
    case 'automation':
      return automations.every(({ id }) => id !== target);
    case 'vip':
      return vips.every(({ id }) => id !== target);
    case 'media':
    case 'sound':
      return files.length > 0 && files.every(({ url }) => url !== target);
    default:
      return false;
  }
}
