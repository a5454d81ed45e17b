import type { ChatUser, GiftEvent, LiveEvent, LiveUser } from '@/core/model/events/events';
import { giftKey } from '@/core/model/gifts/giftKey';
import type {
  ChatLine,
  GivenGift,
  LastEvents,
  RankedUser,
  StatsRecord,
  TimelineSample,
  TopGift,
} from '@/core/model/live/stats';
import type { EngagementCounts, Engager } from '@/core/model/live/streamTracker';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { keepEngagement } from './engagement';
import { type GuestBook, keepGuestBook } from './guestBook';
import { type Guest, keepGift, newGuest, type RankingName, rankingNames, shownUser } from './guests';
import { keepRanking, newRankingMark, type RankingMark } from './ranking';
import { type CountedLikes, countUnheard } from './roomLikes';
import { addSample, sampleEveryMs, sampleSlackMs, setBackTimeline } from './timeline';

/** What one viewer holds until the next one comes. */
interface Highlights {
  last: LastEvents;
  lastAt: Partial<Record<keyof LastEvents, number>>;
  topGift: TopGift | null;
}

/** The figures of one stream, small enough to be written with every event. The bulkier lists stand apart. */
export interface StreamFigures extends Highlights, CountedLikes {
  startedAt: number;
  /** When something last happened; 0 while nothing has. */
  activeAt: number;
  /** The same while viewers were there. Streams that an older version has begun lack it. */
  liveAt?: number;
  likesBefore?: number;
  coins: number;
  follows: number;
  shares: number;
  viewers: number;
  peakViewers: number;
  messages: number;
  gifts: number;
  giftCounts: Record<string, number>;
  rankings: Record<RankingName, RankingMark>;
  /** The test viewer's part of the sums. */
  tested?: Sums;
  /** What the viewers hold while the test viewer stands in their place. */
  untested?: Highlights;
}

/** What a past stream is remembered by. */
const sumNames = ['likes', 'coins', 'follows', 'shares', 'messages', 'gifts'] as const;
type Sums = Record<(typeof sumNames)[number], number>;

export const sums = (read: (name: keyof Sums) => number): Sums =>
  Object.fromEntries(sumNames.map(name => [name, read(name)])) as Sums;

export interface StreamLists {
  chat: ChatLine[];
  timeline: TimelineSample[];
  jar: StatsRecord['jar'] & { lastId: number };
}

/** The account of one stream. It knows no clock and keeps nothing itself: time and stored state are handed in. */
export interface StreamAccount {
  readonly figures: StreamFigures;
  readonly lists: StreamLists;
  /** Takes up the viewers of this stream who were stored. */
  enter(stored: readonly Guest[]): void;
  /** Everything at the moment it happens; of a repeated gift each new part. Answers whose row changed. */
  count(event: LiveEvent, at: number, chatId: () => number): Guest | null;
  /** Counts the likes that no event tells of, given the next event's and the room's. Answers how many those are. */
  hearLikes(count: number, total: number): number;
  /** Shows a line of the chat that counts for nobody. */
  quote(user: LiveUser, text: string, id: number): void;
  /** Takes lines out of the chat, and answers which. */
  removeLines(isRemoved: (line: ChatLine) => boolean): ChatLine[];
  /** A gift with its whole streak, once it has ended. */
  finishGift(gift: GiftEvent, at: number): void;
  /** Takes a sample when one is due. */
  sample(at: number): boolean;
  resetRanking(name: RankingName): void;
  emptyJar(): void;
  emptyLast(): void;
  /** Drops what is too old to be called the latest. */
  ageLast(now: number): boolean;
  /** The computer's clock was set back by so much: they are as old as they were. */
  setBack(ms: number): void;
  /** Answers the viewers whose rows changed, null where there was nothing to take from. */
  decayLikes(percent: number): Guest[] | null;
  guest(user: LiveUser): Guest | null;
  /** Place by coins, from 1; 0 for everyone else. */
  gifterPlace(user: LiveUser): number;
  readonly guestCount: number;
  /** Drops viewers who only ever liked a little, oldest first, until so many are left. */
  forgetPassers(leave: number): void;
  /**
   * Leaves the test viewer out of every list, and gives the viewers back what they held. The sums stay: goals never run
   * backwards. Answers the emptied rows.
   */
  forgetTests(): Guest[];
  record(): Partial<StatsRecord>;
  /** By all coins of the stream, also after the ranking was started again. */
  givers(): RankedUser[];
  engagers(): Engager[];
}

