/** How the train comes and goes while the streamer chose nothing else. */
export const hypeTransition = { in: 'slideUp', out: 'slideDown' } as const;
