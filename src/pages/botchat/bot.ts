import { useEffect, useState } from 'react';
import { type BotBridge, botBridge } from '@/core/desktop/desktop';
import { entryList } from '@/core/forms/entryList';
import type { AutomationRule } from '@/core/model/automations/automations';
import { saveSection } from '@/core/saving/sectionSaver';

export interface BotStatus {
  loggedIn: boolean;
  sending: boolean;
  queued: number;
  /** From the application, in Hebrew. */
  message: string;
}

function readStatus(report: unknown): BotStatus {
  const { loggedIn, sending, queued, message } = (report ?? {}) as Record<string, unknown>;
  return {
    loggedIn: loggedIn === true,
    sending: sending === true,
    queued: Number(queued) || 0,
    message: typeof message === 'string' ? message : '',
  };
}

/** The bot of the application's own window, and how it stands; null where there is none, or nothing is known yet. */
export function useBot(): { bot: BotBridge | null; status: BotStatus | null } {
  const [bot] = useState(botBridge);
  const [status, setStatus] = useState<BotStatus | null>(null);
  useEffect(() => {
    if (!bot) return;
    let reported = false;
    const stop = bot.onStatus(report => {
      reported = true;
      setStatus(readStatus(report));
    });
    // An answer that comes after a report is older than it.
    bot.status().then(
      answer => reported || setStatus(readStatus(answer)),
      () => {},
    );
    return () => {
      reported = true;
      stop();
    };
  }, [bot]);
  return { bot, status };
}

export const botRules = entryList<AutomationRule>(
  change => saveSection('automations', change, { atOnce: true }),
  { newest: 'last' },
);

/** What the bot writes when the rule runs; null for a rule that leaves the chat alone. */
export const chatTextOf = ({ actions }: AutomationRule): string | null =>
  actions.find(({ type }) => type === 'chat')?.text ?? null;
