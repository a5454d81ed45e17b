import type { ChatUser, LiveUser } from '@/core/model/events/events';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { type Guest, newGuest, shownUser } from './guests';

/**
 * The viewers of a stream. User names can be changed and taken by others: what somebody has gathered stays with the
 * account, and lists never show two viewers under one name.
 */
export interface GuestBook {
  readonly size: number;
  all(): Iterable<Guest>;
  find(user: LiveUser): Guest | undefined;
  /** Finds the viewer or begins a row, with name and picture brought up to date. */
  take(user: LiveUser): Guest;
  enter(guest: Guest): void;
  forget(guest: Guest): void;
}

/** The test viewer bears a name that nobody has: whoever is really called so is somebody else. */
const nameOf = (user: LiveUser): string => (isTestViewer(user) ? `(${user.id})` : user.id || user.name);

export function keepGuestBook(): GuestBook {
  const guests = new Set<Guest>();
  const accounts = new Map<string, Guest>();
  const names = new Map<string, Guest>();

  function find(user: LiveUser): Guest | undefined {
    const own = user.uid ? accounts.get(user.uid) : undefined;
    if (own) return own;
    const namesake = names.get(nameOf(user));
    return user.uid && namesake?.user.uid ? undefined : namesake;
  }

  function enter(guest: Guest): void {
    const { user } = guest;
    const former = names.get(nameOf(user));
    // What whoever had the name before is called now will show; until then the number is as good a name.
    if (former && former !== guest && former.user.uid) show(former, { ...former.user, id: former.user.uid });
    guests.add(guest);
    names.set(nameOf(user), guest);
    if (user.uid) accounts.set(user.uid, guest);
  }

  function show(guest: Guest, user: ChatUser): void {
    if (user === guest.user) return;
    if (names.get(nameOf(guest.user)) === guest) names.delete(nameOf(guest.user));
    guest.user = user;
    enter(guest);
  }

  return {
    get size() {
      return guests.size;
    },
    all: () => guests,
    find,
    take(user) {
      const known = find(user);
      const guest = known ?? newGuest(user);
      if (known) show(known, shownUser(user, known.user));
      else enter(guest);
      return guest;
    },
    enter,
    forget(guest) {
      guests.delete(guest);
      if (names.get(nameOf(guest.user)) === guest) names.delete(nameOf(guest.user));
      if (guest.user.uid) accounts.delete(guest.user.uid);
    },
  };
}
