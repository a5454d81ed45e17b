import { decideReadAloud } from '@/core/model/chat/readAloud';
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
  const { road, data, player, services, stopping, clock } = context;
  const reasons = tellReasons(context);
  /** When each message that was sent has probably been spoken. */
  let ends: number[] = [];
  stopping.onStop(() => {
    ends = [];
  });
  // The page that speaks falls silent then.
  data.onChange(changed => {
    if (changed.has('tts') && !data.current.tts.enabled) ends = [];
  });

  road.join('automations', 'whole', ({ event, limits }) => {
    const settings = data.current.tts;
    if (event.type !== 'chat' || !settings.enabled) return;
    const now = clock.steady();
    ends = ends.filter(end => end > now);
    // One is being spoken while the others wait.
    if (ends.length > settings.maxQueue) return;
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
    ends.push(Math.max(now, ends.at(-1) ?? 0) + length);
    void player
      .play({ what: 'speech', text: verdict.text, maxQueue: settings.maxQueue })
      .then(({ ok, message }) => ok || !message || reasons.tell(message, message));
  });
}
