import { createContext } from 'react';
import type { LikeBurst } from '@/core/model/events/events';
import { notify } from '@/core/notify';

type Listener = (likes: LikeBurst[]) => void;

/**
 * Brings each batch of likes from the stage to its like fountains. Likes come far too often to go through
 * properties: nothing on the stage is drawn anew for them.
 */
export class LikesEmitter {
  readonly #listeners = new Set<Listener>();

  subscribe = (listener: Listener): (() => void) => {
    this.#listeners.add(listener);
    return () => {
      this.#listeners.delete(listener);
    };
  };

  emit = (likes: LikeBurst[]): void => notify(this.#listeners, likes);
}

/** Without a stage around a view, no likes ever come. */
export const likesContext = createContext<Pick<LikesEmitter, 'subscribe' | 'emit'>>({
  subscribe: () => () => {},
  emit: () => {},
});
