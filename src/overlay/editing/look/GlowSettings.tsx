/*
 * Draws the glow part of a widget's look settings: a switch and, while the glow is on, its style,
 * target, colours, strength, size, motion and a preview. The widget's settings are first resolved
 * into one glow, which gives the controls their values even where nothing was chosen. Each control
 * writes its own 'lk.glow' setting through the setters in the props, and the result comes back
 * with the next widget. Two buttons at the foot deal with the glow as a whole: one resets it, the
 * other offers it to all widgets.
 */
import { type ReactNode, useId } from 'react';
import { Segmented } from '@/core/kit/controls/Segmented';
import { Switch } from '@/core/kit/controls/Switch';
import { colorOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import {
  defaultGlowColor,
  defaultOuterGlowColor,
  type GlowAnim,
  type GlowTarget,
  glowResetValues,
  glowStyleLabels,
  glowStyles,
  hasCustomGlow,
  lookSettings,
  panelLook,
  resolveGlow,
} from '@/overlay/looks';
import { settingsSetter } from '../settingsReset';
import { GlowColors, glowColorName } from './GlowColors';
import { GlowPreview } from './GlowPreview';
import { GlowStyleSample } from './GlowStyleSample';
import { LookGroup } from './LookGroup';
import type { LookSettingsProps } from './LookSettings';
import { PickOne } from './PickOne';
import { TintedRange } from './TintedRange';

export function GlowSettings(props: LookSettingsProps) {
  // The props are also kept whole, because the reset hands them to settingsSetter. Without
  // onApplyGlowToAll, the button that spreads the glow isn't drawn.
  const { widget, setSetting, setSettings, accent, onApplyGlowToAll } = props;
  const glow = resolveGlow(widget, null, accent);
  // Read beside the resolved glow for what was chosen by hand. The style buttons compare with
  // 'lk.glow' from here, and count a missing value as 'theme'.
  const settings = lookSettings(widget);
  // A usable chosen colour comes first, then the first colour of the resolved glow, then the
  // default. Without a choice, the swatches and the strength slider thus start from the colour the
  // glow has now.
  const inner = colorOr(settings['lk.glowColor'], glow.colors[0] ?? defaultGlowColor);
  // Falls straight to its own default, not to a colour of the glow. It also tints the size slider,
  // whatever the mode.
  const outer = colorOr(settings['lk.glowColor2'], defaultOuterGlowColor);
  const title = translate('זוהר');
  const styles = glowStyleLabels();
  // Only for the note in the heading; the buttons further down have a shorter word for 'both'.
  const targetName = {
    text: translate('טקסט'),
    art: translate('אלמנטים'),
    both: translate('טקסט+אלמנטים'),
  }[glow.target];

  // Ties the style buttons into one group, apart from the colour modes, for which GlowColors makes
  // an id of its own.
  const stylesGroup = useId();
  // Picks the settings whose key begins with 'lk.glow'. That takes in the style under 'lk.glow'
  // itself as well as the likes of 'lk.glowAmt', while other look settings stay with this widget.
  // A new glow setting must begin the same way to be carried along.
  const ownGlow = () =>
    Object.fromEntries(Object.entries(settings).filter(([key]) => key.startsWith('lk.glow')));

  // The controls exist only while the glow is on, but switching it off writes 'lk.glowOn' alone.
  // Size is stored as a factor and shown in percent: 1.3 stands at 130 on the slider, and moving
  // it to 150 stores 1.5, so the range of 50 to 300 means 0.5 to 3. The rounding is needed because
  // 1.1 * 100 gives 110.00000000000001. Strength is stored just as the slider has it, from 0 to
  // 100.
  return (
    <LookGroup
      glow
      title={title}
      lit={glow.on}
      note={
        glow.on
          ? translate(
              'זוהר: {0} · {1} · {2}',
              styles[glow.style],
              glowColorName(glow.mode, inner),
              targetName,
            )
          : translate('זוהר כבוי')
      }
      action={<Switch label={title} checked={glow.on} onChange={on => setSetting('lk.glowOn', on)} />}
    >
      {glow.on && (
        <>
          <div className="look-styles" role="radiogroup" aria-label={translate('סוג הזוהר')}>
            {glowStyles.map(style => (
              <PickOne
                key={style}
                group={stylesGroup}
                className="look-style"
                checked={style === (settings['lk.glow'] ?? 'theme')}
                onPick={() => setSetting('lk.glow', style)}
              >
                <GlowStyleSample glow={glow} style={style} textColor={panelLook(widget).textColor} />
                {styles[style]}
              </PickOne>
            ))}
          </div>

          <Line label={translate('על מה')}>
            <Segmented<GlowTarget>
              accent
              label={translate('על מה הזוהר')}
              value={glow.target}
              options={[
                ['text', translate('טקסט')],
                ['art', translate('אלמנטים')],
                ['both', translate('הכל')],
              ]}
              onChange={target => setSetting('lk.glowTarget', target)}
            />
          </Line>

          <Line label={translate('צבע')}>
            <GlowColors
              widget={widget}
              setSetting={setSetting}
              setSettings={setSettings}
              accent={accent}
              mode={glow.mode}
              inner={inner}
              outer={outer}
            />
          </Line>

          <Line label={translate('עוצמה¦strength')}>
            <div className="look-row">
              <TintedRange
                label={translate('עוצמת הזוהר')}
                min={0}
                max={100}
                step={5}
                value={glow.amt}
                tint={inner}
                onChange={amt => setSetting('lk.glowAmt', amt, true)}
              />
              <output>{Math.round(glow.amt)}</output>
            </div>
          </Line>
          <Line label={translate('גודל')}>
            <div className="look-row">
              <TintedRange
                label={translate('גודל הזוהר')}
                min={50}
                max={300}
                step={10}
                value={Math.round(glow.size * 100)}
                tint={outer}
                onChange={size => setSetting('lk.glowSize', size / 100, true)}
              />
              <output>{Math.round(glow.size * 100)}%</output>
            </div>
          </Line>

          <Line label={translate('תנועה')}>
            <Segmented<GlowAnim>
              label={translate('תנועת הזוהר')}
              value={glow.anim}
              options={[
                ['none', translate('בלי')],
                ['flare', translate('הבזק באירוע')],
                ['breathe', translate('נשימה')],
              ]}
              onChange={anim => setSetting('lk.glowAnim', anim)}
            />
            {glow.anim !== 'none' && <p className="look-note">{translate('משתמש בשכבה מוכנה, לא מכביד')}</p>}
          </Line>

          <GlowPreview widget={widget} glow={glow} />

          <div className="look-foot">
            {hasCustomGlow(widget) && (
              <button
                type="button"
                className="look-link"
                onClick={() => settingsSetter(props)(glowResetValues)}
              >
                {translate('חזרה לזוהר של העיצוב')}
              </button>
            )}
            {onApplyGlowToAll && (
              <button type="button" className="look-link" onClick={() => onApplyGlowToAll(ownGlow())}>
                {translate('להחיל את הזוהר הזה על כל הרכיבים')}
              </button>
            )}
          </div>
        </>
      )}
    </LookGroup>
  );
}

/**
 * The caption is plain text that isn't tied to the control beside it, so whatever is put inside
 * needs a label of its own.
 */
function Line({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className="look-line">
      <span>{label}</span>
      <div>{children}</div>
    </div>
  );
}
