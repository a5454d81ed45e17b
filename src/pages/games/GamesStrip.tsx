/*
 * Draws a row of buttons, one for each game on the page, with its current standing, and a click
 * leads to that game's card. The standings are worked out anew by `gamesStripItems` on each render
 * from the live state, the time and whether the wheel is still turning. The clock runs only while
 * a countdown needs it.
 */
import { gamesOfPage } from '@/core/games/gameSections';
import { useSpinning } from '@/core/games/useSpinning';
import { Icon } from '@/core/kit/drawings/Icon';
import { focusAnchor } from '@/core/links/flashAnchor';
import type { GamesState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';
import './GamesStrip.css';
import { gamesStripItems, type StripGames } from './gamesStripItems';

/**
 * Relies on the card's element id being the same as the item's `id`. If there is no such element,
 * nothing happens.
 */
function showCard(id: string): void {
  // Read on each click, so a change of the system's motion setting counts at once.
  const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
  const card = document.getElementById(id);
  if (!card) return;
  card.scrollIntoView({ behavior: still ? 'instant' : 'smooth', block: 'start' });
  focusAnchor(card);
}

/** The games that run longest, at a glance, and the way to their cards. */
export function GamesStrip({ games }: { games: GamesState }) {
  const read = games as GamesState & StripGames;
  // Only the timer and the auction show a time that moves by itself; the other games change with
  // the live state alone.
  const now = useNow(read.timer.running || read.auction.running, 500);
  // Games that are not on the page are left out, since their button would have no card to scroll
  // to.
  const items = gamesStripItems(read, now, useSpinning(read.wheel)).filter(({ id }) =>
    gamesOfPage.some(({ card }) => card === id),
  );
  return (
    <nav className="games-strip" aria-label={translate('מצב המשחקים')}>
      {items.map(({ id, icon, name, kind, state, detail }) => (
        <button key={id} type="button" data-kind={kind} onClick={() => showCard(id)}>
          <Icon name={icon} size={18} />
          <span className="games-strip-name">{name}</span>
          <span className="games-strip-state">
            <span className="games-strip-dot own-colors" />
            {state}
          </span>
          <span className="games-strip-detail cut tabular">{detail}</span>
        </button>
      ))}
    </nav>
  );
}
