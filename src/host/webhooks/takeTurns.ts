import type { OperationResult } from '@/core/model/data/result';
import type { HostContext } from '../contract';

/** Each takes a socket, and one silent address could otherwise take them all from the pages. */
const mostAtOnce = 100;
/** In a shower of gifts each of them may set off several rules, all in one moment. */
const mostWaiting = 1000;
/** What comes later no longer fits what is seen on the stream. */
const longestWaitMs = 5000;

type Turn = 'come' | 'missed' | 'unwanted';

/** Lets requests wait a moment for their turn while too many others are under way. */
export function takeTurns({ clock, stopping, refuse }: Pick<HostContext, 'clock' | 'stopping' | 'refuse'>) {
  let open = 0;
  const waiting = new Set<(turn: Turn) => void>();
  stopping.onStop(() => {
    for (const end of waiting) end('unwanted');
  });

  const nextTurn = () =>
    new Promise<Turn>(resolve => {
      const end = (turn: Turn) => {
        cancel();
        waiting.delete(end);
        resolve(turn);
      };
      const cancel = clock.after(longestWaitMs, () => end('missed'));
      waiting.add(end);
      if (waiting.size > mostWaiting) end('missed');
    });

  return async (send: () => Promise<OperationResult>): Promise<OperationResult> => {
    const turn = open < mostAtOnce ? 'come' : await nextTurn();
    if (turn === 'missed') return refuse('יותר מדי פניות מחכות לתשובה מהשרת, אז הפנייה הזו לא נשלחה.');
    if (turn === 'unwanted') return { ok: true };
    open++;
    try {
      return await send();
    } finally {
      open--;
      const [next] = waiting;
      next?.('come');
    }
  };
}
