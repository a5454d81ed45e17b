import type { FocusEvent } from 'react';

/**
 * For fields that save when they are left: whether it is the whole page that was left, for another window. The field
 * remains the active one then, and goes on when the streamer comes back.
 */
export const isPageLeft = ({ currentTarget }: FocusEvent): boolean =>
  document.activeElement === currentTarget;
