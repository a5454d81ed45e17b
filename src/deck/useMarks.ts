import { useCallback, useEffect, useRef, useState } from 'react';

/** How the last press of a button is doing. */
export type Mark = 'busy' | 'ok' | 'err';

export type Marks = Readonly<Record<string, Mark | undefined>>;

const resultMs = 900;

/** The marks of the buttons, by their ids. How a press went is shown for a moment; one under way stays marked. */
export function useMarks(): [Marks, (id: string, mark: Mark) => void] {
  const [marks, setMarks] = useState<Marks>({});
  const timers = useRef(new Map<string, ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const all = timers.current;
    return () => {
      for (const timer of all.values()) clearTimeout(timer);
    };
  }, []);

  const setMark = useCallback((id: string, mark: Mark) => {
    clearTimeout(timers.current.get(id));
    setMarks(current => ({ ...current, [id]: mark }));
    if (mark === 'busy') return;
    const remove = () => setMarks(({ [id]: _, ...others }) => others);
    timers.current.set(id, setTimeout(remove, resultMs));
  }, []);
  return [marks, setMark];
}
