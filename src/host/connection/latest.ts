/** At least so many of the latest entries, by name. Which of them is the oldest need not be found out for each new one. */
export function keepLatest<Value>(least: number) {
  let older = new Map<string, Value>();
  let newer = new Map<string, Value>();
  return {
    get: (name: string): Value | undefined => newer.get(name) ?? older.get(name),
    set(name: string, value: Value): void {
      newer.set(name, value);
      if (newer.size < least) return;
      older = newer;
      newer = new Map();
    },
  };
}
