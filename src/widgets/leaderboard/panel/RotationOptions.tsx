/*
 * Adds the engagement, points and chat rankings to the turns of a combined board, each with a
 * toggle and, once on, a slider for its seconds.
 */
import { Fragment } from 'react';
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { rotationSettings } from '../rules';

/** More rankings that a combined board can show in turn. */
export function RotationOptions(panel: SettingsPanelProps) {
  const { toggle, slider } = tableFields(rotationSettings, panel);
  // The const assertion keeps the names as literal types, so that the keys built from them are
  // checked against rotationSettings.
  const boards = [
    ['engagers', translate('המעורבים ביותר')],
    ['points', translate('נקודות')],
    ['chat', translate('צ׳אט')],
  ] as const;
  return (
    <SettingsSection title={translate('עוד טבלאות בסבב')}>
      <p className="small muted">{translate('בנוסף ללייקים, מתנות ושיתופים')}</p>
      {boards.map(([board, label]) => {
        // For 'chat' this gives 'rot.chat' and, with the suffix, 'rot.chatSec'. The slider waits
        // for a stored true, as an unset ranking is off.
        const key = `rot.${board}` as const;
        return (
          <Fragment key={board}>
            {toggle(key, label)}
            {panel.widget.settings[key] === true && slider(`${key}Sec`, translate('שניות'))}
          </Fragment>
        );
      })}
    </SettingsSection>
  );
}
