import type { ReactNode } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import './QuickList.css';

/** From so many entries on, a list can be searched. */
const mostUnsearched = 6;
export const isLong = (entries: readonly unknown[]): boolean => entries.length > mostUnsearched;

export const matches = (filter: string, ...texts: readonly string[]): boolean =>
  texts.join(' ').toLowerCase().includes(filter.trim().toLowerCase());

interface QuickListProps {
  filter: string;
  /** The rows that it leaves. */
  children: readonly ReactNode[];
}

export function QuickList({ filter, children }: QuickListProps) {
  const drawn = useDrawnCount(children.length);
  return children.length > 0 ? (
    <ul className="quick">{children.slice(0, drawn)}</ul>
  ) : (
    <p className="dim small">{translate('אין תוצאות ל-"{0}".', isolateText(filter))}</p>
  );
}

interface QuickRowProps {
  /** Switched off: it can be tried out, but does nothing. */
  disabled: boolean;
  busy: boolean;
  tip?: string;
  /** Sets up the page, and sends at once where that is wanted. */
  onFill: (send: boolean) => void;
  children: ReactNode;
}

/** Something that the streamer has set up, to be tried out with a click. */
export const QuickRow = ({ disabled, busy, tip, onFill, children }: QuickRowProps) => (
  <li className="quick-row" data-off={disabled ? '' : undefined}>
    <button type="button" className="quick-fill" data-tip={tip} onClick={() => onFill(false)}>
      {children}
      {disabled && <span className="badge">{translate('כבויה')}</span>}
    </button>
    <Button size="sm" icon="play" disabled={busy} onClick={() => onFill(true)}>
      {translate('שלח')}
    </Button>
  </li>
);
