import { useEffect, useRef, useState } from 'react';

export interface PlayedSounds {
  /** The newest press of each sound that is shown as playing; every press has a number of its own. */
  presses: ReadonlyMap<string, number>;
  begin(file: string, ms: number): void;
}

/** What the stream hears at the moment. The host doesn't tell when a sound ends, so its length does. */
export function usePlayedSounds(): PlayedSounds {
  const [presses, setPresses] = useState<ReadonlyMap<string, number>>(new Map());
  const lastPress = useRef(0);
  const [ends] = useState(() => new Map<string, ReturnType<typeof setTimeout>>());
  useEffect(() => () => ends.forEach(clearTimeout), [ends]);

  const end = (file: string) =>
    setPresses(current => new Map([...current].filter(([playing]) => playing !== file)));
  return {
    presses,
    begin(file, ms) {
      const press = ++lastPress.current;
      setPresses(current => new Map(current).set(file, press));
      clearTimeout(ends.get(file));
      ends.set(
        file,
        setTimeout(() => end(file), ms),
      );
    },
  };
}
