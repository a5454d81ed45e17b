import { translate } from '../model/translate';

/** Whole minutes as minutes, every other length in seconds. */
export const lengthChipLabel = (seconds: number): string =>
  seconds >= 60 && seconds % 60 === 0 ? translate('{0} דק׳', seconds / 60) : translate('{0} שנ׳', seconds);
