/*
 * Gives a folder's name, or a translated text for the empty name.
 */
import { translate } from '../../model/text/translate';

export const folderLabel = (folder: string): string => folder || translate('ללא תיקייה');
