import type { ReactNode } from 'react';
import './party.css';

/** What viewers write in the chat, just as they should write it. */
export function ChatKey({ children }: { children: ReactNode }) {
  return (
    <b className="pk-key" dir="ltr">
      {/* A command in Hebrew runs as it is typed, with its sign first and its number last. */}
      <bdi>{children}</bdi>
    </b>
  );
}
