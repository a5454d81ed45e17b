import type { ChangingRows } from '../contract';
import type { Changing } from './changing';

interface Rows<Row> extends Changing, Omit<ChangingRows<Row>, 'write' | 'tryToWrite'> {
  readonly isWritten: boolean;
}

export function changingRows<Row>(run: (row: Row) => void, keyOf?: (row: Row) => string): Rows<Row> {
  let changed = new Set<Row>();
  /** In the journal, and not yet in the table. */
  const noted = new Set<Row>();
  /** Those of them whose turn it is; null until somebody asks. */
  let round: Set<Row> | null = null;
  /** What the running transaction has noted or written. */
  const unsure = new Set<Row>();

  return {
    get isWritten() {
      return changed.size + noted.size === 0;
    },
    mark(row) {
      changed.add(row);
    },
    isWaiting: row => changed.has(row) || noted.has(row) || unsure.has(row),
    forget(row) {
      for (const rows of [changed, noted, round, unsure])
        row === undefined ? rows?.clear() : rows?.delete(row);
    },
    note() {
      for (const row of changed) {
        changed.delete(row);
        run(row);
        unsure.add(row);
        noted.add(row);
      }
    },
    beginRound() {
      round = null;
    },
    write(isTimeUp) {
      round ??= new Set(keyOf ? [...noted].sort((a, b) => compare(keyOf(a), keyOf(b))) : noted);
      for (const row of round) {
        round.delete(row);
        noted.delete(row);
        unsure.add(row);
        run(row);
        if (isTimeUp()) return round.size === 0;
      }
      return true;
    },
    done(isKept) {
      if (!isKept) changed = new Set([...unsure, ...changed]);
      unsure.clear();
    },
  };
}

/** What is equal keeps its order: the later row of a key has the last word. */
const compare = (one: string, other: string): number => (one < other ? -1 : Number(one > other));
