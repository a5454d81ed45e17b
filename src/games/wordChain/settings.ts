import { whole } from '@/core/model/widgets/settingTable';

/** What the word chain has besides the settings of all word games. */
export const chainSettings = {
  /** How many earlier words stand below the newest. */
  links: whole(5, 1, 8),
};
