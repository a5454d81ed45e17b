import type { Note } from './note';

/**
 * Something of which a little changes with every event: a document, or the rows of a table. What has changed is noted in
 * the journal soon, and written to the table in one of the rounds that bring all tables up to date.
 */
export interface Changing {
  /** What can't be written throws, and isn't tried again until it changes. */
  note(note: Note): void;
  beginRound(): void;
  /** Answers whether the table is up to date; not when the time was up before. */
  write(isTimeUp: () => boolean): boolean;
  /** What was noted and written since the last answer is on the disk, or has to come again. */
  done(isKept: boolean): void;
}
