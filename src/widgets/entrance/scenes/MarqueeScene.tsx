/*
 * Draws the greeting as a card framed by two identical rounded outlines, with a fixed heading
 * above a row that holds the face and the children it is given. It doesn't read the serial, so
 * sample and real greeting get the same markup.
 */
import { translate } from '@/core/model/text/translate';
import type { SceneProps } from './sceneProps';
import './marquee.css';

/**
 * Each name becomes one rect, told apart by data-set; pathLength counts both outlines as 56 units,
 * whatever their drawn length.
 */
const bulbs = ['even', 'odd'];

/** The board of a theatre, with lights that chase each other around it. */
export const MarqueeScene = ({ face, children }: SceneProps) => (
  <div className="en-card" data-glow-part="card" data-panel="own">
    <svg className="en-bulbs" viewBox="0 0 300 150" aria-hidden="true">
      {bulbs.map(set => (
        <rect key={set} data-set={set} x="7" y="7" width="286" height="136" rx="12" pathLength="56" />
      ))}
    </svg>
    <span className="en-heading" data-own-color="">
      {translate('נכנס/ת עכשיו')}
    </span>
    <div className="en-row">
      {face}
      {children}
    </div>
  </div>
);
