import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { Button } from '@/core/kit/controls/Button';
import { counterName } from '@/core/model/goals/goalValue';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import './CounterTools.css';
import { sendMeterOp } from './sendMeterOp';

interface CounterToolsProps {
  /** As the streamer typed it. */
  name: unknown;
  /** Without a field for the step, which then is 1. */
  compact?: boolean;
}

/** Moves a counter of the streamer's own, on every goal that counts by its name. */
export function CounterTools({ name, compact = false }: CounterToolsProps) {
  const [step, setStep] = useState(1);
  const counter = counterName(name);
  const add = (delta: number) => void sendMeterOp('counter-add', { name: counter, delta });
  return (
    <div className="row counter-tools">
      <Button size="sm" variant="ghost" icon="minus" onClick={() => add(-step)}>
        {isolateLtr(`−${step}`)}
      </Button>
      <Button size="sm" icon="plus" onClick={() => add(step)}>
        {isolateLtr(`+${step}`)}
      </Button>
      {!compact && (
        <AmountField label={translate('בכל לחיצה')} min={1} max={1_000_000} value={step} onChange={setStep} />
      )}
      <Button
        size="sm"
        variant="ghost"
        icon="refresh"
        onClick={() => void sendMeterOp('counter-set', { name: counter, value: 0 })}
      >
        {translate('לאפס')}
      </Button>
    </div>
  );
}
