import type { OperationResult } from '@/core/model/data/result';
import type { Clock } from '../contract';

/** The phone gives up after four seconds, and whoever wants to try again does so then. Who presses later means it. */
const rememberedMs = 15_000;

/**
 * A phone that has had no answer doesn't know whether its press was heard. When it is pressed again it sends the same
 * name of the press once more, and gets the answer that was lost: nothing plays twice.
 */
export function oncePerPress({ after }: Pick<Clock, 'after'>) {
  const results = new Map<string, Promise<OperationResult>>();
  return (press: string | undefined, run: () => Promise<OperationResult>): Promise<OperationResult> => {
    const known = press && results.get(press);
    if (known) return known;
    const result = run();
    if (press) {
      results.set(press, result);
      after(rememberedMs, () => results.delete(press));
    }
    return result;
  };
}
