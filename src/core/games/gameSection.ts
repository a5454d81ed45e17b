import type { AppData } from '@/core/model/data/appData';
import type { GamesState, LiveState } from '@/core/model/live/live';

/**
 * A game's card on the games page: `src/games/<kind>/section.tsx` exports it as its default, and that alone puts it
 * there, in the place that `gameNames` gives it. Games that share a card have one section, in the folder of the first
 * of them.
 *
 *     export default function BingoSection({ data, games }: GameSectionProps) {
 *       return <GameCard id="game-bingo" … />;
 *     }
 *
 * Records in `games` keep their identity from message to message until something in them changes, so a part that is
 * costly to draw can be given only its own record and wrapped in `memo`.
 */
export interface GameSectionProps {
  data: AppData;
  games: GamesState;
  /** As it was when the games or the data last changed. */
  live: LiveState;
}
