import { decideReadAloud } from '@/core/model/chat/readAloud';
import type { Comment } from '../connection/room';
import type { HostContext } from '../contract';
import { tellReasons } from '../play/reasons';

/** Roughly how fast a voice speaks at its usual pace, with the breath before a new message. */
const lettersASecond = 14;
const pauseMs = 400;

/**
 * Reads the chat aloud by the streamer's rules. Messages wait in the page that speaks, and nothing tells how long it
 * takes; a message that the full queue would drop isn't sent, or its viewer would have to wait for nothing.
 */
export default function readAloud(context: HostContext) {
  const { road, data, player, services, stopping, send, clock } = context;
  const reasons = tellReasons(context);
  /** The messages that were sent, and when each has probably been spoken. */
  let sent: { end: number; comment: Comment; speech: string }[] = [];
  stopping.onStop(() => {
    sent = [];
  });
  // The page that speaks falls silent then.
  data.onChange(changed => {
    if (changed.has('tts') && !data.current.tts.enabled) sent = [];
  });
  services.when('room', room =>
    room.onRemoved(isRemoved => {
      const unsaid = sent.filter(({ comment }) => isRemoved(comment));
      sent = sent.filter(each => !unsaid.includes(each));
      if (unsaid.length > 0) send.all({ t: 'unsaid', texts: unsaid.map(({ speech }) => speech) });
    }),
  );

  road.join('automations', 'whole', ({ event, limits }) => {
    const settings = data.current.tts;
    if (event.type !== 'chat' || !settings.enabled) return;
    const now = clock.steady();
    sent = sent.filter(({ end }) => end > now);
    // One is being spoken while the others wait.
    if (sent.length > settings.maxQueue) return;
    const { user, text } = event;
    const place = settings.roles.includes('top') ? (services.find('stream')?.gifterPlace(user) ?? 0) : 0;
    const listed = services.find('listedViewers');
    const verdict = decideReadAloud(settings, user, text, {
      // Only this viewer's own place matters.
      topGifters: place > 0 ? [...Array<string>(place - 1).fill(''), user.id] : [],
      isListed: listed ? users => listed.has(users, user) : undefined,
    });
    if (!verdict.read || !verdict.text.trim()) return;
    if (!limits.pass({ [`read aloud ${user.id}`]: settings.userCooldown * 1000 })) return;

    const length = pauseMs + (verdict.text.length / lettersASecond / settings.rate) * 1000;
    const end = Math.max(now, sent.at(-1)?.end ?? 0) + length;
    sent.push({ end, comment: event, speech: verdict.text });
    void player
      .play({ what: 'speech', text: verdict.text, maxQueue: settings.maxQueue })
      .then(({ ok, message }) => ok || !message || reasons.tell(message, message));
  });
}
