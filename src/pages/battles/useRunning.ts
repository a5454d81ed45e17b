import { useState } from 'react';

/** Which of several buttons waits for its answer. */
export function useRunning() {
  const [running, setRunning] = useState('');
  return {
    running,
    async run(key: string, action: () => Promise<unknown>): Promise<void> {
      setRunning(key);
      await action();
      // Another one may have been pressed since.
      setRunning(now => (now === key ? '' : now));
    },
  };
}
