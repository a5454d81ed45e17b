/*
 * Lays out the controls along the top of the dashboard and keeps them within its width. The live
 * client goes to the parts that show or change live state, while a search is handed to the caller
 * and stopping goes straight to stopAll. After React has placed the header, an effect measures it
 * and watches its children for changes of size. That effect runs again when the first data arrive,
 * because the switches join the row only then.
 */
import { useLayoutEffect, useRef } from 'react';
import { buttonClass } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';
import { stopAll } from '../stopAll';
import { ConnectBar } from './ConnectBar';
import { keepTopBarFitting } from './fitTopBar';
import { LanguageMenu } from './LanguageMenu';
import { LiveCounters } from './LiveCounters';
import { PresenceTally } from './PresenceTally';
import { ProfileChip } from './ProfileChip';
import { QuickToggles } from './QuickToggles';
import './TopBar.css';

interface TopBarProps {
  client: LiveClient;
  /**
   * Called for a click alone; the Control+K that the button announces is not handled in this
   * component.
   */
  onSearch: () => void;
}

export function TopBar({ client, onSearch }: TopBarProps) {
  // Null while rendering. The layout effect runs after React has set it and before the browser
  // paints, so it can rely on the element.
  const bar = useRef<HTMLElement>(null);
  // False until the first data arrive. keepTopBarFitting watches just the children it finds when
  // it starts, which is why this value also restarts it.
  const ready = useLive(client, state => state.data !== null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the switches that come with the data are to be watched too
  useLayoutEffect(() => keepTopBarFitting(bar.current!), [ready]);

  return (
    <header ref={bar} className="topbar">
      <ProfileChip client={client} />
      <button
        type="button"
        className={buttonClass('ghost', undefined, 'btn-icon')}
        aria-label={translate('חיפוש מסכים ופעולות')}
        aria-keyshortcuts="Control+K"
        data-tip={translate('חיפוש מהיר (Ctrl K)')}
        data-tip-pos="below"
        onClick={onSearch}
      >
        <Icon name="search" size={18} />
      </button>
      <LiveCounters client={client} />
      <ConnectBar client={client} />
      {ready && <QuickToggles client={client} />}
      <PresenceTally client={client} orientation="portrait" />
      <PresenceTally client={client} orientation="landscape" />
      <button
        type="button"
        className={buttonClass('stop', undefined, 'topbar-stop')}
        onClick={() => void stopAll()}
        data-tip={translate('מנקה מיד את כל מה שמוצג או מתנגן בשידור')}
        data-tip-pos="below"
      >
        <Icon name="stop" size={18} />
        <span className="topbar-stop-label">{translate('עצור הכל')}</span>
      </button>
      <LanguageMenu />
    </header>
  );
}
