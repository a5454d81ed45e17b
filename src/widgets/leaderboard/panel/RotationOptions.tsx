import { Fragment } from 'react';
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

/** More rankings that a combined board can show in turn. */
export function RotationOptions({ widget, setSetting }: SettingsPanelProps) {
  const { toggle, slider } = settingFields(widget, setSetting);
  const boards = [
    ['engagers', translate('המעורבים ביותר')],
    ['points', translate('נקודות')],
    ['chat', translate('צ׳אט')],
  ] as const;
  return (
    <SettingsSection title={translate('עוד טבלאות בסבב')}>
      <p className="small muted">{translate('בנוסף ללייקים, מתנות ושיתופים')}</p>
      {boards.map(([board, label]) => {
        const key = `rot.${board}`;
        return (
          <Fragment key={board}>
            {toggle(key, label, { fallback: false })}
            {widget.settings[key] === true &&
              slider(`${key}Sec`, translate('שניות'), { fallback: 7, min: 3, max: 120 })}
          </Fragment>
        );
      })}
    </SettingsSection>
  );
}
