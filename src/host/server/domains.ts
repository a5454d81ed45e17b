import type { HostDomain } from '../contract';

/** Every folder of the host with a `domain.ts` is one; nobody keeps a list. */
const found = import.meta.glob<{ default: HostDomain }>('../*/domain.ts', { eager: true });

export const domains: ReadonlyMap<string, HostDomain> = new Map(
  Object.entries(found)
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([path, module]) => [path.split('/').at(-2) ?? path, module.default]),
);
