import type { ReactNode } from 'react';
import { Icon } from '../kit/drawings/Icon';
import type { IconName } from '../kit/drawings/iconNames';
import { GameLinkButtons } from '../links/GameLinkButtons';
import type { CardGameKind } from '../links/gameAnchor';
import { translate } from '../model/text/translate';
import '../kit/Card.css';
import './GameCard.css';

interface GameCardProps {
  /** Where jumps and the status strip lead: the `card` of `gameNames`. */
  id: string;
  icon: IconName;
  title: ReactNode;
  description: ReactNode;
  /** How the game stands, as a `StatusPill`. */
  state: ReactNode;
  /** As a rule an `AddToStudioButton`. */
  studio: ReactNode;
  /** The game as it runs, with what the streamer can do in it. */
  live: ReactNode;
  /** The form that the next round is made of, ending in a `GameCardFoot`; null for a game without rules. */
  settings: ReactNode;
  settingsTitle?: ReactNode;
  /** Whose overlay address the card offers. */
  link?: CardGameKind;
}

/** A game on the dashboard: what is going on beside what it goes by. */
export function GameCard({
  id,
  icon,
  title,
  description,
  state,
  studio,
  live,
  settings,
  settingsTitle = translate('החוקים'),
  link,
}: GameCardProps) {
  return (
    <section className="card game-card" id={id} aria-labelledby={`${id}-title`}>
      <header className="game-card-head">
        <Icon name={icon} size={22} />
        <div className="game-card-name">
          <div className="row">
            <h2 id={`${id}-title`}>{title}</h2>
            {state}
          </div>
          <p>{description}</p>
        </div>
        <div className="game-card-actions">
          {link && <GameLinkButtons kind={link} />}
          {studio}
        </div>
      </header>
      <div className="game-card-body">
        <div className="stack game-card-live" ref={noteHeight}>
          {live}
        </div>
        {settings && (
          <div className="stack game-card-rules">
            <h3>{settingsTitle}</h3>
            {settings}
          </div>
        )}
      </div>
    </section>
  );
}

/** For the style sheet, which can't know how tall the column is. */
function noteHeight(column: HTMLElement | null) {
  if (!column) return;
  const observer = new ResizeObserver(() =>
    column.style.setProperty('--game-card-live-height', `${column.offsetHeight}px`),
  );
  observer.observe(column);
  return () => observer.disconnect();
}
