import { compareVersions } from '@/core/model/service/cloudConfig';
import type { MakerMessage } from '@/core/model/service/cloudConfigSchema';
import { appVersion } from '@/core/model/service/version';

export interface SelectedMessages {
  /** The one that the dialog shows. */
  modal: MakerMessage | null;
  /** How many more wait for the dialog. */
  waiting: number;
  banners: MakerMessage[];
}

/**
 * What there is to show now, most important first. Where an id comes twice the first list holds, even when its
 * message isn't due.
 */
export function selectMessages(
  lists: readonly (readonly MakerMessage[])[],
  done: ReadonlySet<string>,
  now: number,
  version = appVersion,
): SelectedMessages {
  const byId = new Map<string, MakerMessage>();
  for (const message of lists.flat()) if (!byId.has(message.id)) byId.set(message.id, message);
  const selected = [...byId.values()]
    .filter(message => messageIsDue(message, now, version) && !done.has(message.id))
    .sort(compareMessages);
  const modals = selected.filter(message => message.display === 'modal');
  return {
    modal: modals[0] ?? null,
    waiting: Math.max(0, modals.length - 1),
    banners: selected.filter(message => message.display !== 'modal'),
  };
}

const messageIsDue = (
  { startsAt, endsAt, belowVersion, audience }: MakerMessage,
  now: number,
  version: string,
): boolean =>
  startsAt <= now &&
  (endsAt === 0 || endsAt > now) &&
  (!belowVersion || compareVersions(version, belowVersion) < 0) &&
  audience === 'all';

const compareMessages = (a: MakerMessage, b: MakerMessage): number =>
  b.priority - a.priority || b.startsAt - a.startsAt || (a.id < b.id ? -1 : 1);
