import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { seatedViewer, type ThroneState, type ThroneViewer } from '../rules';

interface CrownPass {
  /** The number of the handover. */
  key: number;
  from: ThroneViewer | null;
  to: ThroneViewer | null;
}

const handoverBannerMs = 2200;

/** The change of king that is celebrated just now. One that an overlay finds as it opens is no news. */
export function useCrownPass(throne: ThroneState | null): CrownPass | null {
  const [pass, setPass] = useState<CrownPass | null>(null);
  const count = throne?.handover ?? 0;
  const seen = useRef(count);

  // Before the paint: the new king must not sit there already when his entrance begins.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rest of the state changes with every gift
  useLayoutEffect(() => {
    const isNew = count > seen.current;
    seen.current = count;
    if (isNew && throne) setPass({ key: count, from: throne.dethroned, to: throne.king });
  }, [count]);

  useEffect(() => {
    if (!pass) return;
    const timer = setTimeout(() => setPass(null), handoverBannerMs);
    return () => clearTimeout(timer);
  }, [pass]);
  // A throne that is cleared meanwhile has nobody to celebrate.
  return throne && seatedViewer(throne) ? pass : null;
}
