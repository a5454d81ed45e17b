/** Raised on the window when a page that may only watch is asked to change something. */
export const viewOnlyEvent = 'tavro:view-only';

/** No page that this program serves is for watching only. */
export const isViewOnly = (): boolean => false;

/** Would hold back error notices right after an action elsewhere; on this computer none is ever held back. */
export const recentlyActed = (): boolean => false;
