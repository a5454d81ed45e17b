import { z } from 'zod';
import type { ChatUser } from '@/core/model/events/events';
import { cutText } from '@/core/model/text/textDirection';
import { testViewer } from '@/core/model/viewers/testViewer';
import {
  bubblesKept,
  bubblesTold,
  type GatheredBubble,
  gatherChange,
  isLarge,
  leastChange,
  nextToRise,
  untilRoomMs,
} from '@/widgets/pointsChange/rules';
import type { HostContext } from '../contract';

const longestName = 60;
const mostPoints = 1_000_000_000;
const testShape = z.object({
  name: z.string().catch(''),
  points: z.number().min(-mostPoints).max(mostPoints).refine(Boolean),
});

/** Tells the overlays whose points have just changed. */
export default function pointsChange({ services, stopping, routes, live, clock, nextId }: HostContext) {
  let bubbles: readonly GatheredBubble[] = [];
  const widgets = () => services.find('pages')?.widgets('pointsChange') ?? [];
  const least = () => Math.min(...widgets().map(({ settings }) => leastChange(settings)));
  const young = (all: readonly GatheredBubble[]) => {
    const now = clock.now();
    return all.filter(({ at }) => now - at < bubblesKept.ms).slice(-bubblesKept.most);
  };
  const told = () => {
    const smallest = least();
    return young(bubbles)
      .filter(bubble => bubble.isTest || (!bubble.waits && isLarge(bubble, smallest)))
      .slice(-bubblesTold)
      .map(({ since, waits, isTest, ...bubble }) => bubble);
  };
  const part = live.part('games', () => ({ feeds: { pointsChange: { bubbles: told() } } }));
  const show = (next: readonly GatheredBubble[]) => {
    bubbles = young(next);
    part.changed();
  };

  let hasRoom = true;
  /** One after another, as faces and numbers would lie on each other. */
  const letRise = () => {
    const next = hasRoom && nextToRise(young(bubbles), least());
    if (!next) return;
    hasRoom = false;
    clock.after(Math.max(...widgets().map(({ settings }) => untilRoomMs(settings))), () => {
      hasRoom = true;
      letRise();
    });
    const { waits, ...bubble } = next;
    show([...bubbles.filter(each => each !== next), { ...bubble, at: clock.now() }]);
  };

  services.when('viewers', viewers =>
    viewers.onPoints(({ id, name, avatar = '' }, delta, at) => {
      // Every like changes points, and most streamers don't show them.
      if (widgets().length === 0) return;
      show(gatherChange(bubbles, { user: { id, name, avatar }, delta, at }, least(), nextId));
      letRise();
    }),
  );
  stopping.onStop(() => show([]));

  routes.post('/api/games/feeds/points-test', { body: testShape }, ({ body: { name, points } }) => {
    const { id, name: usualName } = testViewer();
    const user: ChatUser = { id, name: cutText(name.trim(), longestName) || usualName, avatar: '' };
    const at = clock.now();
    // Each press is seen by itself.
    show([...bubbles, { id: nextId(), rev: 1, user, delta: points, at, since: 0, isTest: true }]);
    return { ok: true };
  });
}
