import type { LiveClient } from '@/core/live/liveClient';
import type { HostMessage } from '@/core/model/live/live';
import { setResting } from '@/core/time/motion';
import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';
import { AnimationRest } from './AnimationRest';

const stepMs = 1000 / 24;
/** Listing the animations makes the browser work out all styles, so it is done only now and then. */
const listMs = 250;
const checkMs = 5000;
const quietMs = 45_000;

const lively = new Set<HostMessage['t']>(['alert', 'vip', 'action', 'demo', 'topGiftShow', 'data']);

/** Keeps the page's endless animations cheap, and still while nothing happens on the stream. */
export function installAnimationRest(client: Pick<LiveClient, 'onMessage'>): void {
  if (!document.getAnimations) return;
  const rest = new AnimationRest(
    () => document.getAnimations(),
    () => performance.now(),
  );

  // The clock runs only in sight, and only while there is something to move or an animation has begun that may have
  // to be held.
  let clock: ReturnType<typeof setInterval> | undefined;
  let begun = false;
  let listedAt = Number.NEGATIVE_INFINITY;
  const stop = () => {
    clearInterval(clock);
    clock = undefined;
  };
  const tick = () => {
    if (begun && performance.now() - listedAt >= listMs) {
      rest.hold();
      begun = false;
      listedAt = performance.now();
    }
    rest.step();
    if (!rest.moving && !begun) stop();
  };
  const run = () => {
    if (!isPageHidden()) clock ??= setInterval(tick, stepMs);
  };
  const look = () => {
    begun = true;
    run();
  };
  document.addEventListener('animationstart', look, true);

  let lastActivity = performance.now();
  /** A song counts as life for as long as it plays; the host tells only when it begins. */
  let plays = false;
  let checking: ReturnType<typeof setTimeout> | undefined;
  const check = () => {
    if (plays) lastActivity = performance.now();
    const untilRest = lastActivity + quietMs - performance.now();
    if (untilRest <= 0) {
      rest.rest();
      setResting(true);
    }
    // Animations that a script has begun don't announce themselves.
    look();
    checking = setTimeout(check, untilRest > 0 ? Math.min(checkMs, untilRest) : checkMs);
  };
  if (!isPageHidden()) checking = setTimeout(check, checkMs);
  watchPageHidden(() => {
    clearTimeout(checking);
    if (isPageHidden()) return stop();
    rest.resume();
    check();
  });

  const isActivity = activityTest();
  client.onMessage(message => {
    if (message.t === 'music') plays = message.music.current !== null && !message.music.paused;
    if (message.t === 'music' ? !plays : !isActivity(message)) return;
    lastActivity = performance.now();
    rest.wake();
    setResting(false);
    run();
  });
}

/** Likes and viewers change all the time; only what viewers give and do counts as something happening. */
function activityTest(): (message: HostMessage) => boolean {
  let lastKey: string | undefined;
  return message => {
    if (message.t !== 'stats') return lively.has(message.t);
    const { coins, gifts, follows, shares } = message.stats;
    const key = [coins, gifts, follows, shares].join('|');
    const changed = lastKey !== undefined && key !== lastKey;
    lastKey = key;
    return changed;
  };
}
