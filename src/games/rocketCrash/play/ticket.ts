import { withoutEmojisBehind } from '@/core/model/chat/chatRules';
import { plainSigns, withoutGroups } from '@/core/model/chat/typedText';

/** What a viewer writes behind the command to board. */
export interface Ticket {
  /** Null for the usual one. */
  bet: number | null;
  /** The multiplier to jump at; 0 for none. */
  auto: number;
}

/** Many languages write "1,5"; "1,0" may be a bet that was cut short. */
const amount = /^([x×]?)(\d{1,8}(?:\.\d{1,2}|,[1-9]\d?)?)([x×]?)$/i;

/**
 * "100" is a bet, "2x" and "1.5" say when to jump, "100 2" says both. Null when a number in it can't be read: nobody
 * should fly with another bet than the one they wrote.
 */
export function readTicket(params: string): Ticket | null {
  const ticket: Ticket = { bet: null, auto: 0 };
  for (const word of withoutGroups(plainSigns(params))
    .split(' ')
    .filter(each => /\d/.test(each))) {
    const [, before, digits, behind] = amount.exec(withoutEmojisBehind(word).replace(/!+$/, '')) ?? [];
    if (!digits) return null;
    const value = Number(digits.replace(',', '.'));
    if (before || behind || ticket.bet !== null || !Number.isInteger(value)) ticket.auto = value;
    else ticket.bet = value;
  }
  return ticket.auto > 1 ? ticket : { ...ticket, auto: 0 };
}
