import type { GameComment } from '@/core/model/games/gameEngine';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { cutText } from '@/core/model/text/textDirection';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { pingMs, type QueueEntry, type QueuePing, type QueueState } from '../rules';

export interface Player extends QueueEntry {
  /** That which holds the note: where it is removed, the note goes with it. */
  comment?: GameComment;
}

/** Who waits and who plays. What a viewer sets off shows on the stream as a `ping`. */
export interface Line extends Pick<QueueState, 'id' | 'open' | 'calledAt' | 'ping' | 'setup'> {
  /** All of them, in their order. */
  waiting: readonly Player[];
  current: Player | null;
}

const longestNote = 60;

/** Whoever waits already is told the place instead. */
export function join(
  line: Line,
  viewer: GameViewer,
  isFollower: boolean,
  { note, comment }: Pick<Player, 'note' | 'comment'>,
  now: number,
): Line {
  if (placeOf(line, viewer.id) >= 0) return tellPlace(line, viewer, now);
  if (!mayJoin(line, isFollower)) return line;
  const entry = { ...newEntry(viewer, now), note: cutText(note.trim(), longestNote), comment };
  const waiting = [...line.waiting, entry];
  return { ...line, waiting, ping: { user: viewer, position: waiting.length, at: now, kind: 'join' } };
}

export function leave(line: Line, viewer: string): Line {
  const waiting = line.waiting.filter(({ user }) => user.id !== viewer);
  return waiting.length < line.waiting.length ? { ...line, waiting } : line;
}

/** Asking again and again doesn't keep others off the stream. */
export function tellPlace(line: Line, viewer: GameViewer, now: number): Line {
  const place = placeOf(line, viewer.id);
  const { ping } = line;
  if (place < 0 || (ping?.user.id === viewer.id && now - ping.at < pingMs)) return line;
  return { ...line, ping: { user: viewer, position: place + 1, at: now, kind: 'where' } };
}

/** A gift leads to the front, behind those who have skipped before. Somebody from outside joins there. */
export function skip(line: Line, viewer: GameViewer, isFollower: boolean, now: number): Line {
  const entry = line.waiting[placeOf(line, viewer.id)];
  if (entry ? entry.boosted : !mayJoin(line, isFollower)) return line;
  const others = line.waiting.filter(each => each !== entry);
  const first = others.findIndex(({ boosted }) => !boosted);
  return putInFront(line, entry ?? newEntry(viewer, now), first < 0 ? others.length : first, now);
}

/** The streamer's way to the very front. */
export function lift(line: Line, viewer: string, now: number): Line | null {
  const entry = line.waiting[placeOf(line, viewer)];
  return entry ? putInFront(line, entry, 0, now) : null;
}

function putInFront(line: Line, entry: Player, place: number, now: number): Line {
  const others = line.waiting.filter(({ user }) => user.id !== entry.user.id);
  const ping: QueuePing = { user: entry.user, position: place + 1, at: now, kind: 'boost' };
  return { ...line, waiting: others.toSpliced(place, 0, { ...entry, boosted: true }), ping };
}

/** One place to the front or to the back; at the ends nothing happens. */
export function move(line: Line, viewer: string, by: -1 | 1): Line {
  const from = placeOf(line, viewer);
  const [entry, other] = [line.waiting[from], line.waiting[from + by]];
  if (!entry || !other) return line;
  return { ...line, waiting: line.waiting.with(from, other).with(from + by, entry) };
}

const placeOf = ({ waiting }: Line, viewer: string): number =>
  waiting.findIndex(({ user }) => user.id === viewer);

/** Who is only tried out takes nobody's place. */
const isFull = ({ waiting, setup }: Line): boolean =>
  setup.max > 0 &&
  waiting.length >= setup.max &&
  waiting.filter(({ user }) => !isTestViewer(user)).length >= setup.max;

const mayJoin = (line: Line, isFollower: boolean): boolean =>
  line.open && !isFull(line) && (isFollower || !line.setup.followersOnly);

const newEntry = (user: GameViewer, at: number): Player => ({ user, at, boosted: false, note: '' });

/** Whoever has written what is removed keeps the place. */
export function withoutNotes(line: Line, isRemoved: (comment: GameComment) => boolean): Line {
  const clean = (player: Player): Player =>
    player.comment && isRemoved(player.comment) ? { ...player, note: '', comment: undefined } : player;
  const waiting = line.waiting.map(clean);
  const current = line.current && clean(line.current);
  const isSame = current === line.current && waiting.every((player, place) => player === line.waiting[place]);
  return isSame ? line : { ...line, waiting, current };
}
