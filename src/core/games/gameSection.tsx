import { type ComponentType, memo } from 'react';
import type { AppData } from '../model/data/appData';
import type { GamesState } from '../model/live/live';

export interface GameSectionProps {
  data: AppData;
  games: GamesState;
}

/**
 * A game's card: `src/games/<kind>/section.tsx` exports it as its default, and that alone puts it on its page, in the
 * place that `gameNames` gives it. Games that share a card have one section, in the folder of the first of them.
 *
 *     export default gameSection(
 *       games => ({ bingo: games.play?.bingo }),
 *       function BingoCard({ data, bingo }) {
 *         return <GameCard id="game-bingo" … />;
 *       },
 *     );
 *
 * The card gets the records that `read` picks, and is drawn again only when one of them or the data has changed, not
 * whenever anything happens in another game. What moves by the clock goes into a `Clock` within it.
 */
export function gameSection<Records extends object>(
  read: (games: GamesState) => Records,
  Card: ComponentType<Records & { data: AppData }>,
): ComponentType<GameSectionProps> {
  const StillCard = memo(Card) as unknown as ComponentType<Records & { data: AppData }>;
  return function GameSection({ data, games }) {
    return <StillCard {...read(games)} data={data} />;
  };
}
