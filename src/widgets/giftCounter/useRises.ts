import { useEffect, useRef, useState } from 'react';

/** How often a figure has risen since it came to be seen. */
export function useRises(value: number): number {
  const before = useRef(value);
  const [rises, setRises] = useState(0);
  useEffect(() => {
    if (value > before.current) setRises(count => count + 1);
    before.current = value;
  }, [value]);
  return rises;
}
