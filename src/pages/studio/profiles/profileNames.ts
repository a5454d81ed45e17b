import type { Profile } from '@/core/model/data/appData';
import { cutText, withoutDirectionMarks } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';

export const longestProfileName = 60;

/** What is suggested is stored as it stands, so it brings none of the marks that texts on the page have. */
const stored = (name: string): string => cutText(withoutDirectionMarks(name), longestProfileName);

export const newProfileName = (profiles: readonly Profile[]): string =>
  stored(translate('פרופיל {0}', profiles.length + 1));

export const copiedProfileName = ({ name }: Profile): string => stored(translate('{0} (עותק)', name));
