import type { CSSProperties } from 'react';
import { formatDuration } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';

interface BoxClockProps {
  lifeMs: number;
  leftMs: number;
}

/** A hand that goes round once until the chest opens, and the time that is left. */
export function BoxClock({ lifeMs, leftMs }: BoxClockProps) {
  const isOpen = leftMs <= 0;
  const turn = isOpen ? 1 : Math.max(0, lifeMs - leftMs) / lifeMs;
  return (
    <span className="trb-clock">
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <circle cx="12" cy="12" r="10" />
        <path d="M12 12V4.5" style={{ '--turn': `${360 * turn}deg` } as CSSProperties} />
      </svg>
      {isOpen ? <b>{translate('פתוח!')}</b> : <b dir="ltr">{formatDuration(leftMs)}</b>}
    </span>
  );
}
