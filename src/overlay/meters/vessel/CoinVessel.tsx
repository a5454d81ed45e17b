import { useMemo, useState } from 'react';
import { useDrawingId } from '../useDrawingId';
import { useRiseFlag } from '../useRiseFlag';
import { Coin } from './Coin';
import {
  firstMemory,
  remember,
  type VesselCoin,
  type VesselContents,
  type VesselLife,
  vesselContents,
} from './contents';
import { Eruption } from './Eruption';
import { coinPlacement } from './packing';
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
}

const shatterMs = 1500;
const eruptionMs = 2200;

/** A see-through vessel that fills with coins. */
export function CoinVessel(props: CoinVesselProps) {
  const { vessel, life } = props;
  // With other rules the count of vessels or eruptions is another one, which must not look as if one had just come.
  return <LivingVessel key={[vessel, life?.shatter, life?.eruptAt].join()} {...props} />;
}

function LivingVessel({ vessel, items, color, life }: CoinVesselProps) {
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
  return (
    <svg className="vs" viewBox="0 0 200 240" data-alive={alive ? '' : undefined} aria-hidden="true">
      <defs>
        <VesselGradients color={color} id={id} />
        <radialGradient id={`${id}coin`} cx="38%" cy="32%" r="75%">
          <stop stopColor="#fff6c2" />
          <stop offset="45%" stopColor="#ffc93d" />
          <stop offset="100%" stopColor="#b97d0d" />
        </radialGradient>
        <radialGradient id={`${id}bloom`}>
          <stop stopColor={color} stopOpacity={0.5} />
          <stop offset="100%" stopColor={color} stopOpacity={0} />
        </radialGradient>
        <clipPath id={`${id}inside`}>
          <path d={inside} />
        </clipPath>
      </defs>
      {shattering && <Shattering key={generation} coins={now.spilled} slots={slots} color={color} id={id} />}
      <g key={`vessel ${generation}`} className={shattering ? 'vs-fresh' : undefined}>
        <Back color={color} id={id} />
        <Coins coins={contents.coins} settled={now.settled} slots={slots} id={id} />
        {vessel === 'volcano' && alive && (
          <path className="vs-cracks" d={cracks} opacity={0.15 + 0.85 * pressure} />
        )}
        <Front color={color} id={id} />
      </g>
      {erupting && <Eruption key={`eruption ${eruptions}`} id={id} />}
    </svg>
  );
}

const cracks =
  'M92 100L84 122L88 136L74 160L78 178L62 206M108 100L114 118L110 132L126 158L122 174L140 208M84 122L76 132M126 158L134 164';

interface CoinsProps extends Pick<VesselContents, 'coins'> {
  settled: number;
  slots: ReturnType<typeof vesselSlots>;
  id: string;
}

function Coins({ coins, settled, slots, id }: CoinsProps) {
  const latest = coins.at(-1)?.id;
  const drawn = () => {
    const top = slots[coins.length - 1];
    return (
      <>
        {top && (
          <g clipPath={`url(#${id}inside)`}>
            <ellipse cx={100} cy={top.y} rx={90} ry={40} fill={`url(#${id}bloom)`} />
          </g>
        )}
        {coins.map((coin, index) => {
          const slot = slots[index];
          const { dx, dy } = coinPlacement(coin.id);
          return (
            slot && (
              <g key={coin.id} transform={`translate(${slot.x + dx} ${slot.y + dy})`}>
                <g className={coin.id > settled ? 'vs-falls' : undefined}>
                  <Coin coin={coin} id={id} />
                </g>
              </g>
            )
          );
        })}
      </>
    );
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the newest coin and their number tell any change of the list
  return useMemo(drawn, [coins.length, latest, slots, settled, id]);
}
