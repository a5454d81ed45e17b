/*
 * Models the pretend viewer behind a simulated event and fits one to a rule or a VIP entry. The
 * functions return new objects and leave the viewer they were given as it was. A handle may stay
 * as typed while the draft is edited; toSimulatedUser normalizes it and fills in what is blank
 * when the event is built.
 */
import type { AutomationRule } from '@/core/model/automations/automations';
import type { VipEntry } from '@/core/model/data/appData';
import type { LiveUser } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { normalizeUsername, parseUserList } from '@/core/model/viewers/username';

/** Whom the event comes from, as the streamer types it. */
export interface SimViewer {
  handle: string;
  name: string;
  follower: boolean;
  subscriber: boolean;
  moderator: boolean;
  /** From 0 to 50; 0 for somebody outside the fan club. */
  teamLevel: number;
}

export const highestTeamLevel = 50;

export function defaultSimViewer(): SimViewer {
  const { id, name } = testViewer();
  return { handle: id, name, follower: false, subscriber: false, moderator: false, teamLevel: 0 };
}

/** Somebody who hasn't been active in this stream yet. */
export const newSimViewer = (): SimViewer => ({
  ...defaultSimViewer(),
  handle: `viewer_${1000 + Math.floor(Math.random() * 9000)}`,
  name: translate('צופה חדש'),
});

export function toSimulatedUser({ handle, name, teamLevel, ...roles }: SimViewer): LiveUser {
  const id = normalizeUsername(handle) || testViewer().id;
  return { id, name: name.trim() || id, ...roles, teamLevel: Math.round(teamLevel) };
}

/** The viewer as the rule wants one; what the viewer is already stays. */
export function viewerForRule(
  { audience, users, minTeamLevel }: Pick<AutomationRule, 'audience' | 'users' | 'minTeamLevel'>,
  viewer: SimViewer,
): SimViewer {
  // The level is only ever raised: 9 with a minimum of 12 gives 12, and with a minimum of 0 it
  // stays 9.
  const wanted = { ...viewer, teamLevel: Math.max(viewer.teamLevel, minTeamLevel) };
  switch (audience) {
    case 'followers':
      return { ...wanted, follower: true };
    case 'subscribers':
      return { ...wanted, subscriber: true };
    case 'moderators':
      return { ...wanted, moderator: true };
    case 'users': {
      const names = parseUserList(users);
      const [first] = names;
      // A viewer who is on the list already is kept, and so is one facing an empty list. Otherwise
      // the first listed name replaces handle and name, while roles and level stay.
      return !first || names.includes(normalizeUsername(viewer.handle))
        ? wanted
        : { ...wanted, handle: first, name: first };
    }
    default:
      return wanted;
  }
}

/**
 * Starts from the default viewer, so roles and level of the viewer composed before don't carry
 * over.
 */
export function viewerForVip({ handle: stored, name }: Pick<VipEntry, 'handle' | 'name'>): SimViewer {
  const handle = normalizeUsername(stored);
  return { ...defaultSimViewer(), handle, name: name.trim() || handle, follower: true };
}
