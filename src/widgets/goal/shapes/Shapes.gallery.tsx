/*
 * Sets each design beside the others at five fills. 0 and 100 are the still ends, 37 and 66 the
 * moving middle, and 140 is drawn as full while its label still reads 140%.
 */
import type { CSSProperties } from 'react';
import { GoalShape } from './GoalShape';
import { shapeDesigns } from './shapeRecord';

const frame: CSSProperties = {
  width: 180,
  height: 200,
  padding: 20,
  display: 'inline-block',
  background: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
  fontFamily: 'Rubik',
};

/** Also what an unknown shape looks like. */
export const Fills = () =>
  [...shapeDesigns, 'unknown'].map(kind => (
    <div key={kind}>
      {[0, 37, 66, 100, 140].map(pct => (
        <div key={pct} style={frame}>
          <GoalShape kind={kind} pct={pct} color={kind === 'jar' ? '#36c5f0' : '#ff3d2e'} label={`${pct}%`} />
        </div>
      ))}
    </div>
  ));
