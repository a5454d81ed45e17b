import type { ReactNode } from 'react';

/** Fills the screen while there is no deck to show. */
export const PadNotice = ({ title, children }: { title: string; children: ReactNode }) => (
  <main className="pad-notice">
    <img src="/pad/icon-192.png" alt="" width={84} height={84} />
    <h1>{title}</h1>
    <p>{children}</p>
  </main>
);
