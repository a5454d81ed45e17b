/*
 * Lets domains hand each other services by name, whichever starts first: `offer` stores one and
 * runs the work that `when` had put aside for it.
 */
import type { Log, Services } from '../contract';
import type { HostServices } from '../services';

export function gatherServices(log: Log): Services {
  const offered = new Map<keyof HostServices, unknown>();
  const waiting = new Map<keyof HostServices, ((service: never) => void)[]>();

  function use(name: keyof HostServices, work: (service: never) => void): void {
    try {
      work(offered.get(name) as never);
    } catch (error) {
      log.error(`Somebody who waited for "${name}" failed`, error);
    }
  }

  return {
    offer(name, service) {
      offered.set(name, service);
      for (const work of waiting.get(name) ?? []) use(name, work);
      // Work runs once: a second offer changes what `find` gives, but calls nobody again who was
      // already served.
      waiting.delete(name);
    },
    find: name => (offered.get(name) as never) ?? null,
    when(name, work) {
      if (offered.has(name)) use(name, work);
      else waiting.set(name, [...(waiting.get(name) ?? []), work]);
    },
  };
}
