/*
 * Edits the address that a step calls and the method it uses. The address takes placeholders from
 * a list of its own, not from the rule's trigger as step texts do. The method changes more than
 * what is saved: the hint differs, and only POST has the button that sends a test.
 */
import { InputField } from '@/core/forms/InputField';
import { TemplateTextInput } from '@/core/forms/TemplateTextInput';
import { api } from '@/core/host/api';
import { Field } from '@/core/kit/controls/Field';
import { Segmented } from '@/core/kit/controls/Segmented';
import { webhookPlaceholders } from '@/core/model/automations/automationTexts';
import { translate } from '@/core/model/text/translate';
import type { StepFormProps } from '../stepContext';
import { TryButton } from '../TryButton';

/** A program on the same computer. */
const example = 'http://127.0.0.1:5730/wheel?user={nickname}';

/** Tells another program of the event. */
export function WebhookStep({ step, context, onChange }: StepFormProps) {
  // Anything but POST gets the hint for GET and no test button.
  const posts = step.method === 'POST';
  // Blanks around the address are cut at each edit, which matters because the pattern for the test
  // button is tied to the start of the text. Upper case passes too; an ftp address, or one without
  // a scheme, leaves the button disabled.
  return (
    <>
      <p className="muted small">
        {translate(
          'Webhook הוא פנייה לכתובת אינטרנט, כדי שתוכנה אחרת (FiveM, GameTik, Streamer.bot) תגיב לאירוע.',
        )}
      </p>
      <InputField label={translate('כתובת')} error={context.errorFor('url')}>
        <TemplateTextInput
          ltr
          value={step.url}
          onChange={url => onChange({ url: url.trim() })}
          placeholders={webhookPlaceholders()}
          example={example}
        />
      </InputField>
      <Field
        label={translate('איך לשלוח')}
        hint={
          posts
            ? translate('שולח את פרטי האירוע (הצופה, המתנה, ההודעה) כ-JSON.')
            : translate('רק פותח את הכתובת. את הפרטים שמים בתוך הכתובת, עם הכפתורים שמתחת לשדה.')
        }
      >
        <div className="row">
          <Segmented
            label={translate('איך לשלוח')}
            value={step.method}
            options={[
              ['POST', translate('POST – עם פרטי האירוע')],
              ['GET', translate('GET – רק הכתובת')],
            ]}
            onChange={method => onChange({ method })}
          />
          {posts && (
            <TryButton
              icon="globe"
              label={translate('שלח בדיקה')}
              disabled={!/^https?:\/\//i.test(step.url)}
              run={() => api.testWebhook(step.url)}
              success={translate('הבדיקה נשלחה והכתובת ענתה')}
              failure={translate('הכתובת לא ענתה')}
            />
          )}
        </div>
      </Field>
    </>
  );
}
