import type { CSSProperties } from 'react';
import { Coin, coinPlace, inPlaces } from './Coin';
import type { VesselCoin } from './contents';
import type { Point } from './packing';

interface ShatteringProps {
  /** What was in the vessel, in the order of its slots. */
  coins: readonly VesselCoin[];
  slots: readonly Point[];
  color: string;
}

const flight = (x: number, y: number, turn: number) =>
  ({ '--x': inPlaces(x), '--y': inPlaces(y), '--turn': `${turn}deg` }) as CSSProperties;

const shards = Array.from({ length: 11 }, (_, i) => {
  const angle = (i / 11) * 2 * Math.PI + 0.3;
  const size = 10 + 3 * ((7 * i) % 5);
  return {
    d: `M0 ${-size}L${0.8 * size} ${0.3 * size}L${-0.4 * size} ${0.9 * size}Z`,
    style: flight(
      Math.cos(angle) * (90 + ((31 * i) % 40)),
      Math.sin(angle) * 70 - 40 + 160,
      ((53 * i) % 120) - 60,
    ),
  };
});

/** Coins that fly together: that many things on their way are enough to look like all of them, and cost little. */
const bundles = Array.from({ length: 12 }, (_, i) => ({
  style: {
    '--x': `${((37 * i) % 70) - 35}%`,
    '--y': `${95 + ((29 * i) % 30)}%`,
    '--turn': `${((53 * i) % 60) - 30}deg`,
    animationDelay: `${((7 * i) % 5) * 40}ms`,
  } as CSSProperties,
}));

/** A full vessel breaks: its coins pour out, and the glass flies apart. */
export const Shattering = ({ coins, slots, color }: ShatteringProps) => (
  <>
    <i className="vs-flash" style={{ color }} />
    {bundles.map(({ style }, bundle) => (
      <div key={`bundle ${bundle}`} className="vs-spills" style={style}>
        {coins.map(
          (coin, index) =>
            index % bundles.length === bundle &&
            slots[index] && (
              <span key={coin.id} className="vs-place" style={coinPlace(coin, slots[index])}>
                <Coin coin={coin} />
              </span>
            ),
        )}
      </div>
    ))}
    {shards.map(({ d, style }, shard) => (
      <svg key={`shard ${shard}`} className="vs-shard" viewBox="-13 -13 26 26" style={style}>
        <path d={d} fill="#fff" fillOpacity={0.55} stroke={color} />
      </svg>
    ))}
  </>
);
