import type { ChatLine } from '@/core/model/live/stats';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What editors show while nobody has written, one viewer of each sort. */
export const sampleChatLines = translatedOnce((): ChatLine[] => [
  {
    id: 1,
    user: { id: 'omer', name: translate('עומר'), avatar: '', follower: true },
    text: translate('איזה כיף שחזרת!'),
  },
  {
    id: 2,
    user: { id: 'dana', name: translate('דנה'), avatar: '', subscriber: true, teamLevel: 9 },
    text: translate('מי בא לקרב?'),
  },
  {
    id: 3,
    user: { id: 'itay', name: translate('איתי'), avatar: '', moderator: true },
    text: translate('ברוכים הבאים לכולם 👋'),
  },
  {
    id: 4,
    user: { id: 'maya', name: translate('מאיה'), avatar: '', teamLevel: 3 },
    text: translate('שולחת לבבות ❤\ufe0f'),
  },
]);

/** The ids of those who have given the most. */
export const sampleTopGifters = ['dana'];
