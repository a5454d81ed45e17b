import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';

/** Clears at once everything that is shown or played on the stream. */
export async function stopAll(): Promise<void> {
  const { ok } = await api.stopAll();
  if (ok) toast('עצרנו הכל: התראות, סרטונים, צלילים והקראה');
  else toast.error('העצירה נכשלה');
}
