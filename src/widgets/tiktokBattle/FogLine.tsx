import { FogIcon } from '@/core/battles/FogIcon';
import { fogWords } from '@/core/battles/sideWords';
import type { BattleBoostView, ScoreBasis } from '@/core/model/battles/battleView';
import { fogBasisWords } from './battleWords';
import { secondsLeft } from './rules';

interface FogLineProps {
  fog: BattleBoostView;
  basis: ScoreBasis;
  edge: 'left' | 'right';
  now: number;
}

/** Says whose score is hidden, for how long, and what the number rests on meanwhile. */
export const FogLine = ({ fog, basis, edge, now }: FogLineProps) => (
  <div className="tb-fog-line" style={{ textAlign: edge }}>
    <span data-own-color="">
      <FogIcon />
      <span>{fogWords()[fog.side]}</span>
      <b className="tb-seconds">{secondsLeft(fog.until, now)}</b>
      <small>{fogBasisWords()[basis]}</small>
    </span>
  </div>
);
