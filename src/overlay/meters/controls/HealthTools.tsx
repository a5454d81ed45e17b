/*
 * Heals, hits or refills the health bar by sending one meter operation for each press. No reply is
 * awaited, as `sendMeterOp` shows the error toast itself; only the amount for the next press is
 * kept here.
 */
import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { sendMeterOp } from './sendMeterOp';

/** Hits and heals the health bar by hand; `compact` without a field for how much. */
export function HealthTools({ compact = false }: { compact?: boolean }) {
  // Heal and hit share this amount, while a refill sends none. With `compact` nothing can change
  // it, so each press sends 100.
  const [amount, setAmount] = useState(100);
  return (
    <>
      {!compact && (
        <AmountField label={translate('כמה')} min={1} max={1_000_000} value={amount} onChange={setAmount} />
      )}
      <div className="row">
        <Button size="sm" variant="ghost" icon="plus" onClick={() => void sendMeterOp('hp-heal', { amount })}>
          {translate('ריפוי')}
        </Button>
        <Button
          size="sm"
          variant="ghost"
          icon="minus"
          onClick={() => void sendMeterOp('hp-damage', { amount })}
        >
          {translate('פגיעה')}
        </Button>
        <Button size="sm" variant="ghost" icon="refresh" onClick={() => void sendMeterOp('hp-refill')}>
          {translate('מילוי מלא')}
        </Button>
      </div>
    </>
  );
}
