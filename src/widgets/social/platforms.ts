import { translate, translatedOnce } from '@/core/model/text/translate';

export interface SocialPlatform {
  /** The setting that holds the streamer's account there. */
  key: string;
  name: string;
  color: string;
  /** What viewers are asked to do. */
  cta: string;
}

/** In the order in which the accounts take turns. */
export const socialPlatforms = translatedOnce((): SocialPlatform[] => [
  { key: 'tiktok', name: 'TikTok', color: '#ff0050', cta: translate('עקבו') },
  { key: 'instagram', name: 'Instagram', color: '#e1306c', cta: translate('עקבו') },
  { key: 'youtube', name: 'YouTube', color: '#ff0000', cta: translate('הירשמו') },
  { key: 'x', name: 'X', color: '#e7e9ea', cta: translate('עקבו') },
  { key: 'facebook', name: 'Facebook', color: '#1877f2', cta: translate('עשו לייק') },
  { key: 'snapchat', name: 'Snapchat', color: '#fffc00', cta: translate('הוסיפו') },
  { key: 'discord', name: 'Discord', color: '#5865f2', cta: translate('הצטרפו') },
  { key: 'twitch', name: 'Twitch', color: '#9146ff', cta: translate('צפו בלייב') },
  { key: 'telegram', name: 'Telegram', color: '#29a9eb', cta: translate('הצטרפו') },
  { key: 'website', name: translate('אתר'), color: '#2ee6a0', cta: translate('בקרו') },
]);

/** Where the colour and the button's text of a platform are stored. */
export const colorKeyOf = ({ key }: Pick<SocialPlatform, 'key'>): string => `c_${key}`;
export const ctaKeyOf = ({ key }: Pick<SocialPlatform, 'key'>): string => `cta_${key}`;
