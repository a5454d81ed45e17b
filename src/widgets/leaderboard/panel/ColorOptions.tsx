/*
 * Offers the accent colour and one colour for each of the first three places, and links to the
 * glow settings. Each field falls back to what the current design brings, so an untouched field
 * shows the design's colour.
 */
import { translate } from '@/core/model/text/translate';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { defaultRankColors, rankColorKeys } from '../themes';
import type { DesignOptionProps } from './DesignOptionProps';

export function ColorOptions({ widget, setSetting, design }: DesignOptionProps) {
  const { color } = settingFields(widget, setSetting);
  // Matched by index with rankColorKeys, so both must keep the same order and length; a place that
  // the design leaves out takes defaultRankColors.
  const places = [translate('מקום ראשון'), translate('מקום שני'), translate('מקום שלישי')];
  return (
    <SettingsSection title={translate('צבעים וזוהר')}>
      {color('accentColor', translate('צבע העיצוב'), { fallback: design.color })}
      {rankColorKeys.map((key, place) => (
        <div key={key}>
          {color(key, places[place]!, { fallback: design.ranks[place] ?? defaultRankColors[place]! })}
        </div>
      ))}
      <p className="small muted">{translate('מהמקום הרביעי והלאה כל מקום מקבל צבע משלו מהעיצוב.')}</p>
      <GlowLookLink />
    </SettingsSection>
  );
}
