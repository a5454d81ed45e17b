import { giftImageByName } from '@/core/games/giftByName';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import type { PollSetup } from '../rules';

/** The form as it is sent: without blanks around its texts, and with the pictures of its gifts. */
export const tidySetup = (setup: PollSetup, gifts: readonly CatalogueGift[]): PollSetup => ({
  ...setup,
  question: setup.question.trim(),
  options: setup.options.map(option => ({
    ...option,
    label: option.label.trim(),
    giftImage: option.gift && (giftImageByName(gifts, option.gift) || option.giftImage),
  })),
});

export const isFilledIn = ({ question, options }: PollSetup): boolean =>
  question !== '' && options.every(({ label }) => label !== '');
