import type { ReactNode } from 'react';
import { createPageStore } from '../pageStore';

export interface ConfirmOptions {
  title: string;
  body?: ReactNode;
  /** What the streamer agrees to, as a verb: "delete" says more than "yes". */
  confirmLabel?: string;
  cancelLabel?: string;
  /** Only tells something: there is nothing to decline. */
  notice?: boolean;
  /** Something will be gone: the button says so and the keyboard rests on cancel. */
  danger?: boolean;
}

export interface PendingConfirm extends ConfirmOptions {
  id: number;
  answer: (yes: boolean) => void;
}

export const pendingConfirm = createPageStore<PendingConfirm | null>(null);
let lastId = 0;

/** Asks a yes-or-no question and answers true only when the streamer said yes. */
export function confirm(options: ConfirmOptions): Promise<boolean> {
  // There is room for one question: the one it pushes aside counts as declined.
  pendingConfirm.get()?.answer(false);
  return new Promise(resolve => {
    const question: PendingConfirm = {
      ...options,
      id: ++lastId,
      answer: yes => {
        if (pendingConfirm.get() !== question) return;
        pendingConfirm.set(null);
        resolve(yes);
      },
    };
    pendingConfirm.set(question);
  });
}
