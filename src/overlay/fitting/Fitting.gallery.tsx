/*
 * Shows by eye how FitBox fits its content: a tile, a drawing and a list each stand in the same
 * three boxes, one tall, one wide and one square. Boxes lays out the stage and repeats its
 * children in each box, so the examples differ only in what they hand to it. The buttons change
 * the name or the number of rows while the boxes keep their size, which shows a new fit in place.
 */
import { type CSSProperties, type ReactNode, useState } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import { emptyLiveStats } from '@/core/model/live/stats';
import { Stage } from '@/overlay/stage/Stage';
import { FitBox } from './FitBox';

const { games, music } = initialLiveState;
const live = { games, music, stats: emptyLiveStats, wheelSegments: [], automations: [], widgets: [] };
/**
 * Never delivers a message; the inner function stands for the unsubscribing that callers get back.
 */
const client = { onMessage: () => () => {} };
/**
 * A length that follows the nearest `--u` above the element: u(14) is 28px where the unit is 2px.
 */
const u = (units: number) => `calc(var(--u) * ${units})`;

/**
 * A custom property resolves its `var(--u)` on the element that declares it. Set outside the
 * boxes, the glow keeps the stage's unit, whatever unit the content gets. The cast is needed
 * because CSSProperties knows no custom names.
 */
const glow = {
  '--gl-text': '0 0 calc(var(--u) * 5) #ffb020',
  '--gl-box': '0 0 calc(var(--u) * 8) #ff3d9a',
} as CSSProperties;

const Tile = ({ name }: { name: string }) => (
  <div
    style={{
      padding: u(8),
      border: `${u(1)} solid #fff`,
      borderRadius: u(10),
      background: '#101522',
      boxShadow: 'var(--gl-box)',
      fontSize: u(14),
      textShadow: 'var(--gl-text)',
      whiteSpace: 'nowrap',
    }}
  >
    <b>{name}</b> ×12
    <div style={{ width: u(60), height: u(6), marginTop: u(4), background: '#ffb020' }} />
  </div>
);

/**
 * Rows 1, 4, 7 and so on get the long name, which can wrap in a narrow box, so the height needn't
 * follow the unit evenly. Nor does the 1px border shrink.
 */
const Rows = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => (
    <div key={index} style={{ padding: u(3), fontSize: u(12), borderBottom: '1px solid #fff5' }}>
      {index + 1}. {index % 3 ? 'נועה' : 'Maximilian von Hohenberg der Große'}
    </div>
  ));

/**
 * Width and height in pixels. The widths also serve as keys, so they must differ.
 */
const boxes = [
  [60, 120],
  [200, 60],
  [160, 160],
];

function Boxes({ children }: { children: ReactNode }) {
  return (
    <div style={{ width: 760, height: 200, background: 'linear-gradient(160deg, #355c7d, #c06c84)' }}>
      <Stage {...live} client={client} preview={false} orientation="portrait">
        <div style={{ ...glow, display: 'flex', gap: 40, padding: 20 }}>
          {boxes.map(([width, height]) => (
            <div key={width} style={{ width, height, outline: '1px dashed #fff8' }}>
              {children}
            </div>
          ))}
        </div>
      </Stage>
    </div>
  );
}

/** Measured, with a short and with a long name; the light around the tile reaches equally far in every box. */
export function Measured() {
  const [long, setLong] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setLong(!long)}>
        name
      </button>
      {(['rtl', 'ltr'] as const).map(dir => (
        <div key={dir} dir={dir}>
          <Boxes>
            <FitBox>
              <Tile name={long ? 'המלך של הלילה Official' : 'נועה'} />
            </FitBox>
          </Boxes>
        </div>
      ))}
    </>
  );
}

/** Drawn for 180 by 240 units, as most widgets that know their size are. */
export const NaturalSize = () => (
  <Boxes>
    <FitBox size={{ w: 180, h: 240 }}>
      <svg viewBox="0 0 180 240" width="100%" height="100%">
        <rect width="180" height="240" rx="20" fill="#101522" stroke="#fff" strokeWidth="4" />
        <circle cx="90" cy="100" r="60" fill="#ffb020" />
      </svg>
    </FitBox>
  </Boxes>
);

/** Lists keep their letters until there are too many rows. */
export function Lists() {
  const [count, setCount] = useState(3);
  // The keys come to 0 and 7 at any count, so the button adds rows to mounted lists instead of
  // starting new ones.
  return (
    <>
      <button type="button" onClick={() => setCount(count + 1)}>
        +1
      </button>
      {[count, count + 7].map(rows => (
        <Boxes key={rows - count}>
          <FitBox shrink>
            <Rows count={rows} />
          </FitBox>
        </Boxes>
      ))}
    </>
  );
}
