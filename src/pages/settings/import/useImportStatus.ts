import { useEffect, useRef, useState } from 'react';
import { api } from '@/core/host/api';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { ImportStatus } from '@/core/model/service/tikfinityImport';

/** How the import stands, also one that was begun before the page was opened. */
export function useImportStatus(client: LiveClient): [ImportStatus | null, () => void] {
  const [status, setStatus] = useState<ImportStatus | null>(null);
  const told = useRef(0);
  useEffect(
    () =>
      client.onMessage(message => {
        if (message.t !== 'import') return;
        told.current++;
        setStatus(message.status);
      }),
    [client],
  );

  const online = useLive(client, state => state.online);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a program that was started again runs no import any more
  useEffect(() => {
    const before = told.current;
    void api.importStatus().then(answer => {
      // A message that came meanwhile is newer.
      if (answer && told.current === before)
        setStatus(shown => (answer.phase !== 'idle' || isRunning(shown) ? answer : shown));
    });
  }, [online]);
  return [status, () => setStatus(null)];
}

export const isRunning = (status: ImportStatus | null): boolean =>
  status?.phase === 'media' || status?.phase === 'saving';
