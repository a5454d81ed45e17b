import { useState } from 'react';

/** A choice among fixed values that the browser remembers under `key`. */
export function useStoredState<Value extends string>(
  key: string,
  fallback: Value,
  allowed: readonly Value[],
): [Value, (value: Value) => void] {
  const [value, setValue] = useState(() => read(key, allowed) ?? fallback);
  const choose = (next: Value) => {
    setValue(next);
    try {
      localStorage.setItem(key, next);
    } catch {
      // Without storage the choice lasts as long as the page.
    }
  };
  return [value, choose];
}

function read<Value extends string>(key: string, allowed: readonly Value[]): Value | undefined {
  try {
    const stored = localStorage.getItem(key);
    return allowed.find(value => value === stored);
  } catch {
    return undefined;
  }
}
