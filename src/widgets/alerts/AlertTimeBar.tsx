import { useState } from 'react';
import type { AlertCard } from './rules';
import { clock } from './useAlertCards';

/** Runs out as the card's time does. Mount it anew when that time changes: it finds its own place. */
export function AlertTimeBar({ card: { shownAt, until } }: { card: AlertCard }) {
  const [bornAt] = useState(clock);
  if (!shownAt) return <i className="al-time" style={{ animation: 'none', transform: 'scaleX(0.62)' }} />;
  const duration = Math.max(1, until - shownAt);
  const passed = Math.min(duration, Math.max(0, bornAt - shownAt));
  return (
    <i className="al-time" style={{ animationDuration: `${duration}ms`, animationDelay: `${-passed}ms` }} />
  );
}
