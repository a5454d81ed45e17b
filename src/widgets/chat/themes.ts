import type { ChatTier } from '@/core/model/chat/chatRules';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export const chatThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('כל שם זוהר בצבע משלו, שורות שנדלקות'),
      glow: { style: 'neon', color: '#2ef2ff' },
    },
    {
      id: 'messenger',
      name: translate('מסנג׳ר'),
      description: translate('בועות שיחה עם זנב ותמונה צמודה'),
      glow: { style: 'shadow', color: '#5b8cff' },
    },
    {
      id: 'cardplus',
      name: translate('כרטיס פלוס'),
      description: translate('כרטיסים עם תגים לפי דרגה: מנהל, מנוי, מועדון, טופ'),
      glow: { style: 'soft', color: '#ff3d6e' },
    },
    {
      id: 'card',
      name: translate('כרטיס'),
      description: translate('המראה הקלאסי, כרטיס אחד לכל הצ׳אט'),
      glow: { style: 'soft' },
    },
    {
      id: 'bubbles',
      name: translate('בועות'),
      description: translate('כל הודעה בבועה משלה'),
      glow: { style: 'soft' },
    },
    {
      id: 'plain',
      name: translate('טקסט בלבד'),
      description: translate('בלי רקע, רק טקסט עם קו מתאר'),
      glow: { style: 'shadow' },
    },
  ],
);

/** Widgets from before there were looks have none stored. */
export const chatTheme = registerThemes('chat', chatThemes, { setting: 'design', unset: 'card' });

/** They mark who is who, and show great gifts between the messages; the others draw plain lines. */
const richChatDesigns = ['neon', 'messenger', 'cardplus'];

export const isRichChat = (design: string): boolean => richChatDesigns.includes(design);

/** How rich designs colour names. Followers and other viewers have the streamer's colour, or each one of their own. */
export const chatRoleColors: Record<ChatTier, string> = {
  mod: '#ff5a5f',
  top: '#ffcf4a',
  sub: '#b98bff',
  fan: '#ff9f43',
  follower: '#7ff0dc',
  viewer: '#d9dde8',
};
