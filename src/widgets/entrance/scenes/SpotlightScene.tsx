/*
 * Stacks the layers of a small stage in one card around the face and children, with both curtain
 * halves and the valance last in the markup. Confetti is mounted only for a serial other than
 * null, so the sample gets none, while a serial of 0 still does.
 */
import { LateConfetti } from '@/overlay/queues/LateConfetti';
import type { SceneProps } from './sceneProps';
import './spotlight.css';

const confetti = ['#ffd35c', '#ff5f7e', '#ffffff', '#7fd8ff'];

/** The curtain opens, and a light looks for the viewer. */
export const SpotlightScene = ({ serial, face, children }: SceneProps) => (
  <div className="en-card" data-glow-part="card" data-panel="own">
    <i className="en-floor" />
    <i className="en-pool" />
    <i className="en-beam" />
    {serial !== null && <LateConfetti afterMs={1150} count={34} colors={confetti} seed={serial} />}
    {face}
    {children}
    <i className="en-curtain" />
    <i className="en-curtain" />
    <i className="en-valance" />
  </div>
);
