import type { HostContext, HostDomain, Log } from '../contract';
import { DataTooNew } from '../store/store';

/** Every folder of the host with a `domain.ts` is one; nobody keeps a list. */
const found = import.meta.glob<{ default: HostDomain }>('../*/domain.ts');

/** All domains in the order of their names. One that is broken doesn't take the others with it. */
export async function loadDomains(log: Log): Promise<ReadonlyMap<string, HostDomain>> {
  const domains = new Map<string, HostDomain>();
  const paths = Object.keys(found).sort();
  // All at once: they wait for the disk, not for each other.
  const loading = new Map(paths.map(path => [path, found[path]!()]));
  await Promise.allSettled(loading.values());
  for (const path of paths) {
    const name = path.split('/').at(-2) ?? path;
    try {
      const { default: domain } = await loading.get(path)!;
      if (typeof domain !== 'function') throw new Error('domain.ts exports no function as its default');
      domains.set(name, domain);
    } catch (error) {
      log.error(`"${name}" could not be loaded`, error);
    }
  }
  return domains;
}

/** Answers how to stop them, the last one first. */
export function startDomains(
  domains: ReadonlyMap<string, HostDomain>,
  context: HostContext,
): () => Promise<void> {
  const { log } = context;
  const stops: (() => void | Promise<void>)[] = [];
  for (const [name, domain] of domains) {
    try {
      const stop = domain(context);
      if (stop) stops.unshift(stop);
    } catch (error) {
      // One part that can't start must not keep a streamer from going live with all the others.
      if (error instanceof DataTooNew) throw error;
      log.error(`"${name}" could not start`, error);
    }
  }
  return async () => {
    for (const stop of stops) {
      try {
        await stop();
      } catch (error) {
        log.error('Something did not stop as it should', error);
      }
    }
  };
}
