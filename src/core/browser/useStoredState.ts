import { useState } from 'react';
import { browserStore } from './storage';

/** A choice among fixed values that the browser remembers under `key`. */
export function useStoredState<Value extends string>(
  key: string,
  fallback: Value,
  allowed: readonly Value[],
): [Value, (value: Value) => void] {
  const [value, setValue] = useState(() => {
    const stored = browserStore.read(key);
    return allowed.find(known => known === stored) ?? fallback;
  });
  const choose = (next: Value) => {
    setValue(next);
    browserStore.write(key, next);
  };
  return [value, choose];
}
