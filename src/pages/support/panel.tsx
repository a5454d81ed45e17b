/*
 * Shows three tabs of help and holds the state that has to outlast a single tab: which one is
 * open, which ticket is open, and the screen the panel was opened from. The chat stays mounted and
 * is merely hidden, while the form and the list are mounted only on their own tab. Control moves
 * between them through callbacks: the chat and the list can lead to the form, and a sent form
 * leads to the list.
 */
import { useState } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Tabs } from '@/core/kit/controls/Tabs';
import { Icon } from '@/core/kit/drawings/Icon';
import { isKeptEscape, isPageCovered, useKeyLayer } from '@/core/kit/windows/keyLayers';
import { translate } from '@/core/model/text/translate';
import { useSupportInbox } from '@/core/support/supportInbox';
import type { SupportPanelProps } from '@/dashboard/pageContract';
import { FaqChat } from './questions/FaqChat';
import './support.css';
import { TicketForm } from './tickets/TicketForm';
import { TicketList } from './tickets/TicketList';

type Tab = 'chat' | 'new' | 'mine';

/** Help beside the page: answers at once, and a way to the people behind the program. */
export default function SupportChat({ onClose, supportEmail, screen, tab: first }: SupportPanelProps) {
  // The prop only sets the tab at mounting; a later change of it does not switch tabs.
  const [tab, setTab] = useState<Tab>(first);
  const [openTicket, setOpenTicket] = useState<string | null>(null);
  // The page that the streamer came from, also when an answer has led to another one since.
  const [origin] = useState<string>(screen);
  const { unseen } = useSupportInbox();

  // The focus moves after onClose, and to nothing if the button is not on the page. Links in the
  // chat call onClose directly, so following one does not pull the focus to the sidebar.
  const close = () => {
    onClose();
    document.querySelector<HTMLElement>('.sidebar-support')?.focus();
  };
  // Escape is left alone while something covers the page or when another part keeps it for itself;
  // returning true reports that it was used here.
  useKeyLayer(true, event => {
    if (event.key !== 'Escape' || isPageCovered() || isKeptEscape(event)) return false;
    close();
    return true;
  });

  return (
    <div className="support own-layer" role="dialog" aria-label={translate('עזרה ותמיכה')}>
      <div className="support-head">
        <Icon name="chat" size={22} />
        <div className="grow">
          <strong>{translate('תמיכה')}</strong>
          <p className="muted small">{translate('תשובות מיידיות על TAVRO')}</p>
        </div>
        <IconButton icon="x" label={translate('סגור')} onClick={close} />
      </div>
      <Tabs<Tab>
        label={translate('תמיכה')}
        value={tab}
        onChange={setTab}
        tabs={[
          { id: 'chat', label: translate('שאלות') },
          { id: 'new', label: translate('הצעות ודיווח תקלות') },
          {
            id: 'mine',
            label: (
              <>
                {translate('הפניות שלי')}
                {unseen > 0 && (
                  <span className="support-dot own-colors" role="img" aria-label={translate('תשובה חדשה')} />
                )}
              </>
            ),
          },
        ]}
      />
      {/* The conversation stays while the streamer looks at another tab. */}
      <div className="support-tab" hidden={tab !== 'chat'}>
        <FaqChat
          active={tab === 'chat'}
          email={supportEmail}
          onLeave={onClose}
          onTicket={() => setTab('new')}
        />
      </div>
      {tab === 'new' && (
        <TicketForm
          screen={origin}
          onSent={ticket => {
            // Set before the tab changes, so that the list already has the ticket to open when it
            // mounts.
            setOpenTicket(ticket.id);
            setTab('mine');
          }}
        />
      )}
      {tab === 'mine' && (
        <TicketList openId={openTicket} onOpen={setOpenTicket} onNew={() => setTab('new')} />
      )}
    </div>
  );
}
