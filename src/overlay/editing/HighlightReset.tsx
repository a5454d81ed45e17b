import { api, type Highlight } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { type ConfirmOptions, confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

interface HighlightResetProps {
  highlight: Highlight;
  label: string;
  /** What is said once it is done. */
  done: string;
  /** Words of its own for the question. */
  question?: Pick<ConfirmOptions, 'title' | 'body' | 'confirmLabel'>;
}

/** Lets something that the stream has gathered, such as the coins in the jar, begin anew; it asks first. */
export function HighlightReset({ highlight, label, done, question }: HighlightResetProps) {
  const reset = async () => {
    const sure = await confirm({
      title: label,
      body: translate('אי אפשר לבטל את הפעולה הזו.'),
      confirmLabel: label,
      danger: true,
      ...question,
    });
    if (!sure) return;
    const { ok } = await api.resetHighlight(highlight);
    if (ok) toast(done);
    else toast.error(translate('האיפוס נכשל. נסה שוב.'));
  };
  return (
    <Button size="sm" icon="refresh" onClick={() => void reset()}>
      {label}
    </Button>
  );
}
