/*
 * Draws a button for each kind of event with its icon, label and hint. The choice belongs to the
 * parent: a click only reports the kind, and the tile looks pressed once value comes back changed.
 */
import { EventIcon } from '@/core/kit/drawings/EventIcon';
import { SIM_EVENT_KINDS, type SimEventKind } from './simEvent';

interface KindTilesProps {
  value: SimEventKind;
  onChange: (kind: SimEventKind) => void;
}

/** What happens in the made-up event. */
export const KindTiles = ({ value, onChange }: KindTilesProps) => (
  <div className="sim-kinds">
    {SIM_EVENT_KINDS().map(({ kind, label, hint }) => (
      <button
        key={kind}
        type="button"
        className="sim-kind"
        aria-pressed={kind === value}
        onClick={() => onChange(kind)}
      >
        <EventIcon type={kind} size={30} />
        <span>
          <strong>{label}</strong>
          <small>{hint}</small>
        </span>
      </button>
    ))}
  </div>
);
