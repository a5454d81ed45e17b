import type { ReactNode } from 'react';
import './GameCard.css';

/** The last row of a card's rules, with the buttons that save or start them. */
export function GameCardFoot({ children }: { children?: ReactNode }) {
  return <footer className="game-card-foot">{children}</footer>;
}
