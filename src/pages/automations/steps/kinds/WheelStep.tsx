/*
 * Explains what the step does and warns when the profile on air shows no wheel; there is nothing
 * to set, so it reads only the context and never calls onChange.
 */
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { MissingWidget } from '../MissingWidget';
import type { StepFormProps } from '../stepContext';

/** Spins the wheel of the games page. */
export function WheelStep({ context }: StepFormProps) {
  return (
    <>
      <p className="muted small">
        {translateRich(
          'מסובב את הגלגל שהגדרת ב{0}, עם שם הצופה כמי שסובב.',
          <a href="#/games">{translate('משחקים')}</a>,
        )}
      </p>
      {!context.wheelVisible && (
        <MissingWidget>
          {translate('בפרופיל הפעיל אין רכיב "גלגל מזל" גלוי, אז הסיבוב לא ייראה בשידור.')}
        </MissingWidget>
      )}
    </>
  );
}
