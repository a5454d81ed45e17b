import { translate } from '@/core/model/text/translate';

/** What the host says in Hebrew is for the streamer; anything else comes from the network, and is put into words here. */
export function webhookFailureText(message: string | undefined): string {
  if (!message) return translate('הבדיקה נכשלה.');
  if (/[א-ת]/.test(message)) return message;
  return /timeout|aborted/i.test(message)
    ? translate('השרת לא ענה תוך 5 שניות. ודא שהוא פועל ושהכתובת נכונה.')
    : translate('השרת לא ענה. ודא שהוא פועל ושהכתובת והפורט נכונים.');
}
