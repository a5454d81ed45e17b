/*
 * Shows the live controls that a goal's metric calls for. For 'subs' that is a reset button, for
 * 'custom' the name of a counter and the buttons that move it, and for other metrics nothing.
 */
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { CounterTools } from '@/overlay/meters/controls/CounterTools';
import { LiveControlBox } from '@/overlay/meters/controls/LiveControlBox';
import { SubsReset } from '@/overlay/meters/controls/SubsReset';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

/** Moves what only the streamer can move. */
export function LiveOptions({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { metric, counter } = widget.settings;
  // Only the counter's name needs this text field.
  const { text } = settingFields(widget, setSetting, stringOr);
  if (metric === 'subs')
    return (
      <LiveControlBox hint={translate('נספרים המנויים של השידור הזה')}>
        <div className="row">
          <SubsReset />
        </div>
      </LiveControlBox>
    );
  // The 'subs' case has returned above, so from here on the goal counts with a named counter.
  // Goals that use the same name share one count, as the hint tells the streamer.
  if (metric !== 'custom') return null;
  return (
    <LiveControlBox hint={translate('המונה שלך: הוא זז רק מהכפתורים, ונשמר בין שידורים')}>
      {text('counter', translate('שם המונה'), {
        hint: translate('שני יעדים עם אותו שם סופרים יחד'),
        placeholder: 'main',
        max: 24,
      })}
      <CounterTools name={counter} />
    </LiveControlBox>
  );
}
