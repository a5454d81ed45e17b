/** What the streamer sets up for an alerts widget: the keys, the defaults and how they are read. */
import type { AlertKind } from '@/core/model/events/events';
import { stringOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** In the order of the settings panel. */
export const alertKinds: readonly AlertKind[] = ['gift', 'follow', 'share', 'subscribe'];

const toggleKeys: Record<AlertKind, string> = {
  gift: 'gifts',
  follow: 'follows',
  share: 'shares',
  subscribe: 'subs',
};

export const alertToggleKey = (kind: AlertKind): string => toggleKeys[kind];

type AlertSettingField = 'text' | 'sec' | 'cool' | 'sound' | 'vol';

/** Without a field it is what all keys of the kind begin with. */
export const alertSettingKey = (kind: AlertKind, field: AlertSettingField | '' = ''): string =>
  `ev.${kind}.${field}`;

export const defaultAlertTexts = translatedOnce(
  (): Record<AlertKind, string> => ({
    gift: translate('{name} שלח/ה {gift} ×{count}'),
    follow: translate('{name} התחיל/ה לעקוב'),
    share: translate('{name} שיתף/ה את השידור'),
    subscribe: translate('{name} הצטרף/ה כמנוי'),
  }),
);

/** In seconds. Some viewers share again and again. */
const defaultAlertCooldowns: Record<AlertKind, number> = { gift: 0, follow: 0, share: 5, subscribe: 0 };

/** What each kind has: its times in seconds, and how loud its sound is. */
export const alertTimes = (kind: AlertKind) => ({
  sec: number(5, 2, 30),
  cool: number(defaultAlertCooldowns[kind], 0, 300),
  vol: number(0.8, 0, 1),
});

export const giftAlertSettings = { minCoins: number(1, 0, 1_000_000) };

export interface AlertKindSettings {
  on: boolean;
  /** The card's sentence, with the tokens {name}, {gift}, {count} and {coins}. */
  template: string;
  /** On screen, before what the tier adds. */
  seconds: number;
  /** Seconds after a card of the kind in which no other one may come. */
  cooldown: number;
  /** Gifts only; 0 for the others. */
  minCoins: number;
  sound: string;
  volume: number;
}

export function alertKindSettings(settings: WidgetSettings, kind: AlertKind): AlertKindSettings {
  const { sec, cool, vol } = readSettings(alertTimes(kind), settings, alertSettingKey(kind));
  const template = stringOr(settings[alertSettingKey(kind, 'text')], '');
  return {
    on: settings[alertToggleKey(kind)] !== false,
    template: template.trim() ? template : defaultAlertTexts()[kind],
    seconds: sec,
    cooldown: cool,
    minCoins: kind === 'gift' ? readSettings(giftAlertSettings, settings).minCoins : 0,
    sound: stringOr(settings[alertSettingKey(kind, 'sound')], ''),
    volume: vol,
  };
}

/** How the cards on screen stand. */
export const alertLayoutKeys = {
  /** Cards on screen at once. */
  stack: choice('3', '2', '1'),
  layout: choice('deck', 'list'),
  /** Where older cards move. */
  direction: choice('up', 'down'),
  avatars: flag(),
};

export function alertLayout(settings: WidgetSettings) {
  const { stack, ...layout } = readSettings(alertLayoutKeys, settings);
  return { ...layout, stack: Number(stack) };
}
