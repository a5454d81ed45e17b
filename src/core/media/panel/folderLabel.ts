import { translate } from '../../model/translate';

export const folderLabel = (folder: string): string => folder || translate('ללא תיקייה');
