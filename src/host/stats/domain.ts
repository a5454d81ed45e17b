import type { LiveEvent } from '@/core/model/events/events';
import { isOfThisEvening } from '@/core/model/games/keeping';
import type { HostContext } from '../contract';
import { watchClock } from '../server/clockWatch';
import { tellAll } from '../server/tellAll';
import { keepCutStreaks } from './cutStreaks';
import { keepDonations } from './donationsPart';
import { addGallerySync } from './gallerySync';
import { addHighlightResets } from './highlights';
import { keepStreaks } from './streakBoard';
import { keepStream } from './stream';
import { addTrackerPart } from './trackerPart';
import { keepWeek } from './weekPart';

/** So long after the stream its last count of viewers still stands. */
const viewersHoldMs = 60_000;
/** Long enough for the last event of a stream to be in a sample. */
const samplesGoOnMs = 40_000;
/** A minute, less what timers are off. */
const viewersEveryMs = 59_000;
const lookEveryMs = 5000;
/** Whoever hasn't looked for longer has slept, and the line to the live room may have died of it. */
const sleptMs = 60_000;
/** By then the connection has found that out. */
const looksInDoubt = 4;
const decayEveryMs = 10_000;
/** Long enough to see on the stream what a test does there. */
const testsShownMs = 30_000;
const mostGuests = 60_000;
const guestsLeft = 40_000;

/** Pages know a new follower, donor or giver only by seeing each state of `last`. */
const arrivals: ReadonlySet<LiveEvent['type']> = new Set(['follow', 'share', 'subscribe', 'donation']);

