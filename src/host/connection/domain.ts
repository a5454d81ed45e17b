/*
 * Links the keeper of the connection with the rest of the host. Settings and the connect and
 * disconnect routes tell the keeper whom to follow; what it reports back goes to the live part,
 * the stream, the road or the listeners for battles and removals. Other domains reach the room
 * through the offered service, whose getters show the state of the moment.
 */
import { z } from 'zod';
import type { BattleEvent } from '@/core/model/battles/battleEvent';
import type { ConnState } from '@/core/model/live/live';
import { isUsername, normalizeUsername } from '@/core/model/viewers/username';
import type { HostContext } from '../contract';
import { tellAll } from '../server/tellAll';
import { keepGiftList } from './giftList';
import { keepConnection } from './keeper';
import type { IsRemoved, StreamerCard } from './room';
import { standInFrom } from './standIn';

const connectShape = z.object({ username: z.string().transform(normalizeUsername).refine(isUsername) });
/** The pages know this message and tell it in words of their own. */
const invalidName = () => ({ ok: false, message: 'invalid username' });

/** Joins the streamer's live room and sets its events on the road. */
export default function connection(context: HostContext) {
  const { routes, road, live, data, services, clock, log } = context;
  const standIn = standInFrom(process.env);
  const giftList = keepGiftList(context);
  const battleListeners = new Set<(event: BattleEvent) => void>();
  const removalListeners = new Set<(isRemoved: IsRemoved) => void>();
  let conn: ConnState = { status: 'idle', username: '', message: '' };
  let streamer: StreamerCard | null = null;
  // Outlives a broken line: `since` moves only when a room with another number is joined.
  let entered = { room: '', since: 0 };
  const part = live.part('conn', () => conn);

  // Only now and then is anybody live, and the library is large: it is loaded when it is needed.
  const rooms = async () => {
    const { tikTokRooms } = await import('./tiktok');
    return tikTokRooms({ clock, log, signKey: () => data.current.settings.signApiKey.trim(), standIn });
  };
  let opened: ReturnType<typeof rooms> | null = null;

  // The number stays here for the room service; the stream is given the card without it.
  function showStreamer(card: StreamerCard): void {
    streamer = card;
    const { uid, ...shown } = card;
    services.find('stream')?.setStreamer(shown);
  }

  const keeper = keepConnection({
    clock,
    log,
    rooms: () => {
      // The promise itself is kept, so a second call while the library is still loading shares the
      // same rooms.
      opened ??= rooms();
      return opened;
    },
    onChange(changed) {
      conn = changed;
      part.changed('now');
    },
    onStreamer: showStreamer,
    onJoined(room, username, startedAt) {
      // Coming back to the same room after a drop keeps the first time of entry.
      if (room.id !== entered.room) entered = { room: room.id, since: clock.now() };
      try {
        services.find('stream')?.enterRoom({ id: room.id, username, startedAt });
      } catch (error) {
        // The room is there all the same, and its gifts are to be seen.
        log.error('The stream could not be begun', error);
      }
      // Not waited for: joining goes on while the list loads, and a failure is only logged.
      giftList
        .refresh(room)
        .catch(error => log.warn('The list of gifts could not be brought up to date', error));
    },
    listener: {
      event(event, origin) {
        // A gift may come with its number alone, so its name and price are filled in before
        // anybody on the road sees it.
        road.handle(event.type === 'gift' ? giftList.complete(event) : event, origin);
      },
      removed(isRemoved) {
        tellAll(log, 'A removed comment was not taken back everywhere', removalListeners, isRemoved);
      },
      likes(count, total) {
        services.find('stream')?.hearLikes(count, total);
      },
      followers(count) {
        // The count comes without the rest of the card, so it is laid over the last known one;
        // before there is a card it is dropped.
        if (streamer) showStreamer({ ...streamer, followers: count });
      },
      battle(event) {
        tellAll(log, 'An event of a battle was not taken up', battleListeners, event);
      },
      animation(id, addresses) {
        services.find('giftAnims')?.locate(id, addresses);
      },
    },
  });

  // A saved name that is not valid is passed on as an empty one, so the keeper never gets a
  // malformed name from the settings.
  function followSettings(): void {
    const { tiktokUsername, autoConnect } = data.current.settings;
    const username = normalizeUsername(tiktokUsername);
    keeper.follow({ username: isUsername(username) ? username : '', automatic: autoConnect });
  }
  followSettings();
  data.onChange(changed => {
    if (changed.has('settings')) followSettings();
  });

  routes.post('/api/connect', { body: connectShape, refused: invalidName }, ({ body: { username } }) => {
    const { settings } = data.current;
    if (settings.tiktokUsername !== username) {
      // The name is saved before connecting. If saving fails, its result is the answer and no
      // connection is begun.
      const saved = data.update('settings', { ...settings, tiktokUsername: username });
      if (!saved.ok) return saved;
    }
    keeper.connect(username);
    return { ok: true };
  });

  routes.post('/api/disconnect', () => {
    keeper.disconnect();
    return { ok: true };
  });

  services.offer('room', {
    // Null while the keeper has no room, even if a name is set. The streamer's number is empty
    // until a card has come.
    get current() {
      if (!keeper.room) return null;
      const { username } = conn;
      return { id: keeper.room.id, username, streamerUid: streamer?.uid ?? '', since: entered.since };
    },
    get onAir() {
      return keeper.isInStream;
    },
    get gifts() {
      return giftList.catalogue();
    },
    onBattle: listener => {
      battleListeners.add(listener);
    },
    onRemoved: listener => {
      removalListeners.add(listener);
    },
  });

  // Handed back to the host as the way to end the connection.
  return () => keeper.stop();
}
