import { useCallback, useRef, useState } from 'react';
import { useBeforeLeaving } from '@/core/browser/useBeforeLeaving';
import { type GroupColors, saveColors } from '../groups';

/** A colour is saved once the hand rests: on its way it passes through many others. */
const restMs = 300;

/** The colours to show, with those that are just being picked, and how to pick one. */
export function useGroupColors(stored: GroupColors): [GroupColors, (name: string, color: string) => void] {
  const [picked, setPicked] = useState<GroupColors>({});
  const waiting = useRef<{ colors: GroupColors; timer: ReturnType<typeof setTimeout> } | null>(null);

  const save = useCallback(async () => {
    if (!waiting.current) return;
    const { colors, timer } = waiting.current;
    clearTimeout(timer);
    waiting.current = null;
    await saveColors(current => ({ ...current, ...colors }));
    // Whatever was picked meanwhile waits for a save of its own.
    if (!waiting.current) setPicked({});
  }, []);

  const pick = useCallback(
    (name: string, color: string) => {
      clearTimeout(waiting.current?.timer);
      const colors = { ...waiting.current?.colors, [name]: color };
      waiting.current = { colors, timer: setTimeout(() => void save(), restMs) };
      setPicked(colors);
    },
    [save],
  );

  // Whoever leaves the page at once has chosen all the same.
  useBeforeLeaving(() => void save());

  return [Object.keys(picked).length > 0 ? { ...stored, ...picked } : stored, pick];
}
