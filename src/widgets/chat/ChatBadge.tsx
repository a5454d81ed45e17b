/*
 * Draws the mark of one rank beside a name: the badge's kind picks the text, so a `top` of rank 2
 * reads "👑 #2" and a `fan` of level 12 "♥ 12".
 */
import type { ChatBadgeRecord } from '@/core/model/chat/chatRules';
import { translate } from '@/core/model/text/translate';

export const ChatBadge = ({ badge }: { badge: ChatBadgeRecord }) => (
  <span className="ch-badge" data-badge={badge.kind}>
    <bdi>{labelOf(badge)}</bdi>
  </span>
);

function labelOf(badge: ChatBadgeRecord): string {
  switch (badge.kind) {
    case 'mod':
      return translate('מנהל');
    case 'top':
      return `👑 #${badge.rank}`;
    case 'sub':
      return translate('מנוי');
    case 'fan':
      return `♥ ${badge.level}`;
  }
}
