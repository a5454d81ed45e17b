/*
 * Lets a streamer change how the follower count looks and what it tells. Values are read from the
 * widget's settings, and changes go out through setSetting; the component holds no state, so a new
 * design shows once the widget prop has changed. That design also decides whether the field for
 * the milestone step is there.
 */
import { useCallback } from 'react';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { FollowerDesignPicker } from './FollowerDesignPicker';
import { followerDesign, followersColor } from './settings';

export default function TotalFollowersPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text, toggle, number } = settingFields(widget, setSetting, stringOr);
  // Read through the same function as in the widget, so that the picker and the picture agree when
  // no design has been stored.
  const design = followerDesign(widget.settings);
  // Stays the same function as long as setSetting does, so the picker isn't handed a new `onPick`
  // at each render.
  const pick = useCallback((id: string) => setSetting('design', id), [setSetting]);
  return (
    <>
      <FollowerDesignPicker value={design} onPick={pick} />
      {text('title', translate('כותרת'), { fallback: translate('סה״כ עוקבים'), max: 200 })}
      <HexColorField
        label={translate('צבע')}
        value={followersColor(widget.settings)}
        onChange={color => setSetting('color', color, true)}
      />
      {toggle('showNew', translate('להראות כמה עקבו בשידור הזה'), {
        description: translate('תווית קטנה: +12 בשידור'),
      })}
      {(design === 'milestone' || design === 'hud') &&
        number('milestone', translate('כל כמה עוקבים יעד'), {
          fallback: 0,
          min: 0,
          max: 1_000_000,
          whenLeft: true,
          hint: translate('0 = אוטומטי: 6,819 מכוון ל-7,000'),
        })}
      <p className="small muted">
        {translate('המספר מגיע מ-TikTok כשמתחברים לשידור, ועולה עם כל עוקב חדש.')}
      </p>
    </>
  );
}
