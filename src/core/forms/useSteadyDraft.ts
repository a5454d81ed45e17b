import { useMemo } from 'react';
import type { Draft } from './useDraft';

/**
 * The same draft as long as nothing in it changes. A form that is `memo` and takes it stands still while figures of the
 * stream move beside it.
 */
export function useSteadyDraft<OneDraft extends Pick<Draft<object>, 'value' | 'dirty' | 'busy'>>(
  draft: OneDraft,
): OneDraft {
  const { value, dirty, busy } = draft;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what it can do is the same in every drawing
  return useMemo(() => draft, [value, dirty, busy]);
}
