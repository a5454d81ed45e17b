/*
 * Runs a conversation that is a growing list of messages, starting with a greeting and suggested
 * questions. A typed question goes through matchFaq, while a pressed suggestion already names its
 * entry; both add the question and its answer together. Messages carry the entries and flags from
 * which the links, suggestions and ticket button below them are drawn. Nothing is removed from the
 * list while the component stays mounted.
 */
import { type FormEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { maker } from '@/core/model/service/maker';
import { translate } from '@/core/model/text/translate';
import { type FaqEntry, suggestedEntries } from './faqEntries';
import { matchFaq } from './rules';

interface Message {
  id: number;
  from: 'bot' | 'user';
  text: string;
  /** What the text answers; it knows the page where it is done. */
  answer?: FaqEntry;
  /**
   * Offered as buttons below the text; pressing one goes to choose.
   */
  related?: FaqEntry[];
  /** Nothing was found: the maker can be asked. */
  ticket?: boolean;
}

/**
 * Counts across mounts, because the ids serve as React keys and must differ within a list. The
 * first message gets 1.
 */
let lastId = 0;
const said = (message: Omit<Message, 'id'>): Message => ({ ...message, id: ++lastId });

const greeting = () =>
  said({ from: 'bot', text: translate('כתוב שאלה על TAVRO או בחר נושא:'), related: suggestedEntries() });

const answerWith = (entry: FaqEntry, related: FaqEntry[]) =>
  said({ from: 'bot', text: entry.answer, answer: entry, related });

/**
 * An empty address selects the text that does not mention one, so no gap is left in the sentence.
 */
function notFound(email: string): Message {
  const text = email
    ? translate(
        'לא מצאתי תשובה לזה. נסה לנסח במילים אחרות, למשל "איך מוסיפים יעד". אם זה לא עוזר, שלח לנו פנייה או כתוב ל-{0} ונחזור אליך.',
        email,
      )
    : translate(
        'לא מצאתי תשובה לזה. נסה לנסח במילים אחרות, למשל "איך מוסיפים יעד". אם זה לא עוזר, שלח לנו פנייה ונחזור אליך.',
      );
  return said({ from: 'bot', text, related: suggestedEntries(3), ticket: true });
}

interface FaqChatProps {
  /** In sight. */
  active: boolean;
  email: string;
  /** An answer leads to another page. */
  onLeave: () => void;
  onTicket: () => void;
}

/** Answers questions out of a table, without asking anybody. */
export function FaqChat({ active, email, onLeave, onTicket }: FaqChatProps) {
  // Passed as a function so that a greeting, and an id with it, is not made on each render.
  const [messages, setMessages] = useState(() => [greeting()]);
  const [question, setQuestion] = useState('');
  const input = useRef<HTMLInputElement>(null);
  const list = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (active) input.current?.focus();
  }, [active]);
  // Runs once the new messages are in the DOM, so scrollHeight includes them. The greeting alone
  // does not scroll.
  useLayoutEffect(() => {
    if (messages.length > 1) list.current?.scrollTo({ top: list.current.scrollHeight, behavior: 'smooth' });
  }, [messages.length]);

  // Appends in one update, which keeps a question directly before its answer.
  const add = (...more: Message[]) => setMessages(known => [...known, ...more]);

  const ask = (event: FormEvent) => {
    event.preventDefault();
    const text = question.trim();
    if (!text) return;
    setQuestion('');
    // matchFaq returns at most three, so up to two remain as related.
    const [best, ...related] = matchFaq(text);
    // A blank support address falls back to the maker's; if that is empty too, notFound leaves the
    // address out.
    const answer = best ? answerWith(best, related) : notFound(email.trim() || maker.email);
    add(said({ from: 'user', text }), answer);
  };

  const choose = (entry: FaqEntry) => {
    // The entry usually finds itself, leaving two of three. Should it not be among them, the cut
    // to two below still holds. The answer itself comes from the entry, whatever ranks first.
    const related = matchFaq(entry.question).filter(({ id }) => id !== entry.id);
    add(said({ from: 'user', text: entry.question }), answerWith(entry, related.slice(0, 2)));
  };

  return (
    <>
      <div className="support-messages" ref={list} role="log" aria-live="polite">
        {messages.map(({ id, from, text, answer, related, ticket }) => (
          <div key={id} className="support-message" data-from={from}>
            <p dir={from === 'user' ? 'auto' : undefined}>{text}</p>
            {answer?.route && (
              <a className="btn btn-sm" href={answer.route} onClick={onLeave}>
                {answer.routeLabel || translate('פתח')}
                <Icon name="onward" size={16} />
              </a>
            )}
            {ticket && (
              <button type="button" className="btn btn-sm" onClick={onTicket}>
                {translate('שלח פנייה')}
                <Icon name="onward" size={16} />
              </button>
            )}
            {related && related.length > 0 && (
              <div className="support-chips">
                {related.map(entry => (
                  <button key={entry.id} type="button" className="chip" onClick={() => choose(entry)}>
                    {entry.question}
                  </button>
                ))}
              </div>
            )}
          </div>
        ))}
      </div>
      <form className="support-ask" onSubmit={ask}>
        <input
          ref={input}
          className="input"
          dir={question ? 'auto' : undefined}
          value={question}
          onChange={event => setQuestion(event.target.value)}
          maxLength={200}
          placeholder={translate('כתוב שאלה…')}
          aria-label={translate('השאלה שלך')}
        />
        <IconButton
          type="submit"
          variant="primary"
          icon="onward"
          label={translate('שלח')}
          disabled={!question.trim()}
        />
      </form>
    </>
  );
}
