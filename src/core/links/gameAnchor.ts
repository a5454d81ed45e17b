import { type GameKind, gameNames, isGame } from '../model/games/gameNames';

/** The games that have a card on the games page. */
export type CardGameKind = {
  [Kind in GameKind]: (typeof gameNames)[Kind]['card'] extends string ? Kind : never;
}[GameKind];

export const isGameKind = (kind: string): kind is CardGameKind =>
  isGame(kind) && gameNames[kind].card !== null;

/** The element id of a link card, on whichever page it stands. */
export const linkCardAnchor = (kind: string): string => `lc-${kind}`;
