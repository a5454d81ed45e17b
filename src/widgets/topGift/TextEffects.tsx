/*
 * Offers colour effect, wave and glow for one line of the card's text. The setting keys are put
 * together from the line's name, so "title" gives titleEffect, titleWave and titleGlowColor, and
 * renaming a line would lose what is stored.
 */
import { translate } from '@/core/model/text/translate';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import type { TopGiftLine } from './settings';
import { topGiftEffectSpeeds, topGiftTextEffects } from './themes';
import { topGiftFields } from './topGiftFields';

interface TextEffectsProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  line: TopGiftLine;
}

/** What the letters of a line do. */
export function TextEffects({ line, widget, setSetting }: TextEffectsProps) {
  // Wave and glow count as off until stored as true, which is why their fallback is false and why
  // speed and colour wait for exactly true.
  const { toggle, seg, color } = topGiftFields(widget, setSetting);
  return (
    <>
      {seg(`${line}Effect`, translate('אפקט צבע'), { options: topGiftTextEffects() })}
      {toggle(`${line}Wave`, translate('גל באותיות'), { fallback: false })}
      {widget.settings[`${line}Wave`] === true &&
        seg(`${line}WaveSpeed`, translate('מהירות הגל'), {
          options: topGiftEffectSpeeds(),
          fallback: 'normal',
        })}
      {toggle(`${line}Glow`, translate('זוהר'), { fallback: false })}
      {widget.settings[`${line}Glow`] === true &&
        color(`${line}GlowColor`, translate('צבע הזוהר'), '#ffffff')}
    </>
  );
}
