import { clampNumber } from '@/core/model/text/format';

export const usualRows = 5;
export const mostRows = 8;

/** How many bids the overlay lists; 0 is what older versions stored for the usual number. */
export const listedRows = (rows: unknown): number =>
  clampNumber(typeof rows === 'number' && rows !== 0 ? rows : undefined, usualRows, 1, mostRows);
