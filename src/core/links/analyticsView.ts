export const analyticsViews = ['story', 'data'] as const;
export type AnalyticsView = (typeof analyticsViews)[number];

/** Where the browser remembers which half of the analytics page was looked at last. */
export const analyticsViewKey = 'tavro-desk.analytics.view';
