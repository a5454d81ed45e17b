import type { SceneProps } from './sceneProps';
import './aurora.css';

/** Northern lights behind the viewer. */
export const AuroraScene = ({ face, children }: SceneProps) => (
  <div className="en-card" data-glow-part="card" data-panel="own">
    <span className="en-sky">
      <i />
      <i />
      <i />
    </span>
    {face}
    {children}
  </div>
);
