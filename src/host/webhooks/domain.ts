import { z } from 'zod';
import type { OperationResult } from '@/core/model/data/result';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { eventText } from '@/core/model/events/eventText';
import type { HostContext } from '../contract';
import { StandsForHome } from '../images/publicAddress';
import { isOwnAddress } from '../server/callers';
import { fetchOutside } from '../server/fetchOutside';
import { takeTurns } from './takeTurns';

const longestMs = 5000;
const testShape = z.object({ url: z.string().max(2000) });

/** Tells other programs of an event, such as a game on this computer. */
export default function webhooks(context: HostContext) {
  const { player, routes, port, refuse, translate, clock } = context;
  const inTurn = takeTurns(context);

  async function ask(address: string, body?: object): Promise<OperationResult> {
    const url = URL.canParse(address.trim()) ? new URL(address.trim()) : null;
    if (url?.protocol !== 'http:' && url?.protocol !== 'https:')
      return refuse('הכתובת צריכה להתחיל ב-http:// או https://');
    // Whoever may name an address, as an imported file may, could press all of our buttons.
    if (isOwnAddress(url, port)) return refuse('זו הכתובת של TAVRO עצמו. כתוב כתובת של תוכנה אחרת.');
    return inTurn(() => send(url, body));
  }

  async function send(url: URL, body?: object): Promise<OperationResult> {
    const ending = new AbortController();
    const cancel = clock.after(longestMs, () => ending.abort());
    try {
      const answer = await fetchOutside(url, port, {
        ...(body && {
          method: 'POST',
          headers: { 'content-type': 'application/json' },
          body: JSON.stringify(body),
        }),
        signal: ending.signal,
      });
      // Nobody reads it, and until then its connection stays open.
      await answer.body?.cancel();
      return answer.ok ? { ok: true } : refuse('השרת ענה בשגיאה {0}.', answer.status);
    } catch (error) {
      // Many routers give the streamer's devices such a name, and the address itself would work.
      if (error instanceof StandsForHome)
        return refuse('השם {0} מוביל למכשיר ברשת שלך. כתוב במקומו את כתובת ה-IP של המכשיר.', url.hostname);
      return ending.signal.aborted
        ? refuse('השרת לא ענה תוך 5 שניות. ודא שהוא פועל ושהכתובת נכונה.')
        : refuse('השרת לא ענה. ודא שהוא פועל ושהכתובת והפורט נכונים.');
    } finally {
      cancel();
    }
  }

  player.offer('webhook', ({ url, method, event, viewer }) =>
    ask(url, method === 'POST' ? bodyOf(event, viewer) : undefined),
  );

  routes.post('/api/webhook/test', { body: testShape }, ({ body }) =>
    ask(body.url, {
      event: { type: 'test', user: { id: 'test_user', name: translate('צופה לדוגמה') } },
      text: translate('בדיקה מ-TAVRO'),
      ...forDiscord(translate('בדיקה מ-TAVRO')),
    }),
  );
}

/** Where nothing has happened in the live room, as with a button, there may still be a viewer. */
function bodyOf(event: LiveEvent | null, viewer: LiveUser | null = null) {
  const text = event ? eventText(event) : '';
  const user = event && 'user' in event ? event.user : viewer;
  return {
    event: event ?? { type: 'manual', user: viewer },
    text,
    ...forDiscord([user?.name, text].filter(Boolean).join(': ') || 'TAVRO'),
  };
}

/** Discord refuses what has no such text. Viewers must not be able to call all of its members with an "@everyone". */
const forDiscord = (content: string) => ({ content, allowed_mentions: { parse: [] } });
