/*
 * Lists the designs that each kind of board can be drawn in and settles which one applies. The
 * list is built through `translatedOnce`, so it is read by calling it, and both functions below do
 * so. Its keys decide what counts as a board, and a board whose settings name no theme gets the
 * fallback of its kind.
 */
import { nonEmptyOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';

export type BoardKind = 'coinChallenge' | 'giftBattle' | 'teams';

interface BoardLooks {
  /**
   * In each entry below this is also the id of the first choice.
   */
  fallback: string;
  choices: readonly (readonly [id: string, name: string])[];
}

/** The designs of each board, as its panel offers them. */
export const challengeBoardLooks = translatedOnce(
  (): Record<BoardKind, BoardLooks> => ({
    coinChallenge: {
      fallback: 'royal',
      choices: [
        ['royal', translate('מלכותי')],
        ['neon', translate('ניאון')],
        ['clean', translate('בהיר')],
      ],
    },
    giftBattle: {
      fallback: 'arena',
      choices: [
        ['arena', translate('זירה')],
        ['esports', translate('ספורט אלקטרוני')],
        ['clean', translate('בהיר')],
      ],
    },
    teams: {
      fallback: 'tabs',
      choices: [
        ['tabs', translate('לשוניות וברק')],
        ['tug', translate('חבל משיכה')],
        ['cards', translate('כרטיסים')],
      ],
    },
  }),
);

/**
 * Asks for own keys, so an inherited name such as `toString` does not pass.
 */
export const isBoardKind = (kind: WidgetKind): kind is BoardKind =>
  Object.hasOwn(challengeBoardLooks(), kind);

/** The design that a board is drawn in. */
export const boardTheme = (kind: BoardKind, { theme }: WidgetSettings): string =>
  nonEmptyOr(theme, challengeBoardLooks()[kind].fallback);
