/*
 * Lets the streamer choose where a widget's glow takes its colour from and which colour that is,
 * and names the choice for the heading of the glow settings. The buttons write 'lk.glowMode', the
 * swatches write 'lk.glowColor', and a further dot, there only for a gradient, writes
 * 'lk.glowColor2'. Mode and colours come in already worked out by the caller.
 */
import { type CSSProperties, useId } from 'react';
import { colorOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { defaultGlowColor, type GlowMode, kindGlowDefaults } from '@/overlay/looks';
import { settingsSetter } from '../settingsReset';
import { ColorDot } from './ColorDot';
import type { LookSettingsProps } from './LookSettings';
import { PickOne } from './PickOne';
import { SwatchGroup } from './SwatchGroup';

/**
 * Keep these in small letters: glowColorName lowers the colour it looks for but not the ones
 * listed here. So '#47B8FF' finds the first entry, and a colour that isn't listed gets the general
 * name for one's own.
 */
const glowColors = () => [
  { color: '#47b8ff', name: translate('כחול') },
  { color: '#ffffff', name: translate('לבן') },
  { color: '#ff3d6e', name: translate('ורוד') },
  { color: '#ffb648', name: translate('כתום') },
  { color: '#a88bff', name: translate('סגול') },
  { color: '#2ee6a0', name: translate('ירוק') },
];

/** A colour of one's own has no button: picking one selects it. */
const modeLabels = (): Record<Exclude<GlowMode, 'custom'>, string> => ({
  theme: translate('של העיצוב'),
  accent: translate('צבע ראשי'),
  rainbow: translate('קשת'),
  gradient: translate('מעבר צבע'),
  gift: translate('לפי המתנה'),
});

/** What the chosen colour is called. */
export const glowColorName = (mode: GlowMode, inner: string): string =>
  mode === 'custom'
    ? (glowColors().find(({ color }) => color === inner.toLowerCase())?.name ?? translate('צבע אישי'))
    : modeLabels()[mode];

interface GlowColorsProps extends Omit<LookSettingsProps, 'onApplyGlowToAll'> {
  mode: GlowMode;
  /**
   * Serves two modes: the whole glow in 'custom', and the first colour of a 'gradient'.
   */
  inner: string;
  outer: string;
}

/** Where the glow's colour comes from, and which one it is. */
export function GlowColors({ mode, inner, outer, ...setup }: GlowColorsProps) {
  const { widget, setSetting, accent } = setup;
  const group = useId();
  // Falls back to the default glow colour, so the dots below have a colour even when no usable
  // accent is given.
  const accentColor = colorOr(accent, defaultGlowColor);
  // What fills the dot on each mode's button. Rainbow and gift have no entry, so their --dot stays
  // unset and their look is left to the style sheet, by data-mode.
  const dots: Partial<Record<GlowMode, string>> = {
    theme: colorOr(kindGlowDefaults(widget)?.color, accentColor),
    accent: accentColor,
    gradient: `linear-gradient(90deg, ${inner}, ${outer})`,
  };
  const pickColor = (color: string) => {
    // Theme, accent, rainbow and gift take their colour from elsewhere, so picking one moves the
    // mode to 'custom'. A gradient keeps its mode, since the pick is its inner colour. In that
    // case `own` is false, and spreading false adds nothing.
    const own = mode !== 'custom' && mode !== 'gradient' && { 'lk.glowMode': 'custom' };
    // Colour and mode go in one call, so that the new colour isn't set under the old mode in
    // between.
    settingsSetter(setup)({ 'lk.glowColor': color, ...own }, 'lk.glowColor');
  };
  return (
    <>
      <div className="look-modes" role="radiogroup" aria-label={translate('צבע הזוהר')}>
        {Object.entries(modeLabels()).map(([each, name]) => (
          <PickOne
            key={each}
            group={group}
            className="look-mode"
            checked={each === mode}
            onPick={() => setSetting('lk.glowMode', each)}
          >
            <i
              className="own-colors"
              data-mode={each}
              style={{ '--dot': dots[each as GlowMode] } as CSSProperties}
            />
            {name}
          </PickOne>
        ))}
      </div>
      <SwatchGroup
        label={mode === 'gradient' ? translate('הצבע הפנימי') : translate('צבע הזוהר')}
        colors={glowColors()}
        value={mode === 'custom' || mode === 'gradient' ? inner : ''}
        onPick={pickColor}
      />
      {mode === 'gradient' && (
        <div className="look-row">
          <ColorDot
            label={translate('הצבע החיצוני')}
            value={outer}
            onPick={color => setSetting('lk.glowColor2', color, true)}
          />
          <span className="look-note">{translate('הצבע החיצוני')}</span>
        </div>
      )}
      {mode === 'gift' && (
        <p className="look-note">{translate('הצבע הבולט של המתנה שמוצגת עכשיו; בלי מתנה, הצבע הראשי.')}</p>
      )}
    </>
  );
}
