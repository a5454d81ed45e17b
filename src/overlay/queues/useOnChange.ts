import { useEffect, useRef } from 'react';

/** Calls back when the value becomes a new one that says something; never for the value at the start. */
export function useOnChange(value: unknown, callback: () => void): void {
  const last = useRef(value);
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });
  useEffect(() => {
    if (!value || value === last.current) return;
    last.current = value;
    latest.current();
  }, [value]);
}
