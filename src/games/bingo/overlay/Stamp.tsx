import type { ReactNode } from 'react';

/** What marks a cell, in the manner of the design. The newest one comes down on the card. */
export const Stamp = ({ theme, isNew }: { theme: string; isNew: boolean }) => (
  <svg className="bg-stamp" viewBox="0 0 40 40" data-new={isNew ? '' : undefined} aria-hidden="true">
    {drawings[theme] ?? drawings.neon}
  </svg>
);

const drawings: Record<string, ReactNode> = {
  neon: (
    <>
      <circle cx="20" cy="20" r="16" />
      <path className="bg-stamp-mark" d="m12.5 20.5 5 5 10-11" />
    </>
  ),
  // Ink that has taken unevenly.
  paper: (
    <>
      <path d="M20 3.500c9.400-.4 16.800 7 16.5 16.300C36.300 29.300 29.200 36.700 20 36.5 10.600 36.300 3.600 29 3.600 19.900 3.600 10.900 10.900 3.900 20 3.500z" />
      <path className="bg-stamp-mark" d="m12 11.5 16.5 17M28.5 11 11.5 29" />
    </>
  ),
  candy: (
    <>
      <path
        className="bg-stamp-fill"
        d="M20 35S4 26.5 4 15.200C4 9.700 8 6 12.5 6c3.200 0 6 1.700 7.5 4.500C21.5 7.700 24.300 6 27.5 6 32 6 36 9.700 36 15.200 36 26.5 20 35 20 35z"
      />
      <path className="bg-stamp-shine" d="M9 15.500c0-3 1.600-5 4-5.300" />
    </>
  ),
};
