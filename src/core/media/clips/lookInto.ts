import { isHostThere } from '../../browser/untilLoaded';

export type Trouble = 'failed' | 'timedOut';

/** A file that gives nothing for so long is given up. */
const longestMs = 12_000;

/**
 * Loads a file into a player for a look at it, and lets go of it again, however the look ends. `look` can wait for
 * what happens to the player.
 */
export async function lookInto<Result>(
  player: HTMLMediaElement,
  url: string,
  look: (happens: (event: string) => Promise<unknown>) => Promise<Result>,
): Promise<Result | Trouble> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const trouble = new Promise<Trouble>(resolve => {
    timer = setTimeout(() => resolve('timedOut'), longestMs);
    player.addEventListener('error', () => resolve('failed'), { once: true });
  });
  const happens = (event: string) =>
    new Promise(resolve => player.addEventListener(event, resolve, { once: true }));
  player.src = url;
  const result = await Promise.race([look(happens), trouble]).catch(() => 'failed' as const);
  clearTimeout(timer);
  releasePlayer(player);
  // While the host is away, the best of files can't be loaded.
  return result === 'failed' && !(await isHostThere()) ? 'timedOut' : result;
}

/**
 * The `ref` of players on a page. One that has merely gone keeps loading for a while, and a browser has only a few
 * connections to the host.
 */
export const releaseWhenGone = (player: HTMLMediaElement | null) =>
  player ? () => releasePlayer(player) : undefined;

export function releasePlayer(player: HTMLMediaElement): void {
  player.pause();
  player.removeAttribute('src');
  player.load();
}

/** In seconds; 0 while it isn't known, as with recordings made by a browser. */
export const knownLength = ({ duration }: HTMLMediaElement): number =>
  Number.isFinite(duration) ? duration : 0;
