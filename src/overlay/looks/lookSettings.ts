import type { LookStyleId } from '@/core/model/data/appData';
import { clampNumber, colorOr } from '@/core/model/text/format';
import type { WidgetKind, WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import { defaultGlowColor, glowStyles, oneOf } from './glowTypes';

/** What the look functions need of a widget. */
export type LookWidget = Pick<WidgetRecord, 'kind' | 'settings'>;

/** The keys of a widget's settings that its look is made of. */
export interface WidgetLookSettings {
  bgOpacity?: number;
  bgColor?: string;
  /** Empty for the widget's own colours. */
  textColor?: string;
  'lk.glowOn'?: boolean;
  'lk.glow'?: string;
  'lk.glowMode'?: string;
  'lk.glowTarget'?: string;
  'lk.glowColor'?: string;
  'lk.glowColor2'?: string;
  'lk.glowAmt'?: number | '';
  'lk.glowSize'?: number | '';
  'lk.glowAnim'?: string;
  /** 2 once the settings know no glow keys of older versions. */
  'lk.v'?: number;
  'lk.font'?: string;
  'lk.textMode'?: string;
  'lk.textColor2'?: string;
  'lk.in'?: string;
  'lk.out'?: string;
  'lk.speed'?: number;
}

export const panelDefaultColor = '#0a0d12';

interface Panel {
  bgOpacity: number;
  bgColor: string;
}

const noPanel: Panel = { bgOpacity: 0, bgColor: panelDefaultColor };

/** What a profile's style of cards lays behind plain widgets. With glass each design keeps the card that it has. */
const styleCards: Partial<Record<LookStyleId, Panel>> = {
  solid: { bgOpacity: 100, bgColor: '#15111b' },
  light: { bgOpacity: 95, bgColor: '#ffffff' },
  neon: { bgOpacity: 58, bgColor: '#08060c' },
  clean: noPanel,
};

/** Words and lists. All others are drawn in colours of their own, which a card would cover, or stand freely on the video. */
const plainKinds: ReadonlySet<WidgetKind> = new Set([
  'chat',
  'feed',
  'followAlert',
  'gifters',
  'giveaway',
  'goal',
  'goalRotator',
  'leaderboard',
  'likeAlert',
  'podium',
  'screen',
  'supportLink',
  'text',
  'viewers',
]);

const styleCard = ({ kind }: LookWidget, style?: LookStyleId): Panel | undefined =>
  style && plainKinds.has(kind) ? styleCards[style] : undefined;

/** Whether the streamer has set the panel behind the widget. */
export const hasSetPanel = ({ settings }: LookWidget): boolean => (settings.bgOpacity ?? '') !== '';

/** Whether the streamer or the profile decides what lies behind the widget; otherwise its design does. */
export const hasChosenPanel = (widget: LookWidget, style?: LookStyleId): boolean =>
  hasSetPanel(widget) || styleCard(widget, style) !== undefined;

/** The panel behind the widget, by the profile's style as long as the streamer has chosen none, and the colour forced on its text. */
export function panelLook(widget: LookWidget, style?: LookStyleId): Panel & { textColor: string } {
  const { bgOpacity, bgColor, textColor } = widget.settings;
  const card = styleCard(widget, style) ?? noPanel;
  return {
    bgOpacity: clampNumber(bgOpacity, card.bgOpacity, 0, 100),
    bgColor: colorOr(bgColor, card.bgColor),
    textColor: colorOr(textColor, ''),
  };
}

const olderKeys = ['glow', 'glowColor', 'glowSize', 'glowEnabled', 'glowIntensity'];
const olderStyles = ['auto', 'none', ...glowStyles.filter(style => style !== 'theme')];

const migrated = new WeakMap<WidgetSettings, { kind: WidgetKind; settings: WidgetSettings }>();

/**
 * The widget's settings with the glow keys of older versions carried over. Nothing is stored: the stored
 * record keeps its old keys until the streamer edits the glow, and what was edited always wins.
 */
export function lookSettings(widget: LookWidget): WidgetSettings {
  const { kind, settings } = widget;
  if (settings['lk.v'] === 2 || !olderKeys.some(key => Object.hasOwn(settings, key))) return settings;
  const known = migrated.get(settings);
  if (known?.kind === kind) return known.settings;
  const kept = Object.fromEntries(Object.entries(settings).filter(([key]) => !olderKeys.includes(key)));
  const result = { ...carriedOver(kind, settings), ...kept, 'lk.v': 2 };
  migrated.set(settings, { kind, settings: result });
  return result;
}

function carriedOver(kind: WidgetKind, settings: WidgetSettings): WidgetLookSettings {
  const { glow, glowEnabled } = settings;
  const color = colorOr(settings.glowColor, '');
  const size = clampNumber(settings.glowSize, 0, 0.5, 3);
  const sized = size ? { 'lk.glowSize': size } : {};
  const colored = color ? { 'lk.glowColor': color } : {};
  const olderStyle = oneOf(olderStyles, glow);
  const style = olderStyle === 'auto' || olderStyle === 'none' ? null : olderStyle;

  if (kind === 'leaderboard') {
    const onArt = glowEnabled === true;
    const strength = percent(settings.glowIntensity);
    return {
      ...sized,
      ...colored,
      ...(color && { 'lk.glowMode': 'custom' }),
      ...(style && { 'lk.glow': style }),
      ...(strength !== null && { 'lk.glowAmt': strength }),
      'lk.glowOn': onArt || style !== null,
      'lk.glowTarget': onArt && style ? 'both' : style ? 'text' : 'art',
    };
  }
  // The goal kept a strength where the others kept a style.
  if (kind === 'goal' && !olderStyle && (typeof glow === 'number' || typeof glow === 'string')) {
    const strength = percent(glow);
    if (strength === null) return { ...sized, ...colored };
    return {
      ...sized,
      ...colored,
      'lk.glowOn': Number(glow) > 0,
      'lk.glowAmt': strength,
      'lk.glowTarget': 'art',
    };
  }
  if (kind === 'actionsSlider' && colorOr(glow, '')) {
    return {
      ...sized,
      'lk.glowOn': true,
      'lk.glowColor': glow as string,
      'lk.glowMode': 'custom',
      'lk.glowTarget': 'art',
    };
  }
  if (!style) return { ...sized, ...colored, 'lk.glowOn': false };
  return {
    ...sized,
    'lk.glowOn': true,
    'lk.glow': style,
    'lk.glowTarget': 'text',
    'lk.glowColor': color || defaultGlowColor,
    'lk.glowMode': 'custom',
  };
}

function percent(value: unknown): number | null {
  const strength = clampNumber(value, -1, 0, 100);
  return strength < 0 ? null : Math.round(strength);
}
