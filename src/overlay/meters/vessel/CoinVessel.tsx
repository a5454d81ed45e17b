import { memo, type ReactNode, useMemo, useState } from 'react';
import { useDrawingId } from '../useDrawingId';
import { useRiseFlag } from '../useRiseFlag';
import { Coin, coinPlace } from './Coin';
import { firstMemory, remember, type VesselCoin, type VesselLife, vesselContents } from './contents';
import { Eruption } from './Eruption';
import type { Point } from './packing';
import { Shattering } from './Shattering';
import { VesselGradients } from './VesselGradients';
import { type VesselKind, vesselShapes } from './vesselKinds';
import { vesselSlots } from './vesselSlots';
import './CoinVessel.css';

interface CoinVesselProps {
  vessel: VesselKind;
  /** In the order in which they came. */
  items: readonly VesselCoin[];
  /** The accent, as `#rrggbb`. */
  color: string;
  /** Without it the vessel only holds its coins, as in a picker. */
  life?: VesselLife;
  /** Stands behind the vessel and goes with it, such as its light. */
  behind?: ReactNode;
}

const shatterMs = 1500;
const eruptionMs = 2200;

/**
 * A see-through vessel that fills with coins, as wide as its place and a fifth higher. All that falls and flies is an
 * element of its own, which the browser moves without drawing the rest anew: on a busy stream something always falls.
 */
export function CoinVessel(props: CoinVesselProps) {
  const { vessel, life } = props;
  // With other rules the count of vessels or eruptions is another one, which must not look as if one had just come.
  return <LivingVessel key={[vessel, life?.shatter, life?.eruptAt].join()} {...props} />;
}

function LivingVessel({ vessel, items, color, life, behind }: CoinVesselProps) {
  const id = useDrawingId('vs');
  const slots = vesselSlots(vessel);
  const { shatter = false, eruptAt = 0, total = 0 } = life ?? {};
  const alive = life !== undefined;
  const contents = useMemo(
    () => vesselContents(vessel, items, slots.length, alive ? { shatter, eruptAt, total } : undefined),
    [vessel, items, slots, alive, shatter, eruptAt, total],
  );
  const [memory, setMemory] = useState(() => firstMemory(contents));
  const now = remember(memory, contents);
  if (now !== memory) setMemory(now);

  const { generation, eruptions, pressure } = contents;
  const shattering = useRiseFlag(generation, shatterMs);
  const erupting = useRiseFlag(eruptions, eruptionMs);
  const { Back, Front, inside } = vesselShapes[vessel];
  const top = slots[contents.coins.length - 1];
  return (
    <div className="vs" aria-hidden="true">
      <svg className="vs-layer" viewBox={box}>
        <defs>
          <VesselGradients color={color} id={id} />
          <radialGradient id={`${id}bloom`}>
            <stop stopColor={color} stopOpacity={0.5} />
            <stop offset="100%" stopColor={color} stopOpacity={0} />
          </radialGradient>
          <clipPath id={`${id}inside`}>
            <path d={inside} />
          </clipPath>
        </defs>
      </svg>
      {shattering && <Shattering key={generation} coins={now.spilled} slots={slots} color={color} />}
      <div key={`vessel ${generation}`} className={shattering ? 'vs-vessel vs-fresh' : 'vs-vessel'}>
        {behind}
        <svg className="vs-layer" viewBox={box}>
          <Back color={color} id={id} />
          {top && (
            <g clipPath={`url(#${id}inside)`}>
              <ellipse cx={100} cy={top.y} rx={90} ry={40} fill={`url(#${id}bloom)`} />
            </g>
          )}
        </svg>
        {contents.coins.map(
          (coin, index) =>
            slots[index] && (
              <LyingCoin key={coin.id} coin={coin} slot={slots[index]} falls={coin.id > now.settled} />
            ),
        )}
        <svg className="vs-layer" viewBox={box}>
          {vessel === 'volcano' && alive && (
            <path className="vs-cracks" d={cracks} opacity={0.15 + 0.85 * pressure} />
          )}
          <Front color={color} id={id} />
        </svg>
      </div>
      {erupting && (
        <svg key={`eruption ${eruptions}`} className="vs-layer" viewBox={box}>
          <Eruption id={id} />
        </svg>
      )}
    </div>
  );
}

const box = '0 0 200 240';

const cracks =
  'M92 100L84 122L88 136L74 160L78 178L62 206M108 100L114 118L110 132L126 158L122 174L140 208M84 122L76 132M126 158L134 164';

interface LyingCoinProps {
  coin: VesselCoin;
  slot: Point;
  /** It has only just come. */
  falls: boolean;
}

const LyingCoin = memo(
  ({ coin, slot, falls }: LyingCoinProps) => (
    <span className={falls ? 'vs-place vs-falls' : 'vs-place'} style={coinPlace(coin, slot)}>
      <Coin coin={coin} />
    </span>
  ),
  // The host's lists are made anew with every gift.
  (before, now) =>
    before.coin.image === now.coin.image && before.slot === now.slot && before.falls === now.falls,
);
