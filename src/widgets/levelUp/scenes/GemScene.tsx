import type { CSSProperties } from 'react';
import type { SceneProps } from './sceneProps';
import './gem.css';

/** A gem with the new level lands, and its light bursts. */
export const GemScene = ({ to, face, children }: SceneProps) => (
  <>
    <div className="lu-landing">
      <i className="lu-wave" />
      {Array.from({ length: 10 }, (_, shard) => (
        <i key={shard} className="lu-shard" style={{ '--angle': `${8 + 36 * shard}deg` } as CSSProperties} />
      ))}
      <div className="lu-gem" data-glow-part="art">
        <svg viewBox="0 0 120 104" aria-hidden="true">
          <path fill="#5b35d6" d="M30 4h60l26 32-56 64L4 36z" />
          <path fill="#b49bff" d="M30 4h60L78 36H42z" />
          <path fill="#8a66f5" d="m30 4 12 32H4z" />
          <path fill="#d8c8ff" d="m90 4-12 32h38z" />
          <path fill="#7a4ff0" d="M42 36h36l-18 64z" />
          <path fill="#4a26bd" d="M4 36h38l18 64z" />
          <path fill="#9d7cfa" d="M78 36h38l-56 64z" />
          <path
            fill="none"
            stroke="#f1eaff"
            strokeWidth="1.5"
            strokeLinejoin="round"
            d="M30 4h60l26 32-56 64L4 36z"
          />
        </svg>
        <b
          className="lu-number"
          dir="ltr"
          data-own-color=""
          style={{ '--digits': String(to).length } as CSSProperties}
        >
          {to}
        </b>
      </div>
    </div>
    <div className="lu-tag" data-panel="own">
      {face}
      {children}
    </div>
  </>
);
