import { translate } from '@/core/model/text/translate';
import { StepTextField } from '../StepTextField';
import type { StepFormProps } from '../stepContext';

/** Lets the bot write in the chat. */
export const ChatStep = (props: StepFormProps) => (
  <StepTextField
    {...props}
    multiline
    label={translate('מה הבוט יכתוב')}
    hint={
      <>
        {translate('נשלח מחשבון ה-TikTok שמחובר ב')}
        <a href="#/botchat">{translate('בוט צ׳אט')}</a>
        {translate('. עד 150 תווים.')}
      </>
    }
    example={translate('תודה {שם} על {מתנה}!')}
  />
);
