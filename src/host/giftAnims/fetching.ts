import type { Clock, Log } from '../contract';
import { download } from '../images/download';
import type { animationLibrary } from './library';
import { unpackAnim } from './unpack';

const limits = { longestMs: 60_000, mostBytes: 50 * 1024 * 1024 };
const restMs = 60_000;

/** Why an animation whose id is known can't be shown. */
export type AnimTrouble = 'noAddress' | 'unreachable' | 'unreadable';

interface FetchingOptions {
  library: ReturnType<typeof animationLibrary>;
  addressesOf: (id: string) => readonly string[];
  clock: Clock;
  log: Log;
}

/** Brings animations from TikTok when somebody wants to show them, one at a time: a stream needs its line itself. */
export function animFetching({ library, addressesOf, clock, log }: FetchingOptions) {
  const running = new Set<string>();
  const troubles = new Map<string, { trouble: AnimTrouble; until: number }>();
  let last = Promise.resolve();

  async function bring(id: string): Promise<AnimTrouble | null> {
    for (const address of addressesOf(id)) {
      const file = await download(address, undefined, limits);
      if (!file) continue;
      const anim = unpackAnim(file);
      if (!anim) return 'unreadable';
      await library.add(id, anim);
      return null;
    }
    return 'unreachable';
  }

  function start(id: string): void {
    running.add(id);
    troubles.delete(id);
    last = last
      .then(() => bring(id))
      .catch((error): AnimTrouble => {
        log.warn('The animation of a gift could not be kept', error);
        return 'unreachable';
      })
      .then(trouble => {
        running.delete(id);
        if (trouble) troubles.set(id, { trouble, until: clock.steady() + restMs });
      });
  }

  function troubleOf(id: string): AnimTrouble | null {
    return troubles.get(id)?.trouble ?? (addressesOf(id).length > 0 ? null : 'noAddress');
  }

  return {
    troubleOf,

    /** Has it brought, and answers how that stands, in the words of the pages. */
    want(id: string): 'pending' | 'failed' | 'missing' {
      if (running.has(id)) return 'pending';
      const trouble = troubleOf(id);
      if (trouble === 'unreadable') return 'failed';
      if (trouble === 'noAddress' || (troubles.get(id)?.until ?? 0) > clock.steady()) return 'missing';
      start(id);
      return 'pending';
    },
  };
}
