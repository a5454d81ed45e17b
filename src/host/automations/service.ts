import type { LiveUser } from '@/core/model/events/events';

/** The streamer's automations, for the other domains. */
export interface AutomationsService {
  /**
   * Runs the steps of one automation, in the name of a viewer where there is one. False when there is none with this
   * id.
   */
  run(id: string, viewer: LiveUser | null): boolean;
}

declare module '../contract' {
  interface HostServices {
    automations: AutomationsService;
  }
}
