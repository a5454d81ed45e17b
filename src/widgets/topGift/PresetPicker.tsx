import { DesignTiles } from '@/overlay/editing/DesignTiles';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { topGiftColorKeys, topGiftPresets } from './themes';
import './PresetPicker.css';

interface PresetPickerProps {
  /** The id of the chosen one. */
  preset: string;
  setSetting: SettingsPanelProps['setSetting'];
}

export function PresetPicker({ preset, setSetting }: PresetPickerProps) {
  const pick = (id: string) => {
    setSetting('preset', id);
    // Else the colours of the design before would stay.
    for (const key of topGiftColorKeys) setSetting(key, '');
  };
  return (
    <DesignTiles
      designs={topGiftPresets()}
      value={preset}
      onPick={pick}
      mark={({ accent }) => <i className="tgp-dot" style={{ background: accent }} />}
    />
  );
}
