import type { ComponentType } from 'react';
import { Failsafe } from '../browser/Failsafe';
import { gameNames, inGameOrder, isGame } from '../model/games/gameNames';
import { isKindReady } from '../model/widgets/widgetRegistry';
import type { GameSectionProps } from './gameSection';

type Section = ComponentType<GameSectionProps>;

const files = import.meta.glob<Section>('/src/games/*/section.tsx', { import: 'default', eager: true });
const sections = new Map(Object.entries(files).map(([path, section]) => [path.split('/').at(-2)!, section]));

const cardOf = (kind: string): string | null => (isGame(kind) ? gameNames[kind].card : `game-${kind}`);

/** The games with a card on the games page, in its order, with the cards' element ids. Others stand on pages of their own. */
export const gamesOfPage = inGameOrder(sections.keys())
  .filter(kind => isKindReady(kind) && cardOf(kind) !== null)
  .map(kind => ({ kind, card: cardOf(kind)! }));

/** The card of a game, on whichever page; nothing for a game without one. A card that fails leaves the others alone. */
export function GameSection({ kind, ...props }: GameSectionProps & { kind: string }) {
  const Section = sections.get(kind);
  return (
    Section && (
      <Failsafe retryOn={props.data}>
        <Section {...props} />
      </Failsafe>
    )
  );
}
