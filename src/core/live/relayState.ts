import { useSyncExternalStore } from 'react';

/** How the page stands with the computer that it controls through the maker's relay. */
export interface RemoteState {
  state: 'connecting' | 'online' | 'offline' | 'logged-out' | 'kicked' | 'replaced';
  /** The application's version on that computer. */
  version: string;
  origin: string;
}

let remote: RemoteState = { state: 'connecting', version: '', origin: '' };
const subscribers = new Set<() => void>();

export const getRemoteState = (): RemoteState => remote;

export function setRemoteState(change: Partial<RemoteState>): void {
  const next = { ...remote, ...change };
  if (next.state === remote.state && next.version === remote.version && next.origin === remote.origin) return;
  remote = next;
  for (const subscriber of [...subscribers]) subscriber();
}

function subscribeRemoteState(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  return () => subscribers.delete(subscriber);
}

/** Waits for the dashboard on the maker's web site, which will tell with it whether the streamer's computer is there. */
export const useRemoteState = (): RemoteState => useSyncExternalStore(subscribeRemoteState, getRemoteState);
