/*
 * Shows the form for a support request and, once it is sent, a thank-you panel in its place. Each
 * edit goes both to React state and to the draft in supportInbox, from which a newly opened form
 * starts. Submitting checks the draft against ticketFormSchema, posts it with createTicket, and
 * then either shows a message and leaves the text alone, or clears title and text and keeps the
 * returned ticket for onSent. The time of the last success lives outside the component, so the
 * cooldown holds even when the form is closed and opened again.
 */
import { type FormEvent, useRef, useState } from 'react';
import { InputField } from '@/core/forms/InputField';
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Segmented } from '@/core/kit/controls/Segmented';
import { Icon } from '@/core/kit/drawings/Icon';
import { ticketKinds } from '@/core/model/service/supportTicket';
import { appVersion } from '@/core/model/service/version';
import { translate } from '@/core/model/text/translate';
import {
  createTicket,
  maxTicketText,
  type SupportTicket,
  setTicketDraft,
  type TicketDraft,
  ticketDraft,
  ticketFormSchema,
} from '@/core/support/supportInbox';
import { ticketKindLabel } from './labels';

/** Two hasty presses are one request. */
const ticketCooldownMs = 5000;
/** The form may have been closed since. */
let sentAt = Number.NEGATIVE_INFINITY;

interface TicketFormProps {
  /** The page that the streamer writes about. */
  screen: string;
  /** The streamer wants to see the sent ticket. */
  onSent: (ticket: SupportTicket) => void;
}

export function TicketForm({ screen, onSent }: TicketFormProps) {
  const [draft, setDraft] = useState(ticketDraft);
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  const [sent, setSent] = useState<SupportTicket | null>(null);
  // A ref changes at once, while busy only changes with the next render. A second submit that
  // comes before that render is therefore still stopped.
  const sending = useRef(false);
  // A screen name passes only as 1 to 40 lower-case letters, digits or hyphens: 'gift-list' stays,
  // 'GiftAnims' becomes 'home'. The result is what gets sent and also what the note under the
  // fields shows.
  const from = /^[a-z0-9-]{1,40}$/.test(screen) ? screen : 'home';
  const isBug = draft.kind === 'bug';

  // Both copies of the draft get the same new object, and the error goes because it spoke of the
  // old text. The change is merged into the draft of the current render, so two fields that change
  // together belong in one call; a second call would undo the first.
  const write = (change: Partial<TicketDraft>) => {
    const next = { ...draft, ...change };
    setDraft(next);
    setTicketDraft(next);
    setError('');
  };

  const send = async (event: FormEvent) => {
    event.preventDefault();
    // A press that comes too early is dropped without a message. The starting value of minus
    // infinity makes the first difference infinite, so the first send passes; after a success at
    // 12000, a press at 16000 gives 4000 and is ignored. performance.now does not jump when the
    // computer's clock is changed.
    if (sending.current || performance.now() - sentAt < ticketCooldownMs) return;
    const checked = ticketFormSchema.safeParse({ ...draft, screen: from });
    // Only the first issue is reported, and the first part of its path names the field at fault.
    if (!checked.success) return setError(faultText(checked.error.issues[0]?.path[0]));
    sending.current = true;
    setBusy(true);
    const result = await createTicket(checked.data);
    sending.current = false;
    setBusy(false);
    if (!result.ok) return setError(result.error);
    // Only a success starts the cooldown, so a failed request can be tried again right away.
    sentAt = performance.now();
    // Kind and email stay in the draft for a further request. Clearing the stored draft too keeps
    // the sent text from returning when the form is next opened.
    write({ title: '', text: '' });
    setSent(result.ticket);
  };

  if (sent) {
    return (
      <div className="support-tab support-thanks" role="status">
        <Icon name="check" size={32} />
        <strong>{translate('תודה! הפנייה התקבלה')}</strong>
        <p className="muted">
          {translate('התשובה תגיע לכאן, ללשונית "הפניות שלי". כשתגיע, תופיע נקודה על כפתור התמיכה.')}
        </p>
        <Button size="sm" variant="primary" onClick={() => onSent(sent)}>
          {translate('לפנייה שלי')}
        </Button>
        <Button size="sm" variant="ghost" onClick={() => setSent(null)}>
          {translate('פנייה נוספת')}
        </Button>
      </div>
    );
  }
  // noValidate turns off the browser's own check of the email field; otherwise it would block the
  // submit and show its own bubble before the schema could answer in the page's language.
  return (
    <form className="support-tab" noValidate onSubmit={event => void send(event)}>
      <Segmented
        label={translate('סוג הפנייה')}
        value={draft.kind}
        options={ticketKinds.map(kind => [kind, ticketKindLabel(kind)] as const)}
        onChange={kind => write({ kind })}
      />
      <TextField
        label={translate('כותרת')}
        value={draft.title}
        maxLength={120}
        placeholder={isBug ? translate('למשל: הטיימר נעצר אחרי קרב') : translate('במשפט אחד')}
        onChange={title => write({ title })}
      />
      <TextField
        label={translate('תיאור')}
        hint={<span className="ltr tabular">{`${draft.text.length} / ${maxTicketText}`}</span>}
        value={draft.text}
        rows={6}
        maxLength={maxTicketText}
        placeholder={
          isBug ? translate('מה עשית, מה קרה, ומה ציפית שיקרה') : translate('מה היית רוצה שיהיה ב-TAVRO?')
        }
        onChange={text => write({ text })}
      />
      <InputField label={translate('מייל לחזרה (לא חובה)')}>
        {id => (
          <input
            id={id}
            className="input"
            type="email"
            dir="ltr"
            value={draft.email}
            maxLength={200}
            placeholder="name@example.com"
            onChange={event => write({ email: event.target.value })}
          />
        )}
      </InputField>
      <p className="muted small">
        {translate('מצורפים אוטומטית: גרסה {0}, המסך "{1}" ומזהה המחשב.', appVersion, from)}
      </p>
      <div className="support-send">
        {error && (
          <p className="support-error" role="alert">
            <Icon name="warn" size={16} />
            {error}
          </p>
        )}
        <Button
          type="submit"
          variant="primary"
          icon="onward"
          busy={busy}
          disabled={!draft.title.trim() || !draft.text.trim()}
        >
          {translate('שלח')}
        </Button>
      </div>
    </form>
  );
}

/**
 * Picks the message for the field that failed. Everything except email and title, an issue without
 * a path included, gets the message about the description.
 */
function faultText(field: PropertyKey | undefined): string {
  if (field === 'email') return translate('כתובת המייל לא נראית תקינה. אפשר גם להשאיר אותה ריקה.');
  if (field === 'title') return translate('כתוב כותרת קצרה.');
  return translate('כתוב מה קרה או מה היית רוצה.');
}
