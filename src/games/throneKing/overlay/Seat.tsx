/*
 * Draws the throne, the face on it and the crown, and replays the handover when pass changes. The
 * pass key is part of the React keys, so a new pass builds those elements afresh and their entry
 * animations can start over.
 */
import { Face } from '@/overlay/art';
import type { ThroneViewer } from '../rules';
import { CrownArt } from './CrownArt';
import { ThroneArt } from './ThroneArt';
import type { useCrownPass } from './useCrownPass';

/**
 * Shared by the king and the one who leaves, so that both faces match in size.
 */
const faceSize = 54;

interface SeatProps {
  /**
   * Null puts a question mark on the seat and leaves out the crown.
   */
  seated: ThroneViewer | null;
  /**
   * Empty when no handover is being shown. A pass may also lack a from, as when the throne was
   * free; then no face leaves.
   */
  pass: ReturnType<typeof useCrownPass>;
}

/** The throne with whoever sits on it, and how the crown passes from one to the next. */
export function Seat({ seated, pass }: SeatProps) {
  return (
    <div className="th-stage">
      <i className="th-backdrop" />
      <ThroneArt />
      {pass && <i key={`rays ${pass.key}`} className="th-rays" />}
      <div className="th-seat">
        <i className="th-orbit" />
        <div className="th-ring" data-glow-part="ring">
          {seated ? (
            <span key={pass?.key} className="th-face" data-new={pass ? '' : undefined}>
              <Face user={seated} size={faceSize} glow={false} />
            </span>
          ) : (
            <span className="th-nobody" data-own-color="">
              ?
            </span>
          )}
          <i className="th-shine" />
        </div>
        {pass?.from && (
          <span key={`from ${pass.key}`} className="th-dethroned">
            <Face user={pass.from} size={faceSize} glow={false} />
          </span>
        )}
        {seated && (
          <span key={`crown ${pass?.key}`} className="th-crown" data-new={pass ? '' : undefined}>
            <CrownArt />
          </span>
        )}
      </div>
    </div>
  );
}
