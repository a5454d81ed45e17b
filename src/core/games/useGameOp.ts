import { useRef, useState } from 'react';
import { toast } from '../kit/toast';
import { gameOpErrorText, sendGameOp } from './gameOps';

export interface GameOpRunner {
  /** An operation is under way. */
  busy: boolean;
  /** Answers whether it was done. While another one is under way nothing is sent. */
  run(op: string, body?: object, successText?: string): Promise<boolean>;
}

/** Runs the operations of one card, one at a time, and tells the streamer how each went. */
export function useGameOp(game: string): GameOpRunner {
  const [busy, setBusy] = useState(false);
  // The second click of a quick pair comes before the page is drawn again.
  const running = useRef(false);

  return {
    busy,
    async run(op, body, successText) {
      if (running.current) return false;
      running.current = true;
      setBusy(true);
      const { ok, message } = await sendGameOp(game, op, body);
      running.current = false;
      setBusy(false);
      if (!ok) toast.error(gameOpErrorText(message));
      else if (successText) toast(successText);
      return ok;
    },
  };
}
