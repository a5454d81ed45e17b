/*
 * Draws the controls for the effects of a video or picture, and keeps no state of its own. Each
 * control reads its value from `fx` and reports a complete new record through `onChange`; the
 * parent must pass that record back for the control to move. Single controls go through `set`,
 * which keeps the other fields, while a ready look goes straight to `onChange` and replaces them
 * all.
 */
import { Field } from '@/core/kit/controls/Field';
import { Segmented } from '@/core/kit/controls/Segmented';
import { type MediaFx, mediaKeyColors } from '@/core/model/automations/screenLooks';
import { translate } from '@/core/model/text/translate';
import { FxGroup } from './FxGroup';
import { FxSlider } from './FxSlider';
import { FX_KEY_HINTS, FX_KEY_LABELS, FX_PRESETS } from './fxPresets';
import { SwatchPicker } from './SwatchPicker';

interface MediaFxControlsProps {
  fx: MediaFx;
  /**
   * Gets the whole record, never just the changed field, so the parent can store it as it comes.
   */
  onChange: (fx: MediaFx) => void;
}

/**
 * Strength that the glow starts with when its switch is turned on. It has to be above 0, because
 * the switch counts as on only while `glow > 0`. Turning the glow off writes 0 over the strength,
 * so a glow of 30 that is switched off and on again comes back as 12.
 */
const firstGlow = 12;

export function MediaFxControls({ fx, onChange }: MediaFxControlsProps) {
  // Merges into the `fx` of this render. Two calls in one event would both start from the same
  // record and the second would undo the first, so fields that change together belong in one call,
  // as in `set({ key, keyStrength })`.
  const set = (changes: Partial<MediaFx>) => onChange({ ...fx, ...changes });
  // Some fields outlive the control that edits them. Choosing "none" as the background hides the
  // strength slider but leaves `keyStrength` alone, so 80 is still there when a colour is chosen
  // again. Switching the focus off likewise changes only `focus`. The glow slider starts at 1,
  // which leaves 0 to the switch: dragging it to its lowest end can't turn the group off. Opacity
  // has two controls on one field, so picking 75% also moves the slider, while a slider value such
  // as 60 matches none of the four choices.
  return (
    <div className="sd-controls">
      <Field label={translate('מראות מוכנים')}>
        <div className="row sd-chips">
          {FX_PRESETS().map(preset => (
            <button key={preset.name} type="button" className="chip" onClick={() => onChange(preset.fx)}>
              {preset.name}
            </button>
          ))}
        </div>
      </Field>

      <FxGroup title={translate('שקיפות')}>
        <FxSlider
          label={translate('כמה הסרטון נראה')}
          value={fx.opacity}
          min={0}
          max={100}
          normal={100}
          onChange={opacity => set({ opacity })}
        />
        <Segmented
          label={translate('כמה הסרטון נראה')}
          value={fx.opacity}
          options={[100, 75, 50, 25].map(percent => [percent, `${percent}%`] as const)}
          onChange={opacity => set({ opacity })}
        />
      </FxGroup>

      <FxGroup title={translate('הסרת רקע')}>
        <Segmented
          label={translate('הסרת רקע')}
          value={fx.key}
          options={mediaKeyColors.map(key => [
            key,
            <span key={key} className="sd-key">
              <i className="own-colors" data-key={key} />
              {FX_KEY_LABELS()[key]}
            </span>,
          ])}
          onChange={key => set({ key })}
        />
        {fx.key !== 'none' && (
          <>
            <p className="muted small">{FX_KEY_HINTS()[fx.key]}</p>
            <FxSlider
              label={translate('עוצמת ההסרה')}
              value={fx.keyStrength}
              min={0}
              max={100}
              normal={50}
              onChange={keyStrength => set({ keyStrength })}
            />
          </>
        )}
      </FxGroup>

      <FxGroup title={translate('צבעים ותאורה')}>
        <div className="fields">
          <FxSlider
            label={translate('בהירות')}
            value={fx.brightness}
            min={0}
            max={200}
            normal={100}
            onChange={brightness => set({ brightness })}
          />
          <FxSlider
            label={translate('ניגודיות')}
            value={fx.contrast}
            min={0}
            max={200}
            normal={100}
            onChange={contrast => set({ contrast })}
          />
          <FxSlider
            label={translate('רוויית צבע')}
            value={fx.saturation}
            min={0}
            max={300}
            normal={100}
            onChange={saturation => set({ saturation })}
          />
          <FxSlider
            label={translate('גוון')}
            value={fx.hue}
            min={-180}
            max={180}
            unit="°"
            normal={0}
            onChange={hue => set({ hue })}
          />
        </div>
      </FxGroup>

      <FxGroup title={translate('הדגשת צבע')} on={fx.focus} onSwitch={focus => set({ focus })}>
        <p className="muted small">
          {translate('הצבע שתבחר נשאר חי ובולט, והשאר דוהה. למשל רק האש האדומה, או רק הלבבות הוורודים.')}
        </p>
        <SwatchPicker
          label={translate('הצבע להדגשה')}
          value={fx.focusColor}
          onChange={focusColor => set({ focusColor })}
        />
        <FxSlider
          label={translate('כמה גוונים קרובים נכללים')}
          value={fx.focusTolerance}
          min={0}
          max={100}
          normal={50}
          onChange={focusTolerance => set({ focusTolerance })}
        />
        <FxSlider
          label={translate('כמה צבע נשאר לשאר')}
          value={fx.focusRest}
          min={0}
          max={100}
          onChange={focusRest => set({ focusRest })}
        />
        <FxSlider
          label={translate('חיזוק הצבע הנבחר')}
          value={fx.focusBoost}
          min={100}
          max={300}
          normal={100}
          onChange={focusBoost => set({ focusBoost })}
        />
      </FxGroup>

      <FxGroup title={translate('זוהר')} on={fx.glow > 0} onSwitch={on => set({ glow: on ? firstGlow : 0 })}>
        <SwatchPicker
          label={translate('צבע הזוהר')}
          value={fx.glowColor}
          onChange={glowColor => set({ glowColor })}
        />
        <FxSlider
          label={translate('עוצמת הזוהר')}
          value={fx.glow}
          min={1}
          max={40}
          unit=""
          onChange={glow => set({ glow })}
        />
      </FxGroup>

      <FxGroup title={translate('גודל')}>
        <FxSlider
          label={translate('גודל הסרטון במסך')}
          value={fx.scale}
          min={30}
          max={200}
          normal={100}
          onChange={scale => set({ scale })}
        />
      </FxGroup>
    </div>
  );
}
