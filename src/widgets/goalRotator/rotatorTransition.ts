/** How goals give way to one another while the streamer chose nothing else. */
export const rotatorTransition = { in: 'slideUp', out: 'fadeScaleOut' } as const;
