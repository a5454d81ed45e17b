/*
 * Draws a button for each pack and then the caller's own buttons. A click only reports the id; the
 * pressed look follows `chosen`, so it stays put if the caller turns the choice down.
 */
import type { ReactNode } from 'react';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { QuizState } from '../rules';

interface PackListProps {
  packs: QuizState['packs'];
  /** The id of the pack on screen. */
  chosen: string;
  /**
   * Also called for the pack that is already chosen.
   */
  onChoose: (id: string) => void;
  /** The ways to get another one. */
  children: ReactNode;
}

export const PackList = ({ packs, chosen, onChoose, children }: PackListProps) => (
  <div className="quiz-packs">
    {packs.map(({ id, name, count }) => (
      <button
        key={id}
        type="button"
        className="quiz-packs-item"
        aria-pressed={id === chosen}
        onClick={() => onChoose(id)}
      >
        <bdi className="cut-2">{name}</bdi>
        <small>{translate('{0} שאלות', formatHe(count))}</small>
      </button>
    ))}
    {children}
  </div>
);
