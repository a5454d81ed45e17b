/*
 * Lets the streamer pick the action screen of a step and compares the pick with the screens of the
 * profile on air. A visible screen gets a hint; a hidden or absent one gets a warning, with a link
 * to the studio and the screens that would work. The warning doesn't block the pick, which goes
 * out through onChange either way.
 */
import { ScreenPicker } from '@/core/forms/ScreenPicker';
import { Field } from '@/core/kit/controls/Field';
import { Notice } from '@/core/kit/Notice';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import { translate } from '@/core/model/text/translate';
import type { StepFormProps } from './stepContext';

const screenCount = 8;

/** On which action screen a step shows; says when nobody would see it there. */
export function ScreenField({ step, context, onChange }: StepFormProps) {
  const { screens, profileName } = context;
  const profile = isolateNoWrap(profileName);
  // Undefined when the profile has no such screen, which the notice below tells apart from
  // 'hidden'.
  const state = screens.get(step.screen);
  // With screens 1 visible, 2 hidden and 3 visible this gives 1 and 3, so a step on 2 is offered 1
  // / 3. With none visible, the notice ends in a plain full stop instead.
  const free = [...screens].flatMap(([screen, its]) => (its === 'visible' ? [screen] : []));
  return (
    <Field
      label={translate('באיזה מסך פעולות')}
      hint={
        state === 'visible' &&
        translate(
          'מסכים עם נקודה ירוקה מופיעים בפרופיל "{0}". כל מסך מציג דבר אחד בכל פעם, והשאר מחכים בתור.',
          profile,
        )
      }
    >
      <ScreenPicker
        value={step.screen}
        onChange={screen => onChange({ screen })}
        screens={screens}
        count={screenCount}
      />
      {state !== 'visible' && (
        <Notice kind="warn">
          {state === 'hidden'
            ? translate('מסך {0} מוסתר בפרופיל "{1}", אז זה לא יוצג בשידור.', step.screen, profile)
            : translate(
                'בפרופיל "{0}" אין רכיב "מסך פעולות" עם מסך {1}, אז זה לא יוצג בשידור.',
                profile,
                step.screen,
              )}{' '}
          <a href="#/studio">
            {state === 'hidden' ? translate('הצג אותו בסטודיו') : translate('הוסף אותו בסטודיו')}
          </a>
          {free.length > 0 ? ` ${translate('או בחר מסך {0}.', free.join(' / '))}` : '.'}
        </Notice>
      )}
    </Field>
  );
}
