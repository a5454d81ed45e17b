import { useId } from 'react';
import { Field } from '@/core/kit/Field';
import { translate } from '@/core/model/text/translate';
import { PickOne } from '@/overlay/editing/look/PickOne';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { topGiftColorKeys, topGiftPresets } from './looks';
import './PresetPicker.css';

interface PresetPickerProps {
  /** The id of the chosen one. */
  preset: string;
  setSetting: SettingsPanelProps['setSetting'];
}

export function PresetPicker({ preset, setSetting }: PresetPickerProps) {
  const group = useId();
  const pick = (id: string) => {
    setSetting('preset', id);
    // Else the colours of the design before would stay.
    for (const key of topGiftColorKeys) setSetting(key, '');
  };
  return (
    <Field label={translate('עיצוב')}>
      <div className="tgp-presets" role="radiogroup" aria-label={translate('עיצוב')}>
        {topGiftPresets().map(({ id, name, description, accent }) => (
          <PickOne
            key={id}
            group={group}
            className="theme-tile tgp-preset"
            checked={id === preset}
            onPick={() => pick(id)}
          >
            <i className="tgp-dot" style={{ background: accent }} />
            <b>{name}</b>
            <small className="muted">{description}</small>
          </PickOne>
        ))}
      </div>
    </Field>
  );
}
