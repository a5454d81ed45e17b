/** What the streamer sets up for an alerts widget: the keys, the defaults and how they are read. */
import type { AlertKind } from '@/core/model/events/events';
import { clampNumber, stringOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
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

export type AlertSettingField = 'text' | 'sec' | 'cool' | 'sound' | 'vol';

export const alertSettingKey = (kind: AlertKind, field: AlertSettingField): string => `ev.${kind}.${field}`;

export const defaultAlertTexts = translatedOnce(
  (): Record<AlertKind, string> => ({
    gift: translate('{name} שלח/ה {gift} ×{count}'),
    follow: translate('{name} התחיל/ה לעקוב'),
    share: translate('{name} שיתף/ה את השידור'),
    subscribe: translate('{name} הצטרף/ה כמנוי'),
  }),
);

/** In seconds. Some viewers share again and again. */
export const defaultAlertCooldowns: Record<AlertKind, number> = {
  gift: 0,
  follow: 0,
  share: 5,
  subscribe: 0,
};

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
  const read = (field: AlertSettingField) => settings[alertSettingKey(kind, field)];
  const template = stringOr(read('text'), '');
  return {
    on: settings[alertToggleKey(kind)] !== false,
    template: template.trim() ? template : defaultAlertTexts()[kind],
    seconds: clampNumber(read('sec'), 5, 2, 30),
    cooldown: clampNumber(read('cool'), defaultAlertCooldowns[kind], 0, 300),
    minCoins: kind === 'gift' ? clampNumber(settings.minCoins, 1, 0, 1_000_000) : 0,
    sound: stringOr(read('sound'), ''),
    volume: clampNumber(read('vol'), 0.8, 0, 1),
  };
}

/** How the cards on screen stand. */
export interface AlertLayout {
  /** Cards on screen at once. */
  stack: number;
  layout: 'deck' | 'list';
  /** Where older cards move. */
  direction: 'up' | 'down';
  avatars: boolean;
}

export const alertLayout = ({ stack, layout, direction, avatars }: WidgetSettings): AlertLayout => ({
  stack: clampNumber(stack, 3, 1, 3),
  layout: layout === 'list' ? 'list' : 'deck',
  direction: direction === 'down' ? 'down' : 'up',
  avatars: avatars !== false,
});
