/*
 * Shows parts of the home page with made-up data: the connection card in its different states, the
 * live feed, and the platform activity ticker. Each exported component is one scene and needs no
 * server. The first two scenes use fixed samples, while the ticker gets a `load` that invents new
 * rows at each call, so that it keeps moving.
 */
import '@/core/kit/base.css';
import { useRef } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { FeedItem, LiveEvent } from '@/core/model/events/events';
import type { ConnState } from '@/core/model/live/live';
import { type ActivityEvent, eventKinds, type PlatformActivity } from '@/core/model/live/platformActivity';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { PlatformActivityTicker } from './activity/PlatformActivityTicker';
import { HomeConnectionCard } from './connection/HomeConnectionCard';
import { DuplicateLinkNotice } from './DuplicateLinkNotice';
import { LiveFeedCard } from './feed/LiveFeedCard';
import './home.css';

const data = defaultAppData();
const user = { id: 'dana_x', name: 'דנה' };
/**
 * 26 hours back falls on an earlier calendar day, at whatever hour the gallery is opened.
 */
const yesterday = Date.now() - 26 * 3_600_000;
/**
 * The first session has no username and ends the moment it starts; the second lasts about 2 hours
 * and 13 minutes. The cast allows records with only some of the fields.
 */
const sessions = [
  { id: '2', username: '', startedAt: yesterday, endedAt: yesterday, coins: 30_000 },
  { id: '1', username: 'noa.live', startedAt: yesterday, endedAt: yesterday + 8_000_000, coins: 48_210 },
] as StreamSession[];

/**
 * Idle and error come twice each, since the card has to cope with and without a username or a
 * message. The last one is connected while `online` is false; the others get true by default.
 */
const states: (ConnState & { online?: boolean })[] = [
  { status: 'idle', username: '', message: '' },
  { status: 'idle', username: 'noa.live', message: 'השידור הסתיים.' },
  { status: 'connecting', username: 'noa.live', message: '' },
  { status: 'waiting', username: 'noa.live', message: '' },
  { status: 'connected', username: 'noa.live', message: '' },
  { status: 'error', username: 'noa.live', message: 'החיבור נכשל: שרת החתימה עמוס או לא עונה.' },
  { status: 'error', username: 'noa.live', message: '' },
  { status: 'connected', username: 'noa.live', message: '', online: false },
];

export function Connection() {
  const input = useRef<HTMLInputElement>(null);
  return (
    <div className="page home">
      {states.map(({ online = true, ...conn }, i) => (
        <HomeConnectionCard
          key={i}
          live={{
            ...initialLiveState,
            online,
            conn,
            stats: { ...initialLiveState.stats, startedAt: Date.now() - 4_980_000 },
          }}
          data={{ ...data, settings: { ...data.settings, tiktokUsername: conn.username } }}
          sessions={sessions}
          inputRef={input}
        />
      ))}
      <DuplicateLinkNotice
        live={{
          ...initialLiveState,
          presence: { portrait: 1, landscape: 0, links: { alerts: 2, 'top-gifts': 3 } },
        }}
        data={data}
      />
    </div>
  );
}

/**
 * An event, then the names of the automations and of the VIP entries it set off. What is left out
 * becomes an empty list in `feed`. The rose names one automation twice, to show a repeated name.
 */
const events: [LiveEvent, automations?: string[], vips?: string[]][] = [
  [
    { type: 'gift', user, gift: 'Rose', coins: 1, count: 25 },
    ['ורד קטן', 'ורד קטן', 'צליל', 'מסך 2', 'אורות'],
    ['כניסת דנה'],
  ],
  [{ type: 'chat', user, text: 'היי, מתי משחקים?' }, [], ['כניסת דנה']],
  [
    {
      type: 'chat',
      user,
      text: 'a message in English, long enough to need a second line when the window is narrow, or a third one',
    },
  ],
  [{ type: 'join', user }],
  [{ type: 'like', user, count: 1200 }, ['אלף לייקים']],
  [{ type: 'treasure', user, coins: 500 }],
  [{ type: 'donation', user, amount: 12.5, currency: 'USD', text: 'בהצלחה' }],
];
/**
 * Ids fall from 100 and times go back 9 seconds a step, so the list runs from newest to oldest.
 */
const feed: FeedItem[] = events.map(([event, automations = [], vips = []], i) => ({
  id: 100 - i,
  at: Date.now() - i * 9000,
  event,
  fired: { automations, vips },
}));

export function Feed() {
  return (
    <div className="page home">
      <LiveFeedCard feed={feed} onTest={() => {}} testBusy={false} />
    </div>
  );
}

/**
 * Shared by newRow and load: ids have to keep rising across calls, because the ticker takes only
 * rows above the last id it saw.
 */
let lastId = 100;
const since = Date.now() - 40 * 3_600_000;
/**
 * Remainders of the id vary the fields without chance. Id 102 divides by 3 and by 2, so it has
 * neither streamer nor viewer name; it gets 2 actions and hue 4 × 51 = 204.
 */
const newRow = (): ActivityEvent => {
  const id = ++lastId;
  const k = eventKinds[id % eventKinds.length]!;
  return {
    id,
    k,
    g: k === 'gift' ? 'Rose' : undefined,
    x: k === 'like' ? 15 : k === 'gift' ? 5 : undefined,
    c: k === 'gift' ? 5 : undefined,
    a: id % 4,
    s: id % 3 ? `streamer.${id % 7}` : null,
    v: id % 2 ? 'דנה' : null,
    t: Date.now() - 3000,
    h: (id % 7) * 51,
  };
};
let recent: ActivityEvent[] = [];
const load = async (): Promise<PlatformActivity> => {
  // Twelve rows are made in rising order and then reversed, because the ticker expects the newest
  // first. The first call gives 112 down to 101; older rows follow, up to 60 in all.
  recent = [...Array.from({ length: 12 }, newRow).reverse(), ...recent].slice(0, 60);
  // Grows with the ids, by 12 × 31 = 372 a call, so that the total has something to count up to.
  const total = 4_812_000 + lastId * 31;
  return { at: Date.now(), total, since, lastHour: 3120, day: 61_400, live: 84, recent };
};

export function Activity() {
  return (
    <div className="page home">
      <PlatformActivityTicker load={load} />
    </div>
  );
}
