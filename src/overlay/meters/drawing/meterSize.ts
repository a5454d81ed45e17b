import { createContext } from 'react';

export interface MeterSize {
  w: number;
  h: number;
}

/** The size that the meter around is drawn for. */
export const MeterSizeContext = createContext<MeterSize>({ w: 1, h: 1 });
