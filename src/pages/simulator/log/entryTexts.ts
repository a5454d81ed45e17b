/*
 * Builds the two texts that head a log entry: the title of an event other than chat, and the line
 * about its sender. Both are derived from the event alone. Parts that read from left to right,
 * such as a handle or a gift with its count, are isolated so that they keep their order within
 * Hebrew.
 */
import type { LiveUser } from '@/core/model/events/events';
import { eventKindInfo } from '@/core/model/events/eventText';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { coinsText } from '../coinsText';
import type { SimEvent } from '../simEvent';

/** Of a message it is the message itself. */
export function entryTitle(event: Exclude<SimEvent, { type: 'chat' }>): string {
  const { label } = eventKindInfo()[event.type];
  switch (event.type) {
    case 'gift': {
      const { gift, count, coins } = event;
      // The event holds the value of one gift, so the total is worked out here: 3 gifts of 5 coins
      // show 15.
      return [label, isolateLtr(`${gift} ×${count}`), coinsText(coins * count)].join(' · ');
    }
    case 'like':
      return [label, translate('{0} לייקים', formatHe(event.count))].join(' · ');
    default:
      // Nothing else belongs to these events.
      return label;
  }
}

export function senderText({ type, user }: SimEvent): string {
  const sender = [isolateLtr(`@${user.id}`), rolesText(user)] as const;
  return type === 'chat'
    ? translate('הודעה בצ׳אט · בתור {0} · {1}', ...sender)
    : translate('בתור {0} · {1}', ...sender);
}

/**
 * A role that is missing or false leaves a non-string behind, which the filter drops. A missing
 * team level counts as 0.
 */
function rolesText({ follower, subscriber, moderator, teamLevel = 0 }: LiveUser): string {
  const roles = [
    follower && translate('עוקב'),
    subscriber && translate('מנוי'),
    moderator && translate('מנחה'),
    teamLevel > 0 && translate('מועדון רמה {0}', teamLevel),
  ].filter(role => typeof role === 'string');
  return withCommas(roles) || translate('בלי תפקידים');
}
