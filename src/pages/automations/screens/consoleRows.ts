import type { AutomationRule } from '@/core/model/automations/automations';
import { isScreenAction } from '@/core/model/automations/rule';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import type { FeedItem, LiveEvent } from '@/core/model/events/events';
import { withoutCount } from '@/core/model/events/eventText';

type ViewerEvent = Exclude<LiveEvent, { type: 'viewers' }>;

export interface ConsoleRow {
  /** Of the feed's item, by which it is shown once more. */
  id: number;
  at: number;
  event: ViewerEvent;
  /** The rules that it ran, the first one apart. */
  rule: string;
  more: number;
  /** The action screen on which the first rule shows something; null for none. */
  screen: number | null;
  /** Nobody gets points twice, say: of some events nothing can be shown again. */
  again: boolean;
}

const mostRows = 40;

/** The newest events that ran rules, newest first; with a search, those of the viewers that it fits. */
export function consoleRows(
  feed: readonly FeedItem[],
  rules: readonly AutomationRule[],
  search: string,
): ConsoleRow[] {
  const query = search.trim().replace(/^@/, '').toLowerCase();
  const rows: ConsoleRow[] = [];
  for (const { id, at, event, fired, again = false } of feed) {
    // An item may come without the record, and has then set nothing off.
    const [rule, ...more] = fired?.automations ?? [];
    if (rule === undefined || event.type === 'viewers') continue;
    if (!`${event.user.id} ${event.user.name}`.toLowerCase().includes(query)) continue;
    rows.push({ id, at, event, rule, more: more.length, screen: screenOf(rule, rules), again });
    if (rows.length === mostRows) break;
  }
  return rows;
}

function screenOf(title: string, rules: readonly AutomationRule[]): number | null {
  const find = (name: string) => rules.find(rule => ruleTitle(rule) === name);
  const step = (find(title) ?? find(withoutCount(title)))?.actions.find(isScreenAction);
  return step ? step.screen || 1 : null;
}
