/*
 * Sets the points of all viewers back to 0, after a confirmation. The card changes nothing on
 * screen by itself: `onDone` lets the parent fetch the new numbers. With no viewers the button is
 * disabled.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { severalOf } from './rates';

interface ResetCardProps {
  /** How many viewers there are. */
  total: number;
  unit: string;
  onDone: () => void;
}

export function ResetCard({ total, unit, onDone }: ResetCardProps) {
  const reset = async () => {
    // Waits for the streamer's choice. The body names how many viewers are affected, and says that
    // coins, likes and history are kept and that there is no way back.
    const sure = await confirm({
      title: translate('לאפס את ה{0} של כל הצופים?', severalOf(unit)),
      body: translate(
        '{0} צופים יחזרו ל-0 {1}. המטבעות, הלייקים וההיסטוריה נשמרים. אי אפשר לבטל את זה.',
        formatHe(total),
        unit,
      ),
      confirmLabel: translate('אפס לכולם'),
      danger: true,
    });
    if (!sure) return;
    // One call reports either outcome; `onDone` is handed over as `whenDone`.
    tellSaved(await api.resetPoints(), {
      done: translate('ה{0} של כל הצופים אופסו', severalOf(unit)),
      failure: translate('האיפוס נכשל. נסה שוב.'),
      whenDone: onDone,
    });
  };
  return (
    <Card
      title={translate('איפוס')}
      description={translate('מאפס את הנקודות של כולם, למשל בתחילת עונה או תחרות חדשה.')}
    >
      <div className="points-reset">
        <Button variant="danger" disabled={total === 0} onClick={() => void reset()}>
          {translate('אפס את ה{0} של כולם', severalOf(unit))}
        </Button>
      </div>
    </Card>
  );
}
