import { useRef, useState } from 'react';
import { toast } from '../kit/windows/toast';
import type { OperationResult } from '../model/data/result';
import { gameErrorText } from '../model/games/gameErrors';
import { gameOpErrorText, sendGameOp } from './gameOps';

export interface GameOpRunner {
  /** An operation of `run` is under way. */
  busy: boolean;
  /** Which one, for the button that shows it. */
  running: string | null;
  /**
   * For buttons: tells the streamer how it went, and answers whether it was done. While another one is under way
   * nothing is sent.
   */
  run(op: string, body?: object, successText?: string): Promise<boolean>;
  /**
   * For forms, which tell it themselves: `useDraft(rules, next => game.ask('config', next))`. A failure comes in words; the
   * draft shows them when it is told to: `draft.save({ failure: reason => reason! })`.
   */
  ask(op: string, body?: object): Promise<OperationResult>;
}

/**
 * How a card asks the host for something in its game, by the game's path or kind. `failureText` is for cards with words
 * of their own for failures; a reason that the host gives in words comes before it. A function words them all.
 */
export function useGameOp(game: string, failureText?: string | ((message?: string) => string)): GameOpRunner {
  const [running, setRunning] = useState<string | null>(null);
  // The second click of a quick pair comes before the page is drawn again.
  const isBusy = useRef(false);

  async function ask(op: string, body?: object): Promise<OperationResult> {
    const { ok, message } = await sendGameOp(game, op, body);
    if (ok) return { ok, message };
    if (typeof failureText === 'function') return { ok, message: failureText(message) };
    return { ok, message: gameErrorText(message) ?? failureText ?? gameOpErrorText(message) };
  }

  return {
    busy: running !== null,
    running,
    ask,
    async run(op, body, successText) {
      if (isBusy.current) return false;
      isBusy.current = true;
      setRunning(op);
      const { ok, message = '' } = await ask(op, body);
      isBusy.current = false;
      setRunning(null);
      if (!ok) toast.error(message);
      // It is done, but not as the streamer thinks.
      else if (message) toast(message, { kind: 'info' });
      else if (successText) toast(successText);
      return ok;
    },
  };
}
