import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import type { Bump } from './useBumps';

interface BumpsProps {
  bumps: readonly Bump[];
}

/** By how much the count has risen, each time. */
export const FollowerPops = ({ bumps }: BumpsProps) =>
  bumps.map(({ id, delta }) => (
    <b key={id} className="xf-pop" data-own-color="">
      <bdi dir="ltr">+{formatNumber(delta)}</bdi>
    </b>
  ));

/** In degrees; a little uneven, as sparks are. */
const followerSparkAngles = [8, 40, 75, 118, 150, 188, 222, 255, 292, 330];

/** They fly another way at each rise. */
export const FollowerSparks = ({ bumps }: BumpsProps) =>
  bumps.flatMap(({ id }) =>
    followerSparkAngles.map((angle, index) => (
      <i
        key={`${id} ${angle}`}
        className="xf-spark"
        style={{ '--angle': `${angle + 17 * id}deg`, '--reach': 34 + 9 * (index % 3) } as CSSProperties}
      />
    )),
  );
