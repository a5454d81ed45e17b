import type { Clock, Log, SqlValue } from '../contract';
import type { Changing } from './changing';
import type { OpenDatabase } from './database';
import { isOwnFault } from './faults';
import type { Journal } from './journal';
import { newNote } from './note';

export interface Changes {
  /** It will be on the disk soon. */
  mark(what: Changing): void;
  /** What waits is on the disk sooner. */
  hurry(): void;
  /** Everything now; true when it also has to outlast a power cut. */
  flush(lasting: boolean): void;
  /** Tries once more what the disk has refused, and answers whether nothing of it is left. */
  recover(): boolean;
  /** Brings one table up to date, for who is about to read it. */
  write(what: Changing): void;
  /** Runs a statement; where `Changing` tells what has changed, it is noted. */
  run(text: string, values: SqlValue[]): number;
  /** What is marked meanwhile is noted in the same transaction. */
  transaction<T>(work: () => T): T;
  onTrouble(tell: () => void): void;
  close(): void;
}

/** What a crash may take of the live figures. */
const gatherMs = 400;
/** Several gifts may come at once. */
const soonMs = 100;
/** When gifts never end, the disk gets a hundredth of the time; a storm of everything else may cost it a tenth. */
const restAfterNote = 100;
const restInStorm = 9;
/** One that takes longer had to wait for a computer that stood still, and the next ones won't. */
const longestNoteMs = 200;
const retryAfterMs = 5000;
/** A room delivers many events at once. Right after them a note is in nobody's way, so it waits a little for the next ones. */
const deliveryMs = 20;
/** A start after a crash has to read the journal, so the tables follow it when it has grown so old or so long. */
const roundEveryMs = 10 * 60 * 1000;
const longJournal = 2 * 1024 * 1024;
/** A round has more to write than events can wait for, so events and disk take turns. */
const turnMs = 3;
const betweenTurnsMs = 20;

const never = () => false;

