/*
 * Lets the streamer add or take away points for one viewer, showing the balance before and after
 * as the amount changes. The direction and the amount are kept apart: the amount stays positive,
 * and gets its sign only for the preview and for the request. A success tells the parent through
 * `onDone` and then closes; a failure leaves the dialog open with what was entered.
 */
import { type FormEvent, useId, useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { Segmented } from '@/core/kit/controls/Segmented';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { formatHe } from '@/core/model/text/numbers';
import { onwardArrow } from '@/core/model/text/onwardArrow';
import { isolateText } from '@/core/model/text/textDirection';
import { translate, wordAfter } from '@/core/model/text/translate';
import type { ViewerRecord } from '@/core/model/viewers/viewers';
import { severalOf } from './rates';

const pointPresets = [10, 50, 100, 500, 1000];
/**
 * Keeps two decimals: 12.346 becomes 12.35. It also clears the tails of floating point sums, so
 * 0.1 + 0.2 shows as 0.3.
 */
const rounded = (points: number) => Math.round(points * 100) / 100;

interface PointsAdjustDialogProps {
  viewer: ViewerRecord;
  unitName: string;
  onClose: () => void;
  /**
   * Called only after the host accepted the change, just before `onClose`. Cancelling calls
   * `onClose` alone.
   */
  onDone: () => void;
}

/** Gives a viewer points, or takes some away. */
export function PointsAdjustDialog({ viewer, unitName, onClose, onDone }: PointsAdjustDialogProps) {
  const [adds, setAdds] = useState(true);
  const [amount, setAmount] = useState(100);
  const [busy, setBusy] = useState(false);
  // The submit button sits in the dialog's footer, outside the form element, and reaches the form
  // through this id.
  const form = useId();
  const current = rounded(viewer.points);
  // Only a preview, and never below 0. With 40 points, adding 100 shows 140, while taking 100
  // gives -60 and shows 0.
  const result = Math.max(0, rounded(current + (adds ? amount : -amount)));

  const send = async (event: FormEvent) => {
    event.preventDefault();
    // A second submit while the first is running would change the points twice.
    if (busy || amount <= 0) return;
    setBusy(true);
    // Sends the signed difference, not the new balance. Taking 100 sends -100 even when the viewer
    // has 40.
    const { ok } = await api.adjustPoints(viewer.id, adds ? amount : -amount);
    setBusy(false);
    if (!ok) return void toast.error(translate('העדכון נכשל. ייתכן שהצופה נמחק בינתיים.'));
    // When taking points, the message names no more than the viewer had: 40 in the case of 100
    // taken from 40.
    toast(
      adds
        ? translate('נוספו {0} {1} ל-{2}', formatHe(amount), unitName, isolateText(viewer.name))
        : translate(
            'הורדו {0} {1} מ-{2}',
            formatHe(Math.min(amount, current)),
            unitName,
            isolateText(viewer.name),
          ),
    );
    // The parent hears of the change before the dialog goes away.
    onDone();
    onClose();
  };

  return (
    <Dialog
      size="narrow"
      title={translate('ה{0} של {1}', severalOf(unitName), isolateText(viewer.name))}
      description={translate('עכשיו: {0} {1}.', formatHe(current), wordAfter(formatHe(current), unitName))}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          <Button type="submit" form={form} variant="primary" busy={busy} disabled={amount <= 0}>
            {adds ? translate('הוסף {0}', formatHe(amount)) : translate('הורד {0}', formatHe(amount))}
          </Button>
        </>
      )}
    >
      <form id={form} className="stack" onSubmit={event => void send(event)}>
        <Segmented
          accent
          label={translate('הוספה או הורדה')}
          value={adds}
          options={[
            [true, translate('הוספה')],
            [false, translate('הורדה¦subtract')],
          ]}
          onChange={setAdds}
        />
        <AmountField
          label={translate('כמה')}
          name={translate('כמה נקודות')}
          min={0}
          max={1_000_000}
          unit={unitName}
          value={amount}
          onChange={setAmount}
        />
        <div className="row" role="group" aria-label={translate('כמות מוכנה')}>
          {pointPresets.map(preset => (
            <button
              key={preset}
              type="button"
              className="chip"
              aria-pressed={preset === amount}
              onClick={() => setAmount(preset)}
            >
              {formatHe(preset)}
            </button>
          ))}
        </div>
        <p aria-live="polite">
          {formatHe(current)}
          {onwardArrow()}
          <strong>{formatHe(result)}</strong> {wordAfter(formatHe(result), unitName)}
          {!adds && amount > current && (
            <span className="muted small points-floor">{translate('אי אפשר לרדת מתחת ל-0.')}</span>
          )}
        </p>
      </form>
    </Dialog>
  );
}
