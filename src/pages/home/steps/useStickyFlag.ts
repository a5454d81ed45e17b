import { useEffect, useState } from 'react';
import { readFlag, writeFlag } from '@/core/browser/localFlag';

/** True from the first time that it was true, also after the page was closed. */
export function useStickyFlag(key: string, now: boolean): boolean {
  const [seen, setSeen] = useState(() => readFlag(key));
  useEffect(() => {
    if (!now || seen) return;
    writeFlag(key, true);
    setSeen(true);
  }, [key, now, seen]);
  return now || seen;
}
