import { z } from 'zod';
import type { ChatUser } from '@/core/model/events/events';
import { recent } from '@/core/model/live/recent';
import { cutText } from '@/core/model/text/textDirection';
import { testViewer } from '@/core/model/viewers/testViewer';
import {
  bubblesKept,
  type GatheredBubble,
  grown,
  isLarge,
  isYoung,
  leastChange,
  type PointsChange,
  untilRoomMs,
} from '@/widgets/pointsChange/rules';
import type { HostContext } from '../contract';

const longestName = 60;
const highest = 1_000_000_000;
const testShape = z.object({
  name: z.string().catch(''),
  points: z.number().min(-highest).max(highest).refine(Boolean),
});

/** Tells the overlays whose points have just changed. */
export default function pointsChange({ services, stopping, routes, live, clock, nextId }: HostContext) {
  /** On their way up, or there already. */
  let risen: readonly GatheredBubble[] = [];
  /** By viewer. Every like changes points, so none is searched for. Many are too small to be shown, and may still grow. */
  const waiting = new Map<string, GatheredBubble>();
  let hasRoom = true;

  const widgets = () => services.find('pages')?.widgets('pointsChange') ?? [];
  const least = () => Math.min(...widgets().map(({ settings }) => leastChange(settings)));
  const part = live.part('games', () => {
    const smallest = least();
    const bubbles = recent(risen, clock.now(), bubblesKept)
      .filter(bubble => bubble.isTest || isLarge(bubble, smallest))
      .map(({ since, isTest, ...bubble }) => bubble);
    return { feeds: { pointsChange: { bubbles } } };
  });
  const show = (next: readonly GatheredBubble[]) => {
    risen = recent(next, clock.now(), bubblesKept);
    part.changed();
  };

  const isNews = ({ at }: GatheredBubble) => Math.abs(clock.now() - at) < bubblesKept.ms;
  clock.every(bubblesKept.ms, () => {
    for (const [id, bubble] of waiting) if (!isNews(bubble)) waiting.delete(id);
  });

  /** One after another, as faces and numbers would lie on each other. */
  function letRise(bubble: GatheredBubble): void {
    hasRoom = false;
    clock.after(Math.max(...widgets().map(({ settings }) => untilRoomMs(settings))), () => {
      hasRoom = true;
      const next = mostPoints();
      if (next) letRise(next);
    });
    waiting.delete(bubble.user.id);
    show([...risen, { ...bubble, at: clock.now() }]);
  }

  /** Who has won or lost the most goes first: on a lively stream there is no room for all. */
  function mostPoints(): GatheredBubble | undefined {
    const smallest = least();
    return [...waiting.values()]
      .filter(bubble => isNews(bubble) && isLarge(bubble, smallest))
      .sort((one, other) => Math.abs(other.delta) - Math.abs(one.delta))[0];
  }

  function take(change: PointsChange): void {
    const { user, at } = change;
    const rising = risen.find(bubble => bubble.user.id === user.id && isYoung(bubble, at));
    if (rising) {
      show(risen.map(bubble => (bubble === rising ? grown(rising, change) : bubble)));
      return;
    }
    const smallest = least();
    const known = waiting.get(user.id);
    const bubble =
      known && (isYoung(known, at) || isLarge(known, smallest))
        ? grown(known, change)
        : { ...change, id: nextId(), rev: 1, since: at };
    waiting.set(user.id, bubble);
    if (hasRoom && isLarge(bubble, smallest)) letRise(bubble);
  }

  services.when('viewers', viewers =>
    viewers.onPoints(({ id, name, avatar = '' }, delta, at) => {
      // Most streamers don't show them.
      if (widgets().length > 0) take({ user: { id, name, avatar }, delta, at });
    }),
  );
  stopping.onStop(() => {
    waiting.clear();
    show([]);
  });

  routes.post('/api/games/feeds/points-test', { body: testShape }, ({ body: { name, points } }) => {
    const { id, name: usualName } = testViewer();
    const user: ChatUser = { id, name: cutText(name.trim(), longestName) || usualName, avatar: '' };
    const at = clock.now();
    // Each press is seen by itself.
    show([...risen, { id: nextId(), rev: 1, user, delta: points, at, since: 0, isTest: true }]);
    return { ok: true };
  });
}
