import type { HostMessage } from '@/core/model/live/live';

type Listener = (message: HostMessage) => void;

/** Stands in for the live client of a stage that only a preview talks to. */
export class PreviewBus {
  private readonly listeners = new Set<Listener>();

  onMessage = (listener: Listener): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  send(message: HostMessage): void {
    for (const listener of [...this.listeners]) listener(message);
  }
}
