import { useEffect, useState } from 'react';
import { readHost } from '@/core/host/hostRequest';
import { isAnimId } from './rules';

interface FoundAnim {
  id: string;
  /** Chosen by the streamer for this gift. */
  manual: boolean;
}

interface Lookup {
  at: number;
  found: boolean;
  answer: Promise<FoundAnim | null>;
}

const foundMs = 300_000;
/** An animation is learned when somebody sends the gift, so what was missing may soon be there. */
const missedMs = 60_000;
const longestName = 80;

const lookups = new Map<string, Lookup>();

function lookUp(gift: string, any: boolean): Promise<FoundAnim | null> {
  const query = new URLSearchParams({ gift: gift.slice(0, longestName), ...(any && { any: '1' }) });
  const path = `/api/gift-anim/lookup?${query}`;
  const known = lookups.get(path);
  if (known && Date.now() - known.at < (known.found ? foundMs : missedMs)) return known.answer;

  const lookup: Lookup = {
    at: Date.now(),
    found: false,
    answer: readHost(path, { cache: 'no-store' }).then(({ md5, manual }) => {
      lookup.found = isAnimId(md5);
      return isAnimId(md5) ? { id: md5, manual: manual === true } : null;
    }),
  };
  lookups.set(path, lookup);
  return lookup.answer;
}

function useFoundAnim(gift: string, enabled: boolean, any: boolean): FoundAnim | null {
  const asked = enabled && gift ? `${any}|${gift}` : '';
  const [answer, setAnswer] = useState<{ asked: string; found: FoundAnim | null } | null>(null);
  useEffect(() => {
    if (!asked) return;
    let wanted = true;
    void lookUp(gift, any).then(found => {
      if (wanted) setAnswer({ asked, found });
    });
    return () => {
      wanted = false;
    };
  }, [asked, gift, any]);
  // The answer for another gift is none for this one.
  return asked && answer?.asked === asked ? answer.found : null;
}

/** The animation of a gift that is known by its name; with `any` another one stands in where it has none. */
export const useGiftAnimId = (gift: string, enabled: boolean, any = false): string | null =>
  useFoundAnim(gift, enabled, any)?.id ?? null;

/** Only the animation that the streamer chose for the gift. */
export function useManualGiftAnimId(gift: string, enabled: boolean): string | null {
  const found = useFoundAnim(gift, enabled, false);
  return found?.manual ? found.id : null;
}
