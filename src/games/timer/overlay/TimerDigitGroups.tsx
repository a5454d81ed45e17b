import { Fragment } from 'react';
import type { TimerDesign } from '../themes';
import { timerUnitWords } from './digits';
import { FlipDigit } from './FlipDigit';
import { ReelDigit, type ReelDigitProps } from './ReelDigit';
import { SegmentDigit } from './SegmentDigit';

interface TimerDigitGroupsProps extends Pick<ReelDigitProps, 'up' | 'turns' | 'spin' | 'kickId' | 'metal'> {
  /** The digits of hours, minutes and seconds. */
  parts: readonly string[];
  kind: TimerDesign['digits'];
  /** Counted from the right: digits below this place make whole turns. */
  turnsFrom: number;
  /** Shows what each group counts. */
  labels: boolean;
}

const betweenReels = 0.04;

/** The time as it stands on the clock. Digits are known by their place from the right, and stay when others come. */
export function TimerDigitGroups({
  parts,
  kind,
  turnsFrom,
  turns,
  labels,
  ...motion
}: TimerDigitGroupsProps) {
  const words = timerUnitWords().slice(-parts.length);
  const length = parts.join('').length;

  const drawDigit = (digit: number, fromLeft: number) => {
    const place = length - 1 - fromLeft;
    if (kind === 'flip') return <FlipDigit key={place} digit={digit} />;
    if (kind === 'seg') return <SegmentDigit key={place} digit={digit} />;
    const delay = motion.up ? fromLeft * betweenReels : 0;
    return (
      <ReelDigit key={place} {...motion} digit={digit} delay={delay} turns={place < turnsFrom ? turns : 0} />
    );
  };
  return parts.map((part, index) => {
    const before = parts.slice(0, index).join('').length;
    return (
      <Fragment key={parts.length - index}>
        {index > 0 && (
          <span className="tm-colon" aria-hidden="true">
            <i />
            <i />
          </span>
        )}
        <span className="tm-group">
          <span className="tm-digits">
            {Array.from(part, (digit, at) => drawDigit(Number(digit), before + at))}
          </span>
          {labels && (
            <small className="tm-word" dir="auto">
              {words[index]}
            </small>
          )}
        </span>
      </Fragment>
    );
  });
}
