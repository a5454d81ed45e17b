/*
 * Turns the text settings of a widget into data attributes and CSS variables. What is left at its
 * default adds nothing: without a font and with solid text both records stay empty, so styles can
 * tell by an attribute whether to apply.
 */
import { colorOr } from '@/core/model/text/format';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import { fontStack } from '@/overlay/fonts';
import { rainbowColors, type StyleVars } from '@/overlay/looks';

export const textModes = ['solid', 'gradient', 'rainbow'] as const;
export type TextMode = (typeof textModes)[number];

/**
 * A missing or unknown mode counts as solid.
 */
export const textModeOf = (settings: WidgetSettings): TextMode =>
  textModes.find(mode => mode === settings['lk.textMode']) ?? 'solid';

export interface TextLook {
  attrs: Record<`data-${string}`, string>;
  style: StyleVars;
}

/** The font and the colouring that the streamer chose for all text of a widget. */
export function textLookOf({ settings }: Pick<WidgetRecord, 'settings'>): TextLook {
  const font = fontStack(settings['lk.font']);
  const mode = textModeOf(settings);
  const look: TextLook = { attrs: {}, style: {} };
  if (font) {
    look.attrs['data-lk-font'] = 'true';
    look.style['--lk-font'] = font;
  }
  if (mode !== 'solid') {
    // A gradient whose two colours both fall back gives linear-gradient(90deg, #ffffff, #ffb648).
    const colors =
      mode === 'rainbow'
        ? rainbowColors
        : [colorOr(settings.textColor, '#ffffff'), colorOr(settings['lk.textColor2'], '#ffb648')];
    look.attrs['data-tm'] = mode;
    look.style['--tm-grad'] = `linear-gradient(90deg, ${colors.join(', ')})`;
  }
  return look;
}
