import type { KeyPress } from '@/core/model/automations/keySequence';

/** A sequence is at most 60 characters long. */
export const longestMs = 10_000;

/** How one operating system is asked to press keys in the window that is in front. */
export interface KeySystem {
  /** Fails when the keys weren't pressed; with the code `ENOENT` when the program for it is missing. */
  press(presses: readonly KeyPress[]): Promise<void>;
  stop(): void;
}
