import type { HostDomain, Log } from '../contract';

/** Every folder of the host with a `domain.ts` is one; nobody keeps a list. */
const found = import.meta.glob<{ default: HostDomain }>('../*/domain.ts');

/** All domains in the order of their names. One that is broken doesn't take the others with it. */
export async function loadDomains(log: Log): Promise<ReadonlyMap<string, HostDomain>> {
  const domains = new Map<string, HostDomain>();
  for (const path of Object.keys(found).sort()) {
    const name = path.split('/').at(-2) ?? path;
    try {
      const { default: domain } = await found[path]!();
      if (typeof domain !== 'function') throw new Error('domain.ts exports no function as its default');
      domains.set(name, domain);
    } catch (error) {
      log.error(`"${name}" could not be loaded`, error);
    }
  }
  return domains;
}
