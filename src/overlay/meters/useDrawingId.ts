import { useId } from 'react';

/** A name for the gradients and clip shapes of one drawing: others like it stand on the same page in other colours. */
export const useDrawingId = (prefix: string): string => prefix + useId().replace(/[^a-z\d]/gi, '');
