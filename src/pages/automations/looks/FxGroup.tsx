import type { ReactNode } from 'react';
import { Switch } from '@/core/kit/controls/Switch';
import { LookGroup } from './LookGroup';

interface FxGroupProps {
  title: string;
  /** For effects that can be off. Their controls are there only while they are on. */
  on?: boolean;
  onSwitch?: (on: boolean) => void;
  children: ReactNode;
}

export function FxGroup({ title, on = true, onSwitch, children }: FxGroupProps) {
  return (
    <LookGroup title={title} action={onSwitch && <Switch checked={on} label={title} onChange={onSwitch} />}>
      {on && children}
    </LookGroup>
  );
}
