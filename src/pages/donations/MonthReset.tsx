/*
 * Offers a small button that sets the month's donations back to zero, after a question, and tells
 * how it went.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { IconButton } from '@/core/kit/controls/IconButton';
import { confirm } from '@/core/kit/windows/confirm';
import { translate } from '@/core/model/text/translate';

export const MonthReset = () => (
  <IconButton
    size="sm"
    icon="refresh"
    label={translate('אפס את התרומות של החודש')}
    onClick={() => void reset()}
  />
);

async function reset(): Promise<void> {
  const sure = await confirm({
    title: translate('לאפס את התרומות של החודש?'),
    body: translate('הסכום של החודש בשידור יחזור ל-0. אי אפשר לבטל את הפעולה הזו.'),
    confirmLabel: translate('אפס'),
    danger: true,
  });
  // The reset can't be undone, so without a yes no request goes out.
  if (!sure) return;
  const words = { done: translate('התרומות של החודש אופסו'), failure: translate('האיפוס נכשל. נסה שוב.') };
  // `tellSaved` gets the result with both texts, so success and failure are told in one place.
  tellSaved(await api.resetHighlight('donations'), words);
}
