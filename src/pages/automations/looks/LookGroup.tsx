import { type ReactNode, useId } from 'react';
import './LookGroup.css';

interface LookGroupProps {
  title: string;
  /** At the end of the head. */
  action?: ReactNode;
  children?: ReactNode;
}

/** Controls of a look that belong together. */
export function LookGroup({ title, action, children }: LookGroupProps) {
  const id = useId();
  return (
    <section className="sd-group" aria-labelledby={id}>
      <header>
        <h3 id={id}>{title}</h3>
        {action}
      </header>
      {children}
    </section>
  );
}