/** The account of the current stream: everything the pages count, rank and call "the last". */
export default function stats(context: HostContext) {
  const { road, live, routes, clock, data, services, log, nextId, send } = context;
  const stream = keepStream(context);
  const streaks = keepStreaks(stream.stored.bestStreak);
  const week = keepWeek(context, () => part.changed());
  addGallerySync(context);
  const donations = keepDonations(context);
  const tracker = addTrackerPart(context, {
    streaks,
    startedAt: () => stream.account.figures.startedAt,
    engagers: () => stream.account.engagers(),
  });
  const part = live.part('stats', () => ({
    ...stream.account.record(),
    streamer: stream.stored.streamer,
    topStreak: streaks.record(),
    ...week.fields(),
    ...donations.fields(),
  }));

  const onAir = () => live.read('conn').status === 'connected';
  const cutStreaks = keepCutStreaks();
  const beginListeners: (() => void)[] = [];
  let onAirAt = 0;
  /** The room's next count of its likes holds those that came while we were away. */
  let wasAway = true;
  let viewersAt = 0;
  let minuteAt = 0;
  let lookedAt = clock.now();
  let doubts = 0;

  /** The start names the stream, so no two may share one. */
  function ownStart(at: number): number {
    const isTaken = (start: number) =>
      [stream.account.figures.startedAt, stream.leftStart].includes(start) ||
      services.find('sessions')?.has(start);
    let start = at;
    while (isTaken(start)) start++;
    return start;
  }

  function begin(at: number, viewers = 0): void {
    change(() => {
      Object.assign(stream.stored, { room: '', username: '' });
      stream.begin(ownStart(at), viewers);
      stream.account.sample(clock.now());
    });
  }

  /** What was gathered so far stays among the past streams. */
  function change(replace: () => void): void {
    const session = stream.session();
    if (session) services.find('sessions')?.keep(session);
    replace();
    streaks.clear(stream.stored.bestStreak);
    cutStreaks.clear();
    tracker.clear();
    // Before the alert of the event that it begins with: overlays clear away what they know of the last one.
    part.changed('now');
    tell(beginListeners);
  }

  const tell = (listeners: readonly (() => void)[]) =>
    tellAll(log, 'What happened to the stream was not taken up everywhere', listeners);

  function enterOther(room: string, startedAt = 0): void {
    // After a look into somebody else's room the own stream, which has gone on meanwhile, goes on here as well.
    if (room === stream.leftRoom) {
      change(() => stream.comeBack());
      return;
    }
    if (stream.stored.room) stream.leave();
    const now = clock.now();
    begin(startedAt > 0 && startedAt < now ? startedAt : now);
  }

  /**
   * Whoever comes to the next stream is not to see the last one until the new room is found. Should it be the same room
   * after all, its stream goes on.
   */
  function endOld(now: number): void {
    const { startedAt, activeAt } = stream.account.figures;
    // It is over after an evening without the live room and without tests.
    if (startedAt === 0 || onAir() || isOfThisEvening(Math.max(startedAt, activeAt, onAirAt), now)) return;
    change(() => {
      if (stream.stored.room) stream.leave();
      Object.assign(stream.stored, { room: '', username: '' });
      stream.begin(0, 0);
    });
  }

  const testsOverListeners: (() => void)[] = [];
  let cancelForgetting = () => {};
  /** Viewers of a live room see a test, but nobody made up stays before them. */
  function forgetTestsLater(): void {
    cancelForgetting();
    cancelForgetting = clock.after(testsShownMs, () => {
      if (stream.isReal) forgetTests();
    });
  }

  function forgetTests(): void {
    stream.forgetTests();
    streaks.forgetTests();
    tracker.engagersChanged();
    // First who stands there instead.
    part.changed('now');
    send.all({ t: 'testsOver' });
    tell(testsOverListeners);
  }

  road.join('statistics', 'increments', ({ event, source, at, lasting, streak, own }) => {
    endOld(at);
    if (stream.account.figures.startedAt === 0) begin(at);
    const { account, stored } = stream;
    if (own && event.type === 'chat') {
      account.quote(event.user, event.text, nextId());
      stream.listChanged('chat');
      return part.changed();
    }
    if (source === 'live' && !stored.username) stored.username = live.read('conn').username;
    const guest = account.count(event, at, nextId);
    if (source === 'live' || onAir()) account.figures.liveAt = at;
    if (event.type === 'viewers') viewersAt = at;
    if (event.type === 'chat') stream.listChanged('chat');
    if (event.type === 'follow' && stored.streamer) {
      stored.streamer = { ...stored.streamer, followers: stored.streamer.followers + 1 };
    }
    if (event.type === 'donation' && lasting) donations.add(event, at);
    if (event.type === 'gift') {
      stream.listChanged('jar');
      if (lasting) week.count(event, at);
      if (guest && streak) {
        cutStreaks.add(streak, event.count);
        streaks.follow(event, guest.user, streak, cutStreaks.countedOf(streak, streak.total), at);
        stored.bestStreak = stream.isReal ? streaks.untested : streaks.best;
        tracker.streaksChanged();
      }
    }
    if (guest) tracker.count(event, at, lasting);
    if (!lasting) forgetTestsLater();
    stream.changed(guest);
    part.changed(arrivals.has(event.type) ? 'now' : 'soon');
  });

  road.join('statistics', 'whole', ({ event, at, lasting, streak }) => {
    if (event.type !== 'gift') return;
    if (!lasting) forgetTestsLater();
    const count = cutStreaks.countedOf(streak, event.count);
    if (count > 0) stream.account.finishGift({ ...event, count }, at);
    const user = stream.account.guest(event.user)?.user;
    if (user && streak) {
      streaks.follow(event, user, streak, cutStreaks.countedOf(streak, streak.total), at);
      tracker.streaksChanged();
    }
    week.finishGift(event, at, lasting);
    stream.changed();
    part.changed('now');
  });

  clock.every(decayEveryMs, () => {
    const rewritten = stream.account.decayLikes(data.current.ranking.likesDecay);
    if (!rewritten) return;
    for (const guest of rewritten) stream.changed(guest);
    stream.changed();
    part.changed();
  });

  clock.every(lookEveryMs, () => {
    lookAtClock();
    const now = clock.now();
    endOld(now);
    noteOnAir(now);
    // A stream that has ended gets no flat line drawn behind it.
    if (onAirAt === now || now - stream.lastAt < samplesGoOnMs) sample(now);
  });

  function noteOnAir(now: number): void {
    doubts = now - lookedAt > sleptMs ? looksInDoubt : Math.max(0, doubts - 1);
    lookedAt = now;
    if (onAir() && doubts === 0) {
      onAirAt = now;
      return;
    }
    // While the connection is broken, viewers are still there, and would read that there are none.
    const isOver = !services.find('room')?.onAir && now - Math.max(onAirAt, viewersAt) > viewersHoldMs;
    const { figures } = stream.account;
    if (figures.viewers === 0 || !isOver) return;
    figures.viewers = 0;
    stream.changed();
    part.changed();
  }

  function sample(now: number): void {
    const { account } = stream;
    if (account.sample(now)) {
      stream.listChanged('timeline');
      tracker.save();
      part.changed();
      if (account.guestCount > mostGuests) account.forgetPassers(guestsLeft);
    }
    if (Math.abs(now - minuteAt) >= viewersEveryMs) {
      minuteAt = now;
      tracker.noteViewers(account.figures.viewers);
    }
  }

  const lookAtClock = watchClock(clock, ms => {
    stream.account.setBack(ms);
    stream.changed();
  });
  clock.every(60_000, () => {
    lookAtClock();
    const now = clock.now();
    const aged = stream.account.ageLast(now);
    if (aged) stream.changed();
    if ([aged, week.turn(now), donations.turn(now)].includes(true)) part.changed();
  });

  services.when('room', room =>
    room.onRemoved(isRemoved => {
      const lines = stream.account.removeLines(isRemoved).map(({ id }) => id);
      if (lines.length === 0) return;
      send.all({ t: 'removed', lines });
      stream.listChanged('chat');
      part.changed('now');
    }),
  );

  services.offer('stream', {
    get startedAt() {
      return stream.account.figures.startedAt;
    },
    get leftStart() {
      return stream.leftStart;
    },
    onBegin: listener => {
      beginListeners.push(listener);
    },
    onTestsOver(listener) {
      testsOverListeners.push(listener);
      if (stream.isReal) listener();
    },
    enterRoom({ id, username, startedAt }) {
      onAirAt = clock.now();
      wasAway = true;
      const isOther = stream.stored.room !== id;
      if (isOther) enterOther(id, startedAt);
      Object.assign(stream.stored, { room: id, username });
      const { roomLikes } = stream.account.figures;
      // What came while we were away won't be told late.
      if (roomLikes) roomLikes.heard = roomLikes.sum;
      stream.changed();
      // Games go on from before the stream, and nobody is to see in them who only tried them out.
      if (isOther) forgetTests();
    },
    setStreamer(streamer) {
      // Compared with what is shown, to which test followers may have been added.
      if (JSON.stringify(streamer) === JSON.stringify(stream.stored.streamer)) return;
      stream.stored.streamer = streamer;
      stream.changed();
      part.changed();
    },
    hearLikes(count, total) {
      tracker.addLikes(stream.account.hearLikes(count, total), !wasAway);
      if (total > 0) wasAway = false;
    },
    get likes() {
      return stream.account.figures.likes;
    },
    gifterPlace: user => stream.account.gifterPlace(user),
    session: () => stream.session(),
  });
  endOld(clock.now());

  routes.post('/api/reset-session', () => {
    const { room, username } = stream.stored;
    const { viewers, roomLikes = null } = stream.account.figures;
    begin(clock.now(), viewers);
    stream.account.figures.roomLikes = roomLikes;
    cutStreaks.cut(clock.now());
    // Still the same room: coming back to it after a break continues this part.
    Object.assign(stream.stored, { room, username });
    return { ok: true };
  });

  addHighlightResets(context, { stream, week, donations, changed: () => part.changed() });

  routes.post('/api/games/stats-tracker/reset-lifetime', () => {
    tracker.resetLifetime();
    return { ok: true };
  });
  routes.post('/api/games/stats-tracker/clear-streaks', () => {
    streaks.clear();
    stream.stored.bestStreak = null;
    stream.changed();
    part.changed();
    tracker.streaksChanged();
    return { ok: true };
  });

  return () => tracker.save();
}
