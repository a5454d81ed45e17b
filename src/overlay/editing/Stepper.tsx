import type { ReactNode } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { cycleOption } from './cycleOption';
import './Stepper.css';

interface StepperProps<Option> {
  options: readonly Option[];
  value: Option;
  onPick: (option: Option) => void;
  /** What the two buttons are called. */
  previous: string;
  next: string;
  /** Says which one is chosen; read aloud when it changes. */
  children: ReactNode;
}

/** Goes through a few options, round and round. */
export const Stepper = <Option,>({
  options,
  value,
  onPick,
  previous,
  next,
  children,
}: StepperProps<Option>) => (
  <div className="stepper">
    <IconButton
      icon="left"
      size="sm"
      label={previous}
      onClick={() => onPick(cycleOption(options, value, -1))}
    />
    <div aria-live="polite">{children}</div>
    <IconButton icon="right" size="sm" label={next} onClick={() => onPick(cycleOption(options, value, 1))} />
  </div>
);
