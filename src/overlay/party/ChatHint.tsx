import type { ReactNode } from 'react';
import { Dotted } from './Dotted';
import './party.css';

/** Tells viewers what to write, in words and `ChatKey`s. */
export function ChatHint({ children }: { children: ReactNode }) {
  return (
    // The stage may run against the language.
    <p className="pk-hint" dir="auto">
      <svg viewBox="0 0 18 18" aria-hidden="true">
        <path d="M4 2h10a3 3 0 0 1 3 3v5.5a3 3 0 0 1-3 3H9L5 17v-3.5H4a3 3 0 0 1-3-3V5a3 3 0 0 1 3-3z" />
        <path d="M5 6.4h8M5 9.4h5" />
      </svg>{' '}
      <Dotted>{children}</Dotted>
    </p>
  );
}
