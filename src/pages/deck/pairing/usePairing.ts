import { useCallback, useEffect, useRef, useState } from 'react';
import { isAway } from '@/core/desktop/desktop';
import { sendHost } from '@/core/host/hostRequest';

export interface PairingInfo {
  key: string;
  /** Each opens the deck on a phone that is in the same network as the address of the same place. */
  urls: string[];
  addresses: string[];
  /** Phones can come in. */
  open: boolean;
  /** Why they can't. */
  error?: string;
}

/** The door opens within a moment after the switch. */
const secondMs = 600;
const pauseMs = 5000;

async function deckRequest(path: string, method: 'GET' | 'POST' = 'GET'): Promise<PairingInfo | null> {
  const answer = await sendHost<PairingInfo>(path, { method });
  return answer.ok ? (answer as PairingInfo) : null;
}

/** Asks again and again how phones find the deck: the computer may join another network. */
export function usePairing(enabled: boolean) {
  const [info, setInfo] = useState<PairingInfo | null>(null);
  /** The last request had no answer. */
  const [down, setDown] = useState(false);
  const take = useCallback((answer: PairingInfo | null) => {
    setDown(answer === null);
    if (answer) setInfo(answer);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the switch opens and closes the door
  useEffect(() => {
    let isLeft = false;
    const ask = async () => {
      const answer = await deckRequest('/api/deck/info');
      if (!isLeft) take(answer);
    };
    void ask();
    const second = setTimeout(() => void ask(), secondMs);
    const others = setInterval(() => isAway() || void ask(), pauseMs);
    return () => {
      isLeft = true;
      clearTimeout(second);
      clearInterval(others);
    };
  }, [enabled, take]);

  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  /** Replaces the key, and answers whether it did. */
  const renew = useCallback(async () => {
    const answer = await deckRequest('/api/deck/key', 'POST');
    if (isThere.current) take(answer);
    return answer !== null;
  }, [take]);

  return { info, down, renew };
}
