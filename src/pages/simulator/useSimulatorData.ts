import { useEffect, useState } from 'react';
import { readHost } from '@/core/host/hostRequest';
import type { AppData } from '@/core/model/data/appData';

/** The application data that the page was given; without any, what the host answers, asked anew with every visit. */
export function useSimulatorData(given: AppData | undefined): AppData | undefined {
  const [read, setRead] = useState<AppData>();
  const isGiven = given !== undefined;
  useEffect(() => {
    if (isGiven) return;
    let open = true;
    const load = async () => {
      const data = await readHost('/api/data');
      if (open && Array.isArray(data.automations)) setRead(data as unknown as AppData);
    };
    void load();
    window.addEventListener('focus', load);
    return () => {
      open = false;
      window.removeEventListener('focus', load);
    };
  }, [isGiven]);
  return given ?? read;
}
