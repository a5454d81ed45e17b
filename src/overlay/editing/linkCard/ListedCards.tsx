/*
 * Turns a list of card descriptions into link cards, handing the same live state, data and client
 * to each. A card names its test by a key, and the event behind that key is looked up here.
 */
import type { LiveClient } from '@/core/live/liveClient';
import type { AppData } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { LinkCard } from './LinkCard';
import { LinkCards } from './LinkCards';
import type { ListedCard } from './listedCard';
import { testEvents } from './testEvents';

interface ListedCardsProps {
  title?: string;
  cards: readonly ListedCard[];
  live: LiveState;
  data: AppData;
  client: LiveClient;
}

/** A table of link cards, drawn. */
export function ListedCards({ title, cards, ...page }: ListedCardsProps) {
  // A card without a test gets undefined in place of an event.
  const events = testEvents();
  return (
    <LinkCards title={title}>
      {cards.map(({ test, ...card }) => (
        <LinkCard key={card.linkKey} {...page} {...card} test={test && events[test]} />
      ))}
    </LinkCards>
  );
}
