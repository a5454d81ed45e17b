const retryMs = 2000;

/** For code that comes from the host, which may be restarting while pages stay open: tries until it succeeds. */
export async function untilLoaded<T>(load: () => Promise<T>): Promise<T> {
  for (let isFirst = true; ; isFirst = false) {
    try {
      return await load();
    } catch (error) {
      if (isFirst) console.warn('failed to load, trying again', error);
      await new Promise(resolve => setTimeout(resolve, retryMs));
    }
  }
}
