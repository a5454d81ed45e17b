import { useState } from 'react';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { explainNothingFired } from '@/core/model/automations/explainFiring';
import type { AppData } from '@/core/model/data/appData';
import type { EventOutcome } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';
import type { SimEvent } from '../simEvent';

export interface SimulatorLogEntry {
  id: number;
  at: number;
  body: SimEvent;
  result: EventOutcome;
  /** Why nothing has been set off; empty where something was. */
  reasons: string[];
}

const SIM_LOG_LIMIT = 30;

/** Goes on for as long as the dashboard is open. */
let nextId = 0;

export const hasFiredNothing = ({ automations, vips, games }: EventOutcome): boolean =>
  automations.length + vips.length + games.length === 0;

export interface SimulatorLog {
  /** Newest first. */
  entries: readonly SimulatorLogEntry[];
  /** An event is on its way; no other one is sent meanwhile. */
  busy: boolean;
  send(event: SimEvent): Promise<void>;
  clear(): void;
}

/** Sends events to the host and keeps what each one has set off. */
export function useSimulatorLog(data: AppData | undefined): SimulatorLog {
  const [entries, setEntries] = useState<readonly SimulatorLogEntry[]>([]);
  const [busy, setBusy] = useState(false);
  return {
    entries,
    busy,
    async send(body) {
      if (busy) return;
      setBusy(true);
      const { ok, result } = await api.simulate(body);
      setBusy(false);
      if (!ok || !result) {
        toast.error(translate('השליחה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.'));
        return;
      }
      const reasons = data && hasFiredNothing(result) ? explainNothingFired(body, data) : [];
      const entry = { id: nextId++, at: Date.now(), body, result, reasons };
      setEntries(current => [entry, ...current].slice(0, SIM_LOG_LIMIT));
    },
    clear: () => setEntries([]),
  };
}
