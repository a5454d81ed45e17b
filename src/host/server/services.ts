import type { HostServices, Services } from '../contract';

export function gatherServices(): Services {
  const offered = new Map<keyof HostServices, unknown>();
  return {
    offer: (name, service) => {
      offered.set(name, service);
    },
    find: name => (offered.get(name) as never) ?? null,
  };
}
