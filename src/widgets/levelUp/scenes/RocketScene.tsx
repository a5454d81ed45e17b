import { LevelText } from '../LevelText';
import type { SceneProps } from './sceneProps';
import './rocket.css';

/** A rocket lifts off with the viewer at its window. */
export const RocketScene = ({ to, ladder, face, children }: SceneProps) => (
  <div className="lu-sky" data-glow-part="card" data-panel="own">
    <div className="lu-launch">
      <i className="lu-trail" />
      <div className="lu-rocket" data-glow-part="art">
        <svg viewBox="0 0 80 130" aria-hidden="true">
          <path className="lu-flame" d="M28 100c0 14 7 19 12 30 5-11 12-16 12-30z" />
          <path className="lu-core" d="M34 100c0 8 3 11 6 18 3-7 6-10 6-18z" />
          <path fill="#c92a3f" d="M18 62 3 92v18l17-12zm44 0 15 30v18L60 98z" />
          <path
            fill="#f4f1ff"
            d="M40 2c16 13 24 32 24 54 0 17-4 33-10 46H26C20 89 16 73 16 56 16 34 24 15 40 2z"
          />
          <path
            fill="#c9c2e6"
            d="M40 2c16 13 24 32 24 54 0 17-4 33-10 46h-9c8-14 12-30 12-46C57 34 51 15 40 2z"
          />
          <path fill="#ff5a4d" d="M40 2c8 7 14 15 18 25H22C26 17 32 9 40 2z" />
          <path fill="#6d5fa8" d="M25 100h30l-3 7H28z" />
          <circle cx="40" cy="55" r="20" fill="#3a2f6b" />
        </svg>
        {face}
      </div>
    </div>
    <div className="lu-heading">
      <span className="lu-ladder" dir="auto">
        {ladder}
      </span>
      <LevelText level={to} />
    </div>
    {children}
  </div>
);
