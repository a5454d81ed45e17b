import type { AutomationRule } from '@/core/model/automations/automations';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { Clock } from '../contract';

/** A wheel may give another spin a few times in a row, and a viewer may repeat what the bot says. */
const mostInARow = 10;
/** What comes later is no longer in a row. But spins wait for each other, and each takes its time. */
const rowMs = 120_000;
const forgetEveryMs = 600_000;
/** The bot's page tries for up to a minute, and a busy room tells of a message some seconds later. */
const echoMs = 120_000;
const mostTexts = 100;

export interface Circles {
  /** A rule writes this into the chat. */
  writes(text: string): void;
  /** False when the rule writes, and what it hears is again and again what rules have written. */
  mayAnswer(rule: AutomationRule, event: LiveEvent): boolean;
  /** False when the rule spins the wheel that sets it off, again and again. */
  maySpin(rule: AutomationRule, viewer: LiveUser | null): boolean;
}

/**
 * Ends what would go on for ever: a rule that writes into the chat and hears itself, or one that spins the wheel on which
 * it stands. The road knows most messages of the chat bot, but not those that the live room has cut or censored.
 */
export function watchCircles(clock: Clock): Circles {
  const rows = new Map<string, { count: number; at: number }>();
  let written: { text: string; at: number }[] = [];
  clock.every(forgetEveryMs, () => {
    for (const [key, { at }] of rows) if (clock.steady() - at > forgetEveryMs) rows.delete(key);
  });
  function count(key: string): boolean {
    const last = rows.get(key);
    const known = last && clock.steady() - last.at <= rowMs ? last.count : 0;
    rows.set(key, { count: Math.min(known, mostInARow) + 1, at: clock.steady() });
    return known < mostInARow;
  }

  return {
    writes(text) {
      written = [{ text, at: clock.steady() }, ...written.slice(0, mostTexts - 1)];
    },
    mayAnswer(rule, event) {
      if (event.type !== 'chat' || !rule.actions.some(({ type }) => type === 'chat')) return true;
      const key = `${rule.id} ${viewerKey(event.user)}`;
      const isEcho = ({ text, at }: { text: string; at: number }) =>
        clock.steady() - at < echoMs && resembles(event.text, text);
      if (written.some(isEcho)) return count(key);
      rows.delete(key);
      return true;
    },
    maySpin(rule, viewer) {
      if (!rule.actions.some(({ type }) => type === 'wheel')) return true;
      const key = `${rule.id} spin ${viewer ? viewerKey(viewer) : ''}`;
      return count(key);
    },
  };
}

/** Whether most of what was written may well be this text, with some of it cut off or under asterisks. */
function resembles(said: string, text: string): boolean {
  const words = said.toLowerCase().split(/\s+/).filter(Boolean);
  const known = new Set(text.toLowerCase().split(/\s+/));
  return said.length * 2 >= text.length && words.filter(word => known.has(word)).length * 2 >= words.length;
}
