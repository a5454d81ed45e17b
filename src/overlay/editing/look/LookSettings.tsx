/*
 * Draws the controls for a widget's panel, text colour and glow, and hands each change back
 * through the setters in its props. `Background` and `TextColor` keep no state of their own: they
 * derive what they show from the widget on each render, so a change is seen once the caller passes
 * the updated record. Going back to the original writes empty strings, which stand for "nothing
 * chosen".
 */
import { useSyncExternalStore } from 'react';
import type { LookStyleId } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import {
  glowRegistryVersion,
  hasChosenPanel,
  hasSetPanel,
  panelDefaultColor,
  panelLook,
  subscribeGlowRegistry,
} from '@/overlay/looks';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { settingsSetter } from '../settingsReset';
import { ColorDot } from './ColorDot';
import { GlowSettings } from './GlowSettings';
import { LookGroup } from './LookGroup';
import { SwatchGroup } from './SwatchGroup';
import { TintedRange } from './TintedRange';

/**
 * `setSettings` is there beside `setSetting` for steps that change several keys together, such as
 * a reset.
 */
export interface LookSettingsProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting' | 'setSettings'> {
  /** The profile's accent colour. */
  accent?: string;
  /** The profile's style of cards, which shows until the widget has a panel of its own. */
  cards?: LookStyleId;
  /** Takes the glow settings of this widget for all the others. */
  onApplyGlowToAll?: (glow: Record<string, unknown>) => void;
}

/** Edits what every widget has besides its design: the panel behind it, its text colour and its glow. */
export function LookSettings(props: LookSettingsProps) {
  // The design's own glow is known only once the widget's code has arrived.
  useSyncExternalStore(subscribeGlowRegistry, glowRegistryVersion);
  // The result of the hook isn't needed: a new version number renders this component again, and
  // the groups below can then read the registry anew.
  return (
    <div className="look">
      <Background {...props} />
      <TextColor {...props} />
      <GlowSettings {...props} />
    </div>
  );
}

/**
 * The order of the cases matters: without a chosen panel the note speaks of the widget's own
 * colours, even at opacity 0. Zero is tested before rounding, so 34.6 reads as 35% and 0.4 as 0%,
 * not as transparent.
 */
function backgroundNote(isChosen: boolean, opacity: number): string {
  if (!isChosen) return translate('הצבעים המקוריים של הרכיב');
  return opacity === 0
    ? translate('שקוף לגמרי, לא מסתיר את השידור')
    : translate('{0}% אטימות', Math.round(opacity));
}

/**
 * Chips, slider and colour dot share the keys `bgOpacity` and `bgColor`, and the reset empties
 * both in one call. The slider and the dot pass `true` to mark a continuous change, as while
 * dragging; a chip or a link is a single step and passes nothing.
 */
function Background(props: LookSettingsProps) {
  const { widget, setSetting, cards } = props;
  // `cards` takes part here and in `hasChosenPanel`, while the reset link asks about the widget
  // alone. A panel that comes from the profile can therefore count as chosen and still offer
  // nothing to reset.
  const { bgOpacity, bgColor } = panelLook(widget, cards);
  // Until the streamer chooses a panel, a design may have a card of its own.
  const isChosen = hasChosenPanel(widget, cards);
  // A chip is pressed on an exact match only: an opacity of 70 presses the third one, 71 none. As
  // long as no panel is chosen none is pressed, whatever the opacity.
  const presets = [
    [0, translate('שקוף')],
    [35, translate('עדין')],
    [70, translate('חצי')],
    [100, translate('מלא')],
  ] as const;
  // Names the slider and also goes into `about`, so that a search for the opacity finds a group
  // whose title speaks only of the background.
  const label = translate('אטימות הרקע');
  return (
    <LookGroup
      title={translate('רקע')}
      about={[label]}
      note={backgroundNote(isChosen, bgOpacity)}
      action={
        hasSetPanel(widget) && (
          <button
            type="button"
            className="look-link"
            onClick={() => settingsSetter(props)({ bgOpacity: '', bgColor: '' })}
          >
            {translate('חזרה למקורי')}
          </button>
        )
      }
    >
      <div className="look-chips" role="group" aria-label={translate('רקע מוכן')}>
        {presets.map(([opacity, name]) => (
          <button
            key={opacity}
            type="button"
            aria-pressed={isChosen && opacity === bgOpacity}
            onClick={() => setSetting('bgOpacity', opacity)}
          >
            {name}
          </button>
        ))}
      </div>
      <div className="look-row">
        <TintedRange
          label={label}
          min={0}
          max={100}
          value={bgOpacity}
          tint={bgColor}
          onChange={opacity => setSetting('bgOpacity', opacity, true)}
        />
        <ColorDot
          label={translate('צבע הרקע')}
          value={bgColor}
          onPick={color => setSetting('bgColor', color, true)}
        />
        {bgColor !== panelDefaultColor && (
          <button
            type="button"
            className="look-link"
            onClick={() => setSetting('bgColor', panelDefaultColor)}
          >
            {translate('כהה')}
          </button>
        )}
      </div>
    </LookGroup>
  );
}

/**
 * Keep these in lower case. `SwatchGroup` lowers the stored value but not the colours of this
 * list, so a stored `#FFCB45` checks `#ffcb45`, while an entry with capitals could not be checked.
 */
const textColors = ['#ffffff', '#dce5f0', '#47b8ff', '#ffcb45', '#ff6fae', '#2ee6a0'].map(color => ({
  color,
}));

/**
 * An empty `textColor` means the widget's own colours: the note appears, the reset link goes and
 * no swatch is checked. The reset writes that same empty string.
 */
function TextColor({ widget, setSetting }: LookSettingsProps) {
  const { textColor } = panelLook(widget);
  const title = translate('צבע הטקסט');
  return (
    <LookGroup
      title={title}
      note={!textColor && translate('הצבעים המקוריים של הרכיב')}
      action={
        textColor && (
          <button type="button" className="look-link" onClick={() => setSetting('textColor', '')}>
            {translate('חזרה למקורי')}
          </button>
        )
      }
    >
      <SwatchGroup
        label={title}
        colors={textColors}
        value={textColor}
        onPick={color => setSetting('textColor', color, true)}
      />
    </LookGroup>
  );
}
