/** What phones show as a story, in pixels. */
export const storySize = { width: 1080, height: 1920 } as const;
