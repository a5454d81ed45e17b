/*
 * Asks the streamer first, then has `sendLikeReset` send the host's current like count as the new
 * starting point.
 */
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { type LikeReset, sendLikeReset } from './sendMeterOp';

interface LikeCountResetProps {
  which: LikeReset;
  label?: string;
}

/** Lets a meter that counts the stream's likes begin anew. */
export function LikeCountReset({ which, label = translate('אפס') }: LikeCountResetProps) {
  const reset = async () => {
    const sure = await confirm({
      title: translate('להתחיל את הספירה מאפס?'),
      body: translate('הלייקים ייספרו מעכשיו. הסטטיסטיקה של השידור לא משתנה.'),
      confirmLabel: translate('אפס'),
      danger: true,
    });
    // Nothing is sent without consent, and success is told only once the host has confirmed. After
    // a failure `sendLikeReset` has already shown its error.
    if (sure && (await sendLikeReset(which))) toast(translate('הספירה התחילה מאפס'));
  };
  return (
    <Button size="sm" variant="ghost" icon="refresh" onClick={() => void reset()}>
      {label}
    </Button>
  );
}
