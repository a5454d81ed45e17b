import type { LiveUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { Store } from '../contract';

interface FanRow {
  viewer: string;
  level: number;
}

export interface FanLevels {
  /** 0 for who was never met as a member. */
  of(viewer: LiveUser): number;
  keep(viewer: LiveUser, level: number): void;
}

/** Beyond this, those who have been quiet stand on disk alone. */
const mostInMemory = 20_000;

/** The highest fan club level at which each viewer was ever met, over all streams. */
export function openFanLevels(store: Store): FanLevels {
  store.tables('fan_levels', [
    'CREATE TABLE fan_levels (viewer TEXT PRIMARY KEY, level INTEGER NOT NULL) STRICT, WITHOUT ROWID',
  ]);
  const rows = store.rows<FanRow>(
    ({ viewer, level }) => {
      store.sql.run('INSERT OR REPLACE INTO fan_levels VALUES (?, ?)', viewer, level);
    },
    ({ viewer }) => viewer,
  );
  const known = new Map<string, FanRow>();

  function rowOf(viewer: string): FanRow {
    let row = known.get(viewer);
    if (!row) {
      if (known.size >= mostInMemory) {
        rows.write();
        known.clear();
      }
      row = store.sql.get<FanRow>('SELECT viewer, level FROM fan_levels WHERE viewer = ?', viewer) ?? {
        viewer,
        level: 0,
      };
      known.set(viewer, row);
    }
    return row;
  }

  return {
    of: viewer => rowOf(viewerKey(viewer)).level,
    keep(viewer, level) {
      const row = rowOf(viewerKey(viewer));
      row.level = level;
      rows.mark(row);
    },
  };
}
