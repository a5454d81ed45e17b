const medals = ['gold', 'silver', 'bronze'] as const;

/** Of a place, counted from 0. */
export const medalOf = (index: number): (typeof medals)[number] | undefined => medals[index];
