import type { CSSProperties } from 'react';
import { Coin } from './Coin';
import type { VesselCoin } from './contents';
import type { Point } from './packing';

interface ShatteringProps {
  /** What was in the vessel, in the order of its slots. */
  coins: readonly VesselCoin[];
  slots: readonly Point[];
  color: string;
  id: string;
}

const shards = Array.from({ length: 11 }, (_, i) => {
  const angle = (i / 11) * 2 * Math.PI + 0.3;
  const size = 10 + 3 * ((7 * i) % 5);
  return {
    d: `M0 ${-size}L${0.8 * size} ${0.3 * size}L${-0.4 * size} ${0.9 * size}Z`,
    x: Math.cos(angle) * (90 + ((31 * i) % 40)),
    y: Math.sin(angle) * 70 - 40 + 160,
    turn: ((53 * i) % 120) - 60,
  };
});

const flight = (x: number, y: number, turn: number) =>
  ({ '--x': `${x}px`, '--y': `${y}px`, '--turn': `${turn}deg` }) as CSSProperties;

/** A full vessel breaks: its coins pour out, and the glass flies apart. */
export function Shattering({ coins, slots, color, id }: ShatteringProps) {
  return (
    <>
      <circle className="vs-flash" cx={100} cy={140} r={90} fill={`url(#${id}bloom)`} />
      {coins.map((coin, index) => {
        const slot = slots[index];
        return (
          slot && (
            <g key={coin.id} transform={`translate(${slot.x} ${slot.y})`}>
              <g
                className="vs-spills"
                style={flight(((37 * coin.id) % 140) - 70, 260, ((53 * coin.id) % 360) - 180)}
              >
                <Coin coin={coin} id={id} />
              </g>
            </g>
          )
        );
      })}
      <g transform="translate(100 140)" fill="#fff" fillOpacity={0.55} stroke={color}>
        {shards.map(({ d, x, y, turn }) => (
          <path key={d + x} className="vs-shard" d={d} style={flight(x, y, turn)} />
        ))}
      </g>
    </>
  );
}
