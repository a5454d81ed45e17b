import type { LiveUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import { recent } from '@/core/model/live/recent';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import { type EntranceJoin, entranceReason, entranceRules } from '@/widgets/entrance/rules';
import type { HostContext } from '../contract';
import { noteReached } from './reached';
import { shownUser } from './shownUser';

/** A widget has room for five. In a storm of fans the rest would only make every message longer. */
const kept = { most: 12, ms: 8000 };

const isOneOfMany = ({ rank, vip, moderator, test }: EntranceJoin) => !(rank > 0 || vip || moderator || test);

/** Fans who come in all at once push out one another, but never a gifter whom a widget greets alone. */
function latest(joins: readonly EntranceJoin[], now: number): readonly EntranceJoin[] {
  const many = recent(joins.filter(isOneOfMany), now, kept);
  const few = recent(
    joins.filter(join => !isOneOfMany(join)),
    now,
    kept,
  );
  return joins.filter(join => many.includes(join) || few.includes(join));
}

/** Those who come in and may be greeted; which of them are, and how often, each widget decides. */
export function tellEntrances(context: HostContext): void {
  const { road, data, live, services, clock, nextId } = context;
  let joins: readonly EntranceJoin[] = [];
  const epoch = clock.now();
  const part = live.part('games', () => ({
    moments: { entrance: { joins: latest(joins, clock.now()), epoch } },
  }));

  function isVip(viewer: LiveUser): boolean {
    const listed = services.find('listedViewers');
    return data.current.vips.some(({ handle, uid }) =>
      uid && viewer.uid ? uid === viewer.uid : listed?.has(handle, viewer),
    );
  }

  road.join('games', 'whole', ({ event, at, outcome }) => {
    if (event.type !== 'join') return;
    const { user } = event;
    const rank = services.find('stream')?.gifterPlace(user) ?? 0;
    const merits = {
      rank,
      fanLevel: user.teamLevel ?? 0,
      vip: isVip(user),
      moderator: user.moderator === true,
      subscriber: user.subscriber === true,
      test: isTestViewer(user),
    };
    // Thousands come in, and for most of them no widget has a greeting.
    if (!Object.values(merits).some(Boolean)) return;
    const giver = live.read('stats').topGifters.find(row => viewerKey(row.user) === viewerKey(user));
    const coins = giver?.coins ?? 0;
    const join = { id: nextId(), user: shownUser(user), at, coins, ...merits };
    joins = latest([...joins, join], at);
    part.changed();
    noteReached(
      context,
      outcome,
      'entrance',
      settings => entranceReason(join, entranceRules(settings)) !== null,
    );
  });
}
