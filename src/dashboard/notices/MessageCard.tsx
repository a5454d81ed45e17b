/*
 * Draws the content of one maker message for the dialog: its kind, text, optional image and the
 * buttons that answer it. Each button and the link report through sendMessageEvent, which adds the
 * id to the store's done set; selectMessages then leaves the message out and the dialog moves on,
 * so the card needs no close callback. The dialog shares messageKindOf to name itself when a
 * message has no title.
 */
import { useState } from 'react';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { externalLink } from '@/core/kit/externalLink';
import type { MakerMessage } from '@/core/model/service/cloudConfigSchema';
import { translate } from '@/core/model/text/translate';
import { sendMessageEvent } from './messageStore';

/**
 * The label is a function so that translate runs when the card is drawn, not once when the module
 * loads.
 */
const general = { label: () => translate('עדכון'), icon: 'bell' } as const;
const messageKinds = {
  general,
  promo: general,
  feature: { label: () => translate('חדש ב-TAVRO'), icon: 'sparkle' },
  personal: { label: () => translate('הודעה אישית'), icon: 'chat' },
} as const;

export const messageKindOf = ({ kind }: MakerMessage) => messageKinds[kind];

export function MessageCard({ message, waiting }: { message: MakerMessage; waiting: number }) {
  const { id, title, body, image, route, link, linkLabel } = message;
  const kind = messageKindOf(message);
  // Lasts as long as the card, which is mounted anew for each message id, so one failed image
  // doesn't hide the next message's.
  const [imageFailed, setImageFailed] = useState(false);
  // False for an empty address as well as after a load error; the close button then loses its
  // over-image mark too.
  const hasImage = Boolean(image) && !imageFailed;
  const tell = (event: 'clicked' | 'dismissed') => void sendMessageEvent(id, event);

  // A route wins over a link: 'goals' gives '#/goals' even when a link is set. With neither,
  // target is null, and a single primary button that dismisses stands in place of the link and the
  // ghost button.
  const target = route ? { href: `#/${route}` } : link ? externalLink(link) : null;
  return (
    <>
      <IconButton
        className="frame-message-close"
        data-over-image={hasImage ? '' : undefined}
        icon="x"
        label={translate('סגור')}
        onClick={() => tell('dismissed')}
      />
      {hasImage && (
        <div className="frame-message-image">
          <img src={image} alt="" referrerPolicy="no-referrer" onError={() => setImageFailed(true)} />
        </div>
      )}
      <div className="frame-message-body">
        <span className="frame-message-kind">
          <Icon name={kind.icon} size={16} />
          {kind.label()}
        </span>
        {title && <h2 dir="auto">{title}</h2>}
        <p dir="auto">{body}</p>
        <div className="row">
          {target && (
            <a
              {...target}
              href={target.href}
              className={buttonClass('primary')}
              data-autofocus=""
              onClick={() => tell('clicked')}
            >
              {linkLabel || (route ? translate('בוא נראה') : translate('לפרטים'))}
            </a>
          )}
          {target ? (
            <Button variant="ghost" onClick={() => tell('dismissed')}>
              {translate('אחר כך')}
            </Button>
          ) : (
            <Button variant="primary" data-autofocus="" onClick={() => tell('dismissed')}>
              {translate('הבנתי')}
            </Button>
          )}
          {waiting > 0 && (
            <span className="frame-message-waiting">{translate('ועוד {0} הודעות', waiting)}</span>
          )}
        </div>
      </div>
    </>
  );
}
