/** A listener that fails must not keep the others from hearing of it. */
export function notify<Args extends unknown[]>(
  listeners: Iterable<(...args: Args) => void>,
  ...args: Args
): void {
  for (const listener of [...listeners]) {
    try {
      listener(...args);
    } catch (error) {
      // Told like any other error of the page, but later.
      queueMicrotask(() => {
        throw error;
      });
    }
  }
}
