/*
 * Shows the vessels on a page for looking at them: `Kinds` draws each kind at rest, and `Alive`
 * gives three of them a life that the buttons drive. Both start from the number and colour in the
 * page's address.
 */
import { useState } from 'react';
import { CoinVessel } from './CoinVessel';
import { vesselKinds, vesselLabels } from './vesselKinds';

/** `&coins=18` fills the vessels with so many, `&color=%2336c5f0` gives them another colour. */
const query = new URLSearchParams(location.search);
const color = query.get('color') ?? '#ffb648';
/**
 * Only a missing parameter gives 18; an empty one becomes 0.
 */
const count = Number(query.get('coins') ?? 18);
const video = 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)';

/**
 * Both ends are included, and a range that ends before it starts is empty: 1 to 0 gives no coins.
 */
const coins = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, i) => ({ id: from + i }));

const frame = { width: 200, padding: 30, display: 'inline-block', background: video };

/** As pickers show them. */
export const Kinds = () =>
  vesselKinds.map(vessel => (
    <figure key={vessel} style={{ ...frame, margin: 0 }}>
      <CoinVessel vessel={vessel} items={coins(1, count)} color={color} />
      <figcaption>{vesselLabels()[vessel]}</figcaption>
    </figure>
  ));

/** Press to let coins fall in, until the vessel breaks or the volcano erupts. */
export function Alive() {
  // Ids go on rising with the total while at most the newest 60 are handed over: at 100 those are
  // 41 to 100.
  const [total, setTotal] = useState(count);
  return (
    <>
      <button type="button" onClick={() => setTotal(total + 5)}>
        +5
      </button>
      <button type="button" onClick={() => setTotal(total + 40)}>
        +40
      </button>
      <div>
        {(['jar', 'heart', 'volcano'] as const).map(vessel => (
          <div key={vessel} style={{ ...frame, paddingBlockStart: 120 }}>
            <CoinVessel
              vessel={vessel}
              items={coins(Math.max(1, total - 59), total)}
              color={color}
              life={{ shatter: true, eruptAt: 50, total }}
            />
          </div>
        ))}
      </div>
    </>
  );
}
