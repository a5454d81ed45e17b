import type { CSSProperties } from 'react';
import { translate } from '@/core/model/text/translate';
import './burst.css';

const burstRays = 14;

const rays = Array.from({ length: burstRays }, (_, index) => ({
  kind: index % 3,
  style: {
    '--angle': `${(360 / burstRays) * index}deg`,
    '--reach': 0.75 + 0.2 * (index % 3),
  } as CSSProperties,
}));

/** Celebrates a completed challenge once, from the middle of whatever it stands in. Another `key` plays it again. */
export const CompletionBurst = ({ stamp = translate('הושלם!') }: { stamp?: string }) => (
  <span className="gc-burst" aria-hidden="true">
    <i className="gc-wave" />
    <i className="gc-wave gc-wave-late" />
    {rays.map(({ kind, style }, index) => (
      <i key={index} className="gc-ray" data-kind={kind} style={style} />
    ))}
    <span className="gc-stamp" data-own-color="">
      {stamp}
    </span>
  </span>
);
