import { createHash, createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Secrets } from '../contract';

const name = 'deck.key';

/** Lets a phone in that has scanned it. */
export interface DeckKey {
  /** Made when it is first asked for. */
  current(): string;
  /** From now on the old one opens nothing. */
  renew(): void;
  fits(given: unknown): boolean;
  /** What only somebody who has the key can have been told about the text. */
  sign(text: string): string;
}

export function keepKey(secrets: Secrets): DeckKey {
  const renew = () => secrets.set(name, randomBytes(18).toString('base64url'));
  const current = () => {
    if (!secrets.get(name)) renew();
    return secrets.get(name);
  };
  return {
    current,
    renew,
    fits: given => typeof given === 'string' && isSame(given, current()),
    sign: text => createHmac('sha256', current()).update(text).digest('base64url'),
  };
}

/** Takes as long for a guess that is nearly right as for any other. */
export const isSame = (one: string, other: string): boolean => timingSafeEqual(digest(one), digest(other));

const digest = (text: string) => createHash('sha256').update(text).digest();
