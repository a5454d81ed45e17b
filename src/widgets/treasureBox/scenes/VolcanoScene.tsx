/*
 * Sets the shared chest in a pit among smoke, rock and embers, with the children in a panel of
 * their own. It makes no use of bursts, so nothing is added here when the chest opens.
 */
import type { SceneProps } from './sceneProps';
import { TreasureChest } from './TreasureChest';
import './volcano.css';

/**
 * Places from the left in percent, which also serve as keys, so no two may be equal. Negative
 * delays start each ember partway through its cycle instead of making it wait: the fourth is 2.1 s
 * into its 2.4 s at once.
 */
const embers = [12, 27, 41, 58, 71, 86];

/** The chest rises from a crack in glowing rock. */
export const VolcanoScene = ({ children }: SceneProps) => (
  <>
    <div className="trb-place" data-glow-part="card">
      <i className="trb-smoke" />
      <i className="trb-smoke" />
      <div className="trb-pit">
        <TreasureChest />
      </div>
      <svg className="trb-rock" viewBox="0 0 220 60" preserveAspectRatio="none" aria-hidden="true">
        <path fill="#2a1512" d="M0 26 24 14l22 9 18-10 20 12 26-8 26 9 21-12 19 10 20-9 24 12v37H0z" />
        <path
          className="trb-lava"
          d="m0 34 30-8 20 10 28-9 32 12 30-11 26 10 24-9 30 8v6l-30-5-24 9-26-9-30 12-32-12-28 9-20-9-30 7z"
        />
        <path fill="#180b0a" d="m0 46 40-6 32 8 38-5 44 6 34-7 32 6v12H0z" />
      </svg>
      {embers.map((left, i) => (
        <i
          key={left}
          className="trb-ember"
          style={{
            left: `${left}%`,
            animationDelay: `${-0.7 * i}s`,
            animationDuration: `${2.4 + 0.3 * (i % 3)}s`,
          }}
        />
      ))}
    </div>
    <div className="trb-info" data-panel="own">
      {children}
    </div>
  </>
);
