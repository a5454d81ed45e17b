/*
 * Shows the boss's life as a meter, with the length left to the style sheet through --share.
 */
import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { BossState } from '../rules';

/**
 * The caller works out share and keeps it within 0 and 1; hp and maxHp serve the meter's values
 * and the printed numbers.
 */
interface BossLifeBarProps {
  boss: Pick<BossState, 'hp' | 'maxHp'>;
  /** What is left, from 0 to 1. */
  share: number;
  /**
   * Hides the printed figures alone: screen readers still get the values from the aria attributes.
   */
  showNumbers: boolean;
}

export const BossLifeBar = ({ boss: { hp, maxHp }, share, showNumbers }: BossLifeBarProps) => (
  <div
    className="bo-bar"
    role="meter"
    aria-label={translate('חיי הבוס')}
    aria-valuemin={0}
    aria-valuemax={maxHp}
    aria-valuenow={hp}
    data-glow-part="bar"
    data-own-color=""
    style={{ '--share': share } as CSSProperties}
  >
    <i className="bo-ghost" />
    <i className="bo-fill" />
    <i className="bo-ticks" />
    {showNumbers && (
      <b dir="ltr" data-noglow="">
        {formatNumber(hp)} / {formatNumber(maxHp)}
      </b>
    )}
  </div>
);
