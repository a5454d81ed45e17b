import { useEffect, useRef } from 'react';
import { toast } from '@/core/kit/windows/toast';
import type { GiveawayState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';

/** Announces those who win while the page is there, whichever window has drawn them. */
export function useWinnerNews(winners: GiveawayState['winners']): void {
  const seen = useRef(winners.length);
  useEffect(() => {
    const fresh = winners.slice(seen.current).map(({ name }) => name);
    seen.current = winners.length;
    if (fresh.length === 0) return;
    toast(`${fresh.length > 1 ? translate('הזוכים') : translate('הזוכה')}: ${withCommas(fresh)}`);
  }, [winners]);
}