const ranked = 10;
const chatLines = 100;
const jarItems = 60;
const lastKeptMs = 24 * 60 * 60 * 1000;
const engagementPauseMs = 10_000;
/** Also when the clock was set back: nobody waits until it is that late again. */
const isPast = (last: number, now: number) => Math.abs(now - last) >= engagementPauseMs;

export const noLastEvents = (): LastEvents => ({
  follow: null,
  share: null,
  subscribe: null,
  gift: null,
  like: null,
  join: null,
});

export const newFigures = (startedAt: number): StreamFigures => ({
  startedAt,
  activeAt: 0,
  liveAt: 0,
  likes: 0,
  coins: 0,
  follows: 0,
  shares: 0,
  viewers: 0,
  peakViewers: 0,
  messages: 0,
  gifts: 0,
  giftCounts: {},
  last: noLastEvents(),
  lastAt: {},
  topGift: null,
  rankings: {
    likes: newRankingMark(),
    gifts: newRankingMark(),
    shares: newRankingMark(),
    messages: newRankingMark(),
  },
});

export const newLists = (): StreamLists => ({
  chat: [],
  timeline: [],
  jar: { total: 0, items: [], lastId: 0 },
});

export function keepAccount(figures: StreamFigures, lists: StreamLists): StreamAccount {
  // Without a prototype a gift may have any name, "constructor" too.
  figures.giftCounts = Object.assign(Object.create(null), figures.giftCounts);
  const guests = keepGuestBook();
  const rankings = Object.fromEntries(
    rankingNames.map(name => [name, keepRanking(name, figures.rankings[name], ranked)]),
  ) as Record<RankingName, ReturnType<typeof keepRanking>>;
  const taking = keepEngagement(ranked);
  let hasJustCome = true;

  /** Where it is to be noted who is the latest and the greatest. */
  function highlightsOf(user: ChatUser): Highlights[] {
    if (isTestViewer(user)) {
      const { last, lastAt, topGift } = figures;
      figures.untested ??= { last: { ...last }, lastAt: { ...lastAt }, topGift };
      return [figures];
    }
    return highlights();
  }
  const highlights = (): Highlights[] => (figures.untested ? [figures, figures.untested] : [figures]);

  function addLine(line: ChatLine): void {
    lists.chat.push(line);
    if (lists.chat.length > chatLines) lists.chat.shift();
  }

  function remember<K extends keyof LastEvents>(kind: K, what: NonNullable<LastEvents[K]>, at: number): void {
    for (const { last, lastAt } of highlightsOf(viewerOf(what))) {
      last[kind] = what;
      lastAt[kind] = at;
    }
  }

  function take(guest: Guest, kind: keyof EngagementCounts, amount: number): void {
    if (amount === 0) return;
    guest.counts[kind] += amount;
    taking.raise(guest, kind);
  }

  function fillJar(gift: GiftEvent): void {
    const { jar } = lists;
    jar.total += gift.coins * gift.count;
    // The vessel tells from the ids how often it was full, so every single gift has one.
    const first = jar.lastId + Math.max(1, gift.count - jarItems + 1);
    jar.lastId += gift.count;
    for (let id = first; id <= jar.lastId; id++) {
      jar.items.push({ id, image: gift.image ?? '', coins: gift.coins });
    }
    if (jar.items.length > jarItems) jar.items.splice(0, jar.items.length - jarItems);
  }

  function countGift(guest: Guest, gift: GiftEvent): void {
    const value = gift.coins * gift.count;
    const name = giftKey(gift.gift);
    figures.coins += value;
    figures.gifts += gift.count;
    figures.giftCounts[name] = (figures.giftCounts[name] ?? 0) + gift.count;
    rankings.gifts.add(guest, value);
    take(guest, 'coins', value);
    keepGift(guest.gifts, { gift: gift.gift, image: gift.image ?? '', coins: gift.coins });
    fillJar(gift);
  }

  return {
    figures,
    lists,

    enter(stored) {
      for (const guest of stored) guests.enter(guest);
      taking.enter(stored);
      for (const name of rankingNames) rankings[name].enter(stored);
    },

    count(event, at, chatId) {
      figures.activeAt = at;
      if (event.type === 'viewers') {
        // The room tells only some seconds after we came in: they were there before, and no curve starts at 0.
        if (figures.peakViewers === 0) for (const sample of lists.timeline) sample.viewers = event.count;
        figures.viewers = event.count;
        figures.peakViewers = Math.max(figures.peakViewers, event.count);
        return null;
      }
      // Most who come in never do anything, so an entrance alone opens no row.
      if (event.type === 'join') {
        remember('join', shownUser(event.user, guests.find(event.user)?.user), at);
        return null;
      }
      const guest = guests.take(event.user);
      const before = isTestViewer(event.user) ? { ...figures } : null;
      switch (event.type) {
        case 'gift':
          countGift(guest, event);
          break;
        case 'like':
          figures.likes += event.count;
          rankings.likes.add(guest, event.count);
          take(guest, 'likes', event.count);
          remember('like', guest.user, at);
          break;
        case 'follow':
          figures.follows++;
          if (!guest.counts.follows) take(guest, 'follows', 1);
          remember('follow', guest.user, at);
          break;
        case 'subscribe':
          if (!guest.counts.subs) take(guest, 'subs', 1);
          remember('subscribe', guest.user, at);
          break;
        case 'share':
          figures.shares++;
          rankings.shares.add(guest, 1);
          if (isPast(guest.shareAt, at)) {
            guest.shareAt = at;
            take(guest, 'shares', 1);
          }
          remember('share', guest.user, at);
          break;
        case 'chat':
          figures.messages++;
          rankings.messages.add(guest, 1);
          if (isPast(guest.chatAt, at)) {
            guest.chatAt = at;
            take(guest, 'chats', 1);
          }
          addLine({ id: chatId(), user: speaker(event.user, guest.user), text: event.text });
          break;
        case 'donation':
          remember('donation', { amount: event.amount, currency: event.currency, user: guest.user }, at);
          break;
      }
      if (before) figures.tested = sums(name => (before.tested?.[name] ?? 0) + figures[name] - before[name]);
      return guest;
    },

    hearLikes(count, total) {
      const unheard = countUnheard(figures, lists.timeline, count, total);
      if (hasJustCome && unheard > 0) figures.likesBefore = figures.likes;
      hasJustCome = false;
      return unheard;
    },

    quote(user, text, id) {
      addLine({ id, user: speaker(user, shownUser(user, guests.find(user)?.user)), text });
    },

    removeLines(isRemoved) {
      const removed = lists.chat.filter(isRemoved);
      lists.chat = lists.chat.filter(line => !removed.includes(line));
      return removed;
    },

    finishGift(gift, at) {
      const { user } = guests.take(gift.user);
      const coins = gift.coins * gift.count;
      const given = { gift: gift.gift, image: gift.image ?? '', coins };
      const anim = gift.anim ? { anim: gift.anim } : {};
      const text = `${gift.gift} ×${gift.count}`;
      remember('gift', { user, text, ...given, count: gift.count, ...anim }, at);
      for (const held of highlightsOf(user)) {
        if (coins > (held.topGift?.coins ?? 0)) held.topGift = { user, ...given, at, ...anim };
      }
    },

    sample(at) {
      const previous = lists.timeline.at(-1);
      // The clock was set back while the program was closed.
      if (previous && previous.t > at) setBackTimeline(lists.timeline, previous.t - at);
      if (previous && at - previous.t < sampleEveryMs - sampleSlackMs) return false;
      const { viewers, likes, coins } = figures;
      addSample(lists.timeline, { t: at, viewers, likes, coins });
      return true;
    },

    resetRanking: name => rankings[name].clear(),

    emptyJar() {
      lists.jar = { total: 0, items: [], lastId: 0 };
    },

    emptyLast() {
      for (const held of highlights()) Object.assign(held, { last: noLastEvents(), lastAt: {} });
    },

    ageLast(now) {
      const aged = highlights().map(({ last, lastAt }) => {
        const kinds = Object.keys(lastAt) as (keyof LastEvents)[];
        const old = kinds.filter(kind => now - lastAt[kind]! >= lastKeptMs);
        for (const kind of old) {
          delete lastAt[kind];
          if (kind === 'donation') delete last.donation;
          else last[kind] = null;
        }
        return old.length > 0;
      });
      return aged.includes(true);
    },

    setBack(ms) {
      for (const { lastAt } of highlights())
        for (const kind of Object.keys(lastAt) as (keyof LastEvents)[]) lastAt[kind]! -= ms;
      if (ms > 0) setBackTimeline(lists.timeline, ms);
    },

    decayLikes(percent) {
      if (!rankings.likes.decay(percent)) return null;
      return rankings.likes.worn ? rankings.likes.rebase(guests.all()) : [];
    },

    guest: user => guests.find(user) ?? null,
    gifterPlace(user) {
      const guest = guests.find(user);
      const rows = rankings.gifts.rows().filter(row => row.guest === guest || !isTestViewer(row.guest.user));
      return rows.findIndex(row => row.guest === guest) + 1;
    },

    get guestCount() {
      return guests.size;
    },

    forgetPassers(leave) {
      const gone: Guest[] = [];
      const listed = new Set([
        ...rankings.likes.rows().map(({ guest }) => guest.user),
        ...taking.rows().map(({ user }) => user),
      ]);
      for (const guest of guests.all()) {
        if (guests.size - gone.length <= leave) break;
        const { likes, ...rest } = guest.counts;
        if (likes < 100 && Object.values(rest).every(count => count === 0) && !listed.has(guest.user))
          gone.push(guest);
      }
      for (const guest of gone) guests.forget(guest);
    },

    forgetTests() {
      const gone = [...guests.all()].filter(({ user }) => isTestViewer(user));
      for (const guest of gone) guests.forget(guest);
      for (const name of rankingNames) rankings[name].leaveOut(gone, guests.all());
      taking.leaveOut(gone, guests.all());
      lists.chat = lists.chat.filter(({ user }) => !isTestViewer(user));
      Object.assign(figures, figures.untested);
      delete figures.untested;
      return gone.map(({ user }) => newGuest(user));
    },

    record() {
      const { likes, gifts, shares, messages } = rankings;
      const givers = gifts.rows();
      const { lastId: _, ...jar } = lists.jar;
      return {
        startedAt: figures.startedAt,
        likes: figures.likes,
        likesBefore: figures.likesBefore,
        coins: figures.coins,
        follows: figures.follows,
        shares: figures.shares,
        viewers: figures.viewers,
        peakViewers: figures.peakViewers,
        messages: figures.messages,
        gifts: figures.gifts,
        giftCounts: figures.giftCounts,
        topGifters: givers.map(({ guest, value }) => ({ user: guest.user, coins: value })),
        topLikers: likes.rows().map(toRankedUser),
        topSharers: shares.rows().map(toRankedUser),
        topChatters: messages.rows().map(toRankedUser),
        last: figures.last,
        chat: lists.chat,
        timeline: lists.timeline,
        topGiftStream: figures.topGift,
        topGifterGifts: givers[0]?.guest.gifts ?? [],
        jar,
        viewerGifts: giftsOfLatest(figures.last, guests),
      };
    },

    givers: () => taking.leaders('coins').map(({ item, value }) => ({ user: item.user, value })),
    engagers: () => taking.rows(),
  };
}

const toRankedUser = ({ guest, value }: { guest: Guest; value: number }) => ({ user: guest.user, value });

/** A chat line shows the roles that the viewer had when writing it. */
const speaker = (user: LiveUser, shown: ChatUser): ChatUser => ({
  ...shown,
  ...(user.moderator ? { moderator: true } : {}),
  ...(user.subscriber ? { subscriber: true } : {}),
  ...(user.follower ? { follower: true } : {}),
  ...(user.teamLevel ? { teamLevel: user.teamLevel } : {}),
});

const viewerOf = (entry: NonNullable<LastEvents[keyof LastEvents]>): ChatUser =>
  'user' in entry ? entry.user : entry;

/** Only cards of the latest events show a viewer's gifts, so nobody else's are sent. */
function giftsOfLatest(last: LastEvents, guests: GuestBook): Record<string, GivenGift[]> {
  const users = Object.values(last).map(entry => entry && viewerOf(entry));
  const entries = users.flatMap(user => {
    const gifts = user && guests.find(user)?.gifts;
    return gifts?.length ? [[user.id || user.name, gifts] as const] : [];
  });
  return Object.fromEntries(entries);
}
