import { Button } from '@/core/kit/controls/Button';
import { isolatePlus } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { sendMeterOp } from './sendMeterOp';
import './HypeTools.css';

/** Pushes the hype train by hand, puts it on a level, or stops it. */
export function HypeTools({ levels }: { levels: number }) {
  return (
    <div className="row">
      <Button
        size="sm"
        variant="ghost"
        icon="zap"
        onClick={() => void sendMeterOp('hype-add', { amount: 100 })}
      >
        {isolatePlus(translate('+100 נקודות'))}
      </Button>
      {/* It always shows its first entry, so that the same level can be picked again. */}
      <select
        className="input hype-levels"
        aria-label={translate('קפיצה לרמה')}
        value=""
        onChange={event => void sendMeterOp('hype-level', { level: Number(event.target.value) })}
      >
        <option value="" disabled>
          {translate('קפיצה לרמה…')}
        </option>
        {Array.from({ length: levels }, (_, i) => (
          <option key={i} value={i + 1}>
            {translate('רמה {0}', i + 1)}
          </option>
        ))}
      </select>
      <Button size="sm" variant="ghost" icon="refresh" onClick={() => void sendMeterOp('hype-reset')}>
        {translate('איפוס')}
      </Button>
    </div>
  );
}
