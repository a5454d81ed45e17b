/** Runs what it is given in order, at most so many at the same time. */
export function limitedRuns(most: number) {
  let running = 0;
  const waiting: (() => void)[] = [];
  return async <Result>(task: () => Promise<Result>): Promise<Result> => {
    if (running === most) await new Promise<void>(go => waiting.push(go));
    else running++;
    try {
      return await task();
    } finally {
      // The next one takes over this place.
      const next = waiting.shift();
      if (next) next();
      else running--;
    }
  };
}
