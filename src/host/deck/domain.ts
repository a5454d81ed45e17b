import { deckButton } from '@/core/model/schemas/deck';
import { type HostContext, type HostRequest, RawAnswer } from '../contract';
import { keepKey } from './deckKey';
import { holdDoor } from './door';
import { oncePerPress } from './oncePerPress';
import { showDeck } from './padState';
import { runButton } from './runButton';
import { slowGuesses } from './slowGuesses';

/** A press names a button, and nobody has to show a key to send one. */
const longestPress = 1000;

/** The phone as a control deck: what it sees, what its buttons do, and who may press them. */
export default function deck(context: HostContext) {
  const { routes, data, networkDoor, stopping, secrets, refuse, translate, clock } = context;
  const key = keepKey(secrets);
  const door = holdDoor(context);
  const pad = showDeck(context, key);
  const guessed = slowGuesses(clock);
  const once = oncePerPress(clock);
  const isOn = () => data.current.deck.enabled;
  const isOff = () => refuse('הסטרים דק כבוי ב-TAVRO. הפעל אותו במסך "סטרים דק" כדי שהכפתורים יעבדו.');

  // ---- The dashboard ----

  const pairing = () => {
    const addresses = networkDoor.addresses();
    const open = networkDoor.port !== 0;
    const port = networkDoor.port || door.usualPort;
    const urls = addresses.map(address => `http://${address}:${port}/pad?k=${key.current()}`);
    return { ok: true, key: key.current(), urls, addresses, open, error: door.error() };
  };
  routes.get('/api/deck/info', ({ dashboard }) => (dashboard ? pairing() : { ok: false }));
  routes.post('/api/deck/key', ({ dashboard }) => {
    if (!dashboard) return { ok: false };
    key.renew();
    pad.changed();
    return pairing();
  });

  routes.post('/api/deck/try', { body: deckButton }, ({ body }) => runButton(context, body));

  // ---- The phone ----

  const inJson = (status: number, message = '') =>
    new RawAnswer(JSON.stringify({ ok: false, message }), { 'content-type': 'application/json' }, status);

  const withKey = (answer: (request: HostRequest) => unknown) => async (request: HostRequest) => {
    if (key.fits(request.headers['x-deck-key'])) return answer(request);
    await guessed(request.from);
    return inJson(401);
  };
  const forPads = { network: true, maxBytes: longestPress };

  /**
   * The phone waits only so long, and says until when. What comes later, over a bad connection or because the computer
   * stood still, was told to have failed, and may have been pressed again: all of it would play at once.
   */
  const inTime = (answer: (request: HostRequest) => unknown) =>
    withKey(request =>
      clock.steady() > Number(request.headers['x-deck-until']) ? inJson(408) : answer(request),
    );

  routes.get(
    '/pad/api/state',
    forPads,
    withKey(({ query }) => {
      const headers = { 'content-type': 'application/json', 'x-deck-time': String(clock.steady()) };
      return new RawAnswer(JSON.stringify(pad.state(query.v)), headers);
    }),
  );

  routes.post(
    '/pad/api/press',
    forPads,
    inTime(({ body, headers }) => {
      if (!isOn()) return isOff();
      const id = (body as { id?: unknown } | undefined)?.id;
      const button = data.current.deck.pages.flatMap(page => page.buttons).find(each => each?.id === id);
      if (!button) return inJson(404, translate('הכפתור הזה כבר לא על הלוח.'));
      return once(headers['x-deck-press']?.toString(), () => runButton(context, button));
    }),
  );

  routes.post(
    '/pad/api/stop',
    forPads,
    inTime(() => {
      if (!isOn()) return isOff();
      stopping.stop();
      return { ok: true };
    }),
  );

  // An element of a page sends no headers, so the address of a picture tells that it comes from who has the key.
  routes.get(
    '/pad/picture/:file',
    forPads,
    ({ params, query }) => pad.picture(params.file!, query.s) ?? new RawAnswer(null, {}, 404),
  );
}
