import type { SceneProps } from './sceneProps';
import { TreasureChest } from './TreasureChest';
import './pod.css';

/** A spaceship lets the chest down in a beam, and a hologram tells the rest. */
export const PodScene = ({ children }: SceneProps) => (
  <>
    <div className="trb-place" data-glow-part="card">
      <i className="trb-pad" />
      <i className="trb-beam" />
      <TreasureChest />
      <svg className="trb-ship" viewBox="0 0 130 56" aria-hidden="true">
        <path fill="#9befffb3" d="M42 28c0-15 10-25 23-25s23 10 23 25z" />
        <path fill="#e5ffff80" d="M49 25c0-10 6-17 13-18-4 5-6 11-6 18z" />
        <path fill="#44527e" d="M4 36c0-8 27-13 61-13s61 5 61 13-27 15-61 15S4 44 4 36z" />
        <path fill="#8fa3d8" d="M4 35c0-8 27-12 61-12s61 4 61 12c-10-5-32-8-61-8S14 30 4 35z" />
        {[22, 43, 65, 87, 108].map(x => (
          <circle key={x} className="trb-lamp" cx={x} cy={x === 22 || x === 108 ? 39 : 42} r="3.5" />
        ))}
      </svg>
    </div>
    <div className="trb-info" data-glow-part="card" data-panel="own">
      {children}
    </div>
  </>
);
