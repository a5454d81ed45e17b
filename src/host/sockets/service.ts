import type { Audience } from './audience';

/** The pages that are open, for the domains. */
export type PagesService = Pick<Audience, 'links'>;

declare module '../contract' {
  interface HostServices {
    pages: PagesService;
  }
}
