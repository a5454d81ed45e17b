/*
 * Asks first, then sends `subs-reset` with an empty body; unlike a like reset, it reads no figure
 * from the host beforehand.
 */
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { sendMeterOp } from './sendMeterOp';

/** Lets subscriber goals count from now on. */
export function SubsReset() {
  const reset = async () => {
    const sure = await confirm({
      title: translate('לספור מנויים מאפס?'),
      body: translate('רק מנויים מעכשיו ייספרו ביעד.'),
      confirmLabel: translate('אפס'),
      danger: true,
    });
    // A false result comes with an error toast from `sendMeterOp`, so only success is told here.
    if (sure && (await sendMeterOp('subs-reset'))) toast(translate('ספירת המנויים התחילה מאפס'));
  };
  return (
    <Button size="sm" variant="ghost" icon="refresh" onClick={() => void reset()}>
      {translate('אפס')}
    </Button>
  );
}
