import { keepLatest } from './latest';

/** Answers whether a name comes for the first time, among at least so many of the latest ones. */
export function remember(least: number): (name: string) => boolean {
  const known = keepLatest<true>(least);
  return name => {
    if (known.get(name)) return false;
    known.set(name, true);
    return true;
  };
}
