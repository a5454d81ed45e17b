import { translate } from '@/core/model/text/translate';

/** What stands beside a slider, for its `show`. */
export const inPercent = (value: number): string => `${value}%`;
export const inSeconds = (value: number): string => translate('{0} שנ׳', value);
