/*
 * Edits the scene that a step switches OBS to. With OBS ready and its scenes known, it offers a
 * list and a button that switches at once; otherwise the name is typed by hand. Both ways write
 * the same scene field and show the same error, so a typed name is still there when the list
 * appears.
 */
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { api } from '@/core/host/api';
import { Notice } from '@/core/kit/Notice';
import { translateRich } from '@/core/language/translator';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import { translate } from '@/core/model/text/translate';
import type { StepFormProps } from '../stepContext';
import { TryButton } from '../TryButton';

export function ObsSceneStep({ step, context, onChange }: StepFormProps) {
  const { obsReady, scenes } = context;
  const { scene } = step;
  const error = context.errorFor('scene');
  const change = (next: string) => onChange({ scene: next });
  // An empty list is handled like no connection, as there would be nothing to choose from.
  if (!obsReady || scenes.length === 0)
    return (
      <>
        <Notice kind="warn">
          {translate('OBS לא מחובר, אז אי אפשר לבחור סצנה מרשימה.')}{' '}
          {translateRich(
            '{0}, או כתוב את שם הסצנה בדיוק כמו ב-OBS.',
            <a href="#/connections">{translate('חבר את OBS')}</a>,
          )}
        </Notice>
        <TextField
          label={translate('שם הסצנה')}
          error={error}
          maxLength={120}
          value={scene}
          onChange={change}
        />
      </>
    );
  // A saved scene that OBS lacks gets an option of its own, so the select can still show it: with
  // 'Intro' saved and only 'Game' in OBS, the options are the blank one, 'Intro' with a remark,
  // and 'Game'.
  return (
    <div className="row step-scene">
      <SelectField label={translate('לאיזו סצנה לעבור')} error={error} value={scene} onChange={change}>
        <option value="">{translate('בחר סצנה')}</option>
        {scene && !scenes.includes(scene) && (
          <option value={scene}>{translate('{0} (לא קיימת ב-OBS)', isolateNoWrap(scene))}</option>
        )}
        {scenes.map(name => (
          <option key={name} value={name} dir="auto">
            {name}
          </option>
        ))}
      </SelectField>
      <TryButton
        icon="monitor"
        label={translate('עבור עכשיו')}
        disabled={!scene}
        run={() => api.obsScene(scene)}
        success={translate('OBS עבר לסצנה')}
        failure={translate('OBS לא עבר לסצנה')}
      />
    </div>
  );
}
