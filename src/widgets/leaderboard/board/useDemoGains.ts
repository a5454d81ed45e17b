import { useMemo, useState } from 'react';
import { useRepeat } from '@/overlay/time/useRepeat';
import type { LeaderRow } from '../rules';

interface DemoGains {
  tick: number;
  gained: ReadonlyMap<LeaderRow['id'], number>;
}

const noGains: DemoGains = { tick: 0, gained: new Map() };

/** The next round of made-up gains: every third row gets some, and now and then the last one leaps to the front. */
function nextDemoGains({ tick, gained }: DemoGains, rows: readonly LeaderRow[]): DemoGains {
  const round = tick + 1;
  const next = new Map(gained);
  rows.forEach(({ id }, index) => {
    let gain = (index + round) % 3 === 0 ? 20 + ((37 * index + 53 * round) % 140) : 0;
    if (round % 4 === 0 && index === rows.length - 1) gain += 700 + 40 * round;
    if (gain > 0) next.set(id, (next.get(id) ?? 0) + gain);
  });
  return { tick: round, gained: next };
}

const withGains = (rows: readonly LeaderRow[], { gained }: DemoGains): readonly LeaderRow[] =>
  gained.size === 0
    ? rows
    : rows
        .map(row => ({ ...row, value: row.value + (gained.get(row.id) ?? 0) }))
        .sort((a, b) => b.value - a.value);

/** Lets the rows of a sample gain, so that the streamer sees what the board makes of it. */
export function useDemoGains(rows: readonly LeaderRow[], active: boolean): readonly LeaderRow[] {
  const [gains, setGains] = useState(noGains);
  useRepeat(() => setGains(known => nextDemoGains(known, rows)), 2600, {
    active,
    firstMs: 1800,
    againMs: 900,
  });
  return useMemo(() => (active ? withGains(rows, gains) : rows), [active, rows, gains]);
}
