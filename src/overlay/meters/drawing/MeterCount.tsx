import { compactCount } from './compactCount';
import { MeterText, type MeterTextProps } from './MeterText';
import { useAnimatedCount } from './useAnimatedCount';

interface MeterCountProps extends Omit<MeterTextProps, 'children'> {
  value: number;
  /** Jumps a little whenever the count falls. */
  knocks?: boolean;
}

/** A figure that moves to its newest value. Only its digits are drawn anew meanwhile, not the meter around them. */
export function MeterCount({ value, knocks = false, ...text }: MeterCountProps) {
  const { shown, knock } = useAnimatedCount(value);
  const { className = '' } = text;
  const jumps = knocks && knock > 0 ? 'mt-knock' : '';
  return (
    <MeterText key={knock} {...text} className={`mt-number ${jumps} ${className}`}>
      {compactCount(shown)}
    </MeterText>
  );
}