/** Brings what has changed into the journal, and in rounds from there into the tables. */
export function followChanges(options: {
  database: OpenDatabase;
  journal: Journal;
  clock: Clock;
  log: Log;
}): Changes {
  const { database, journal, clock, log } = options;
  const changed = new Set<Changing>();
  /** What the journal has and the tables don't. */
  const behind = new Set<Changing>();
  /** What the round still has to write, and the first note that it doesn't hold. */
  const round = new Set<Changing>();
  let roundEnd = 0;
  /** Noted or written by the running transaction. */
  const unsure = new Set<Changing>();
  const next = newNote();
  /** Whether it is time for a note, and whether events have come since. */
  let isDue = false;
  let hasEvents = false;
  let isNoting = false;
  let isWriting = false;
  /** How long the latest note took, and the latest ones: one by itself may just have had to wait for the processor. */
  let noteMs = 0;
  let usualNoteMs = 0;
  let unsynced = false;
  let troubled = false;
  let tellTrouble = () => {};
  const attended = (run: () => void) => {
    try {
      run();
    } catch (error) {
      log.error('The data could not be written', error);
    }
  };
  const timer = (run: () => void) => restartable(clock, () => attended(run));
  const gathering = timer(gatherAfterEvents);
  const soon = timer(gatherAfterEvents);
  const latest = timer(gatherDue);
  const nextRound = timer(() => {
    beginRound();
    takeTurn();
  });
  const nextTurn = timer(takeTurn);

  function transaction<T>(work: () => T): T {
    unsynced = true;
    try {
      const result = database.transaction(work);
      if (!database.inTransaction) {
        for (const part of unsure) part.done(true);
        unsure.clear();
      }
      return result;
    } catch (error) {
      for (const part of unsure) {
        part.done(false);
        changed.add(part);
      }
      unsure.clear();
      for (const part of round) behind.add(part);
      round.clear();
      next.beginAnew();
      if (!isOwnFault(error)) {
        if (!troubled) tellTrouble();
        troubled = true;
      }
      gathering.start(troubled ? retryAfterMs : gatherMs);
      // Last, as a disk that can't be written may not be read either.
      journal.recount();
      throw error;
    }
  }

  /** What can't be stored is left out, and doesn't keep the rest off the disk. */
  function attempt(work: () => void, onFault = tellFault): void {
    for (;;) {
      try {
        work();
        return;
      } catch (error) {
        if (!isOwnFault(error)) throw error;
        onFault(error);
      }
    }
  }

  function tellFault(error: unknown): void {
    log.error("Something was left out, as it can't be stored", error);
  }

  function note(parts: Iterable<Changing> = changed, onFault = tellFault): void {
    const startedAt = performance.now();
    isNoting = true;
    try {
      for (const part of parts) {
        changed.delete(part);
        unsure.add(part);
        attempt(() => part.note(next), onFault);
        behind.add(part);
      }
    } finally {
      isNoting = false;
    }
    if (!next.isEmpty) journal.add(next.pack());
    noteMs = Math.min(performance.now() - startedAt, longestNoteMs);
    usualNoteMs += (noteMs - usualNoteMs) / 4;
    if (behind.size > 0) nextRound.start(roundEveryMs);
  }

  /** Answers whether the table is up to date. */
  function write(part: Changing, isTimeUp: () => boolean): boolean {
    let isDone = false;
    unsure.add(part);
    isWriting = true;
    try {
      attempt(() => {
        isDone = part.write(isTimeUp);
      });
    } finally {
      isWriting = false;
    }
    return isDone;
  }

  function beginRound(): void {
    nextRound.cancel();
    for (const part of behind) {
      part.beginRound();
      round.add(part);
    }
    behind.clear();
    roundEnd = journal.next;
    next.beginAnew();
  }

  function goOn(isTimeUp: () => boolean): void {
    for (const part of round) {
      if (!write(part, isTimeUp)) return;
      round.delete(part);
    }
    // Rows have changed meanwhile, and the tables must not be ahead of the journal.
    note();
    journal.clear(roundEnd);
  }

  function takeTurn(): void {
    // The round has ended otherwise since, or has to begin anew: then the journal is still needed.
    if (round.size === 0) return;
    const endsAt = performance.now() + turnMs;
    transaction(() => goOn(() => performance.now() >= endsAt));
    if (round.size > 0) nextTurn.start(betweenTurnsMs);
  }

  /** Whoever changes a table directly would be overtaken, after a crash, by what the journal still says of it. */
  function writeAll(): void {
    if (journal.size === 0) return;
    transaction(() => {
      note();
      for (const part of round) behind.add(part);
      beginRound();
      goOn(never);
    });
  }

  function gatherAfterEvents(): void {
    isDue = true;
    latest.start(deliveryMs);
  }

  function gatherDue(): void {
    if (!isDue) return;
    isDue = false;
    latest.cancel();
    gather();
  }

  function gather(): void {
    if (changed.size > 0) commit(false);
    if (round.size === 0 && journal.size > longJournal) {
      beginRound();
      nextTurn.start(betweenTurnsMs);
    }
  }

  /**
   * Without `lasting` a write survives the end of the process; with it, the disk has confirmed it too. That
   * wait is worth it for what the streamer was told is saved, not all the time during a stream.
   */
  function commit(lasting: boolean): void {
    if (!database.inTransaction) database.exec(`PRAGMA synchronous = ${lasting ? 'FULL' : 'NORMAL'}`);
    const faults: unknown[] = [];
    const isConfirmed = !unsynced;
    transaction(() => {
      const before = journal.next;
      note(changed, fault => faults.push(fault));
      // Only what is written makes the disk confirm what was written before.
      if (lasting && !isConfirmed && journal.next === before) journal.add(next.pack());
    });
    unsynced = !lasting;
    troubled = false;
    if (faults.length > 0) throw faults[0];
  }

  function flush(lasting: boolean): void {
    if (changed.size > 0 || (lasting && unsynced)) commit(lasting);
  }

  return {
    flush,
    recover() {
      if (troubled) attended(() => flush(true));
      return !troubled;
    },
    transaction(work) {
      const isPart = database.inTransaction;
      return transaction(() => {
        const result = work();
        if (!isPart) note();
        return result;
      });
    },
    mark(part) {
      changed.add(part);
      if (!isDue) gathering.start(Math.max(gatherMs, usualNoteMs * restInStorm) - deliveryMs);
      else if (!hasEvents) {
        hasEvents = true;
        setImmediate(() => {
          hasEvents = false;
          attended(gatherDue);
        });
      }
    },
    hurry() {
      // A disk that refuses is asked again when it is time.
      if (!troubled) soon.start(Math.max(soonMs, noteMs * restAfterNote) - deliveryMs);
    },
    write(part) {
      transaction(() => {
        note([part]);
        part.beginRound();
        write(part, never);
      });
    },
    run(text, values) {
      if (isNoting) {
        next.statement(text, values);
        return 0;
      }
      if (!isWriting) writeAll();
      unsynced = true;
      return database.run(text, ...values);
    },
    onTrouble(tell) {
      tellTrouble = tell;
    },
    close() {
      try {
        flush(true);
        writeAll();
      } finally {
        // Only now: a write that fails arranges for another one.
        for (const { cancel } of [gathering, soon, latest, nextRound, nextTurn]) cancel();
        isDue = false;
      }
    },
  };
}

/** Starting it while it runs changes nothing. */
function restartable(clock: Clock, run: () => void) {
  let stop: (() => void) | null = null;
  return {
    start(ms: number) {
      stop ??= clock.after(ms, () => {
        stop = null;
        run();
      });
    },
    cancel() {
      stop?.();
      stop = null;
    },
  };
}
