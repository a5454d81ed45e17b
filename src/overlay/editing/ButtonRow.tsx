/*
 * Wraps the buttons it is given in one styled div.
 */
import type { ReactNode } from 'react';
import './ButtonRow.css';

export function ButtonRow({ children }: { children: ReactNode }) {
  return <div className="button-row">{children}</div>;
}
