import type { HostDomain, Log } from '../contract';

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
