/*
 * Draws the lift scene: a panel with the rolling floor display, and a car with the viewer's face
 * and the new level. `reelFloors` chooses the floors, and the stylesheet learns their number
 * through a CSS variable. The sample has a null `serial` and gets no confetti; otherwise `serial`
 * is the seed of the confetti, which comes 1250 ms late.
 */
import type { CSSProperties } from 'react';
import { LateConfetti } from '@/overlay/queues/LateConfetti';
import { LevelText } from '../LevelText';
import { reelFloors } from '../rules';
import type { SceneProps } from './sceneProps';
import './elevator.css';

const confetti = ['#ffc24a', '#ffffff', '#ff8a3d'];

/** A lift goes up to the new level, rings, and opens its doors on the viewer. */
export const ElevatorScene = ({ from, to, serial, face, children }: SceneProps) => (
  <>
    <div className="lu-shaft" data-glow-part="card" data-panel="own">
      <div className="lu-panel" data-own-color="">
        <svg className="lu-up" viewBox="0 0 24 24" aria-hidden="true">
          <path d="M12 3 22 19H2z" />
        </svg>
        <LevelReel from={from} to={to} />
        <svg className="lu-bell" viewBox="0 0 24 24" aria-hidden="true">
          <path d="M12 2.5a2 2 0 0 1 2 2v.4a6.5 6.5 0 0 1 4.5 6.2v4l2 2.9h-17l2-2.9v-4A6.5 6.5 0 0 1 10 4.9v-.4a2 2 0 0 1 2-2zM9.7 19.5h4.6a2.3 2.3 0 0 1-4.6 0z" />
        </svg>
      </div>
      <div className="lu-car">
        {face}
        <LevelText level={to} ownColor />
        <i />
        <i />
      </div>
      {children}
    </div>
    {serial !== null && (
      <LateConfetti afterMs={1250} count={20} colors={confetti} seed={serial} spread={0.8} />
    )}
  </>
);

/** The floors roll by until the last one. */
function LevelReel({ from, to }: Pick<SceneProps, 'from' | 'to'>) {
  // A rise from 3 to 12 gives 3, 9, 10, 11, 12, so `--floors` is 5 and not 10. The floors strictly
  // increase, which is why each can serve as its own key.
  const floors = reelFloors(from, to);
  return (
    <span className="lu-display" dir="ltr">
      <span className="lu-reel" style={{ '--floors': floors.length } as CSSProperties}>
        {floors.map(floor => (
          <b key={floor}>{floor}</b>
        ))}
      </span>
    </span>
  );
}
