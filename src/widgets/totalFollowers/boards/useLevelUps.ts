import { useEffect, useRef, useState } from 'react';
import { isPageHidden } from '@/core/time/pageHidden';

export interface LevelUp {
  id: number;
  /** The count that reached the new level. */
  value: number;
}

const labelMs = 2600;

/** The latest times that the level rose, two at most, each for as long as it is told. */
export function useLevelUps(level: number, value: number): readonly LevelUp[] {
  const [levelUps, setLevelUps] = useState<readonly LevelUp[]>([]);
  const last = useRef({ level, id: 0 });
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another level counts, at whichever value
  useEffect(() => {
    const hasRisen = level > last.current.level;
    last.current.level = level;
    if (!hasRisen || isPageHidden()) return;
    const levelUp = { id: ++last.current.id, value };
    setLevelUps(known => [...known.slice(-1), levelUp]);
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      setLevelUps(known => known.filter(each => each !== levelUp));
    }, labelMs);
    timers.current.add(timer);
  }, [level]);

  useEffect(() => {
    const started = timers.current;
    return () => {
      for (const timer of started) clearTimeout(timer);
    };
  }, []);
  return levelUps;
}
