import { useCallback, useEffect, useRef, useState } from 'react';

/** Who only passes over the cards on the way elsewhere starts no videos. */
const restMs = 220;

/** The card that plays: the one that was clicked, else the one that is pointed at. */
export function useActiveCard() {
  const [pinned, setPinned] = useState<string | null>(null);
  const [hovered, setHovered] = useState<string | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const enter = useCallback((key: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setHovered(key), restMs);
  }, []);
  const leave = useCallback((key: string) => {
    clearTimeout(timer.current);
    setHovered(current => (current === key ? null : current));
  }, []);
  const pin = useCallback((key: string) => setPinned(current => (current === key ? null : key)), []);
  return { active: pinned ?? hovered, enter, leave, pin };
}
