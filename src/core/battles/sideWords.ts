import { translate, translatedOnce } from '../model/text/translate';

/** What a side is called whose name isn't known. */
export const battleSideNames = translatedOnce(() => ({
  ours: translate('הצד שלך'),
  theirs: translate('היריב'),
}));

export const fogWords = translatedOnce(() => ({
  ours: translate('ערפל על הצד שלך'),
  theirs: translate('ערפל אצל היריב'),
}));
