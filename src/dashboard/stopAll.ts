import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

/** Clears at once everything that is shown or played on the stream. */
export async function stopAll(): Promise<void> {
  const { ok } = await api.stopAll();
  if (ok) toast(translate('עצרנו הכל: התראות, סרטונים, צלילים והקראה'));
  else toast.error(translate('העצירה נכשלה'));
}
