/*
 * Draws the deck's top bar: the brand, tabs for the pages, whether the stream is on air, and the
 * stop button. It keeps no state of its own: the caller says which page is shown and hears of taps
 * through onPage and onStop. With a single page the tabs are left out.
 */
import { useEffect, useRef } from 'react';
import type { PadPage } from '@/core/model/deck/padView';
import { translate } from '@/core/model/text/translate';

interface PadBarProps {
  pages: readonly PadPage[];
  /**
   * An index into pages, counted from 0 like the one onPage gives back.
   */
  shown: number;
  onAir: boolean;
  offline: boolean;
  onPage: (index: number) => void;
  onStop: () => void;
}

export function PadBar({ pages, shown, onAir, offline, onPage, onStop }: PadBarProps) {
  return (
    <header className="pad-bar">
      <span className="pad-brand">
        <img src="/pad/icon-192.png" alt="" width={32} height={32} />
        <b>{translate('סטרים דק')}</b>
      </span>
      {pages.length > 1 && <PageTabs pages={pages} shown={shown} onPage={onPage} />}
      <span className="pad-end">
        <span className="pad-air" data-on={onAir ? '' : undefined}>
          {onAir ? translate('בשידור') : translate('לא בשידור')}
        </span>
        <button
          type="button"
          className="pad-stop"
          aria-label={translate('עצור הכל')}
          disabled={offline}
          onClick={onStop}
        >
          <span>■</span>
          <b>{translate('עצור הכל')}</b>
        </button>
      </span>
    </header>
  );
}

/**
 * A page without a name is called by its number counted from 1, so the first, at place 0, becomes
 * page 1.
 */
function PageTabs({ pages, shown, onPage }: Pick<PadBarProps, 'pages' | 'shown' | 'onPage'>) {
  // Given to the shown tab alone. React moves it to the new tab before the effect runs, so the
  // effect finds the right one.
  const current = useRef<HTMLButtonElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: when another page is shown, its tab may be out of sight
  useEffect(() => {
    // With nearest, a tab that is already in full view doesn't move.
    current.current?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }, [shown]);
  return (
    <nav className="pad-tabs" aria-label={translate('עמודים')}>
      {pages.map((page, place) => (
        <button
          key={page.id}
          ref={place === shown ? current : undefined}
          type="button"
          dir="auto"
          aria-current={place === shown ? 'page' : undefined}
          onClick={() => onPage(place)}
        >
          {page.name || translate('עמוד {0}', place + 1)}
        </button>
      ))}
    </nav>
  );
}
