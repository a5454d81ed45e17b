/*
 * Holds the length limit of profile names and suggests a name for a new profile (two existing ones
 * give number 3) or a copy.
 */
import type { Profile } from '@/core/model/data/appData';
import { copiedName } from '@/core/model/text/copiedName';
import { translate } from '@/core/model/text/translate';

export const longestProfileName = 60;

export const newProfileName = (profiles: readonly Profile[]): string =>
  translate('פרופיל {0}', profiles.length + 1);

export const copiedProfileName = ({ name }: Profile): string => copiedName(name, longestProfileName);
