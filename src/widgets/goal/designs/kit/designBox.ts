import { createContext, useContext } from 'react';

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface Spot {
  x: number;
  y: number;
}

/** The size of the drawing that layers lie on. */
export const DesignBoxContext = createContext({ w: 0, h: 0 });

/** A share of the drawing in percent; 0 where there is none. */
function percentOf(part: number, whole: number): number {
  const percent = Math.round((part / whole) * 100_000) / 1000;
  return Number.isFinite(percent) ? percent : 0;
}

/** Places of the drawing as its layers take them. */
export function useDesignBox() {
  const { w, h } = useContext(DesignBoxContext);
  return {
    across: (x: number) => `${percentOf(x, w)}%`,
    down: (y: number) => `${percentOf(y, h)}%`,
  };
}
