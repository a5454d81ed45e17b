import { existsSync, rmSync } from 'node:fs';
import type { Clock, Log } from '../contract';
import { renameFresh, renameFreshSync } from '../server/renameFresh';
import { checkRoom, copyAside, copyInto, type OpenDatabase } from './database';
import { formerVersions, keepFormerVersion } from './formerVersion';

const everyMs = 15 * 60 * 1000;

/**
 * What takes the place of a damaged or lost file, the best first: a copy of a quarter of an hour ago at most, and as a bad
 * disk could have spoiled that too, the last one that a later start has found sound.
 */
export const copiesOf = (file: string): readonly [newest: string, proved: string] => [
  file.replace(/db$/, 'copy.db'),
  file.replace(/db$/, 'copy-before.db'),
];

export interface Copies {
  /** False where an update could not keep the data as they were before it. */
  readonly hasFormer: boolean;
  renew(): void;
  /** None stays that is older. */
  renewAll(): void;
  stop(): void;
}

/** `isSound` says that the file was whole when it was opened. */
export function keepCopies(
  database: OpenDatabase,
  { file, isSound, clock, log }: { file: string; isSound: boolean; clock: Clock; log: Log },
): Copies {
  const [newest, proved] = copiesOf(file);
  const unfinished = `${newest}.unfinished`;
  let copied = changesOf(database);
  let isStopped = false;
  let isCopying = false;
  const fail = (error: unknown) => log.warn('No copy of the data could be made', error);
  const attempt = (work: () => void): boolean => {
    try {
      work();
      return true;
    } catch (error) {
      fail(error);
      return false;
    }
  };

  attempt(() => {
    rmSync(unfinished, { force: true });
    if (isSound && existsSync(newest)) renameFreshSync(newest, proved);
  });
  const hasFormer = attempt(() => keepFormerVersion(database, file));

  /** Nothing is worth a copy before the first start is complete. */
  const isWorthIt = () =>
    (changesOf(database) !== copied || !existsSync(newest)) &&
    database.get('SELECT 1 FROM sections') !== undefined;

  /** As the program ends, and where it can't go on before. */
  const renew = () =>
    void attempt(() => {
      if (!isWorthIt()) return;
      checkRoom(file);
      copyInto(database, newest);
      copied = changesOf(database);
    });

  /** In the middle of an evening, beside everything else. */
  async function renewAside(): Promise<void> {
    if (isCopying) return;
    isCopying = true;
    try {
      if (!isWorthIt()) return;
      checkRoom(file);
      const changes = changesOf(database);
      await copyAside(database, file, unfinished);
      if (isStopped) return;
      await renameFresh(unfinished, newest);
      copied = changes;
    } catch (error) {
      if (!isStopped) fail(error);
    } finally {
      isCopying = false;
      // The file has changed while it was read, as the program was about to end.
      if (isStopped) attempt(() => rmSync(unfinished, { force: true }));
    }
  }
  const cancel = clock.every(everyMs, () => void renewAside());

  return {
    hasFormer,
    renew,
    renewAll() {
      for (const copy of [newest, proved, ...formerVersions(file)])
        attempt(() => rmSync(copy, { force: true }));
      renew();
    },
    stop() {
      isStopped = true;
      cancel();
    },
  };
}

const changesOf = (database: OpenDatabase): number =>
  database.get<{ count: number }>('SELECT total_changes() AS count')!.count;
