/** The option so many places further on, round and round. One that isn't listed counts as the first. */
export function cycleOption<T>(options: readonly T[], value: T, step: number): T {
  const { length } = options;
  if (length === 0) return value;
  const from = Math.max(0, options.indexOf(value));
  return options[(((from + step) % length) + length) % length]!;
}
