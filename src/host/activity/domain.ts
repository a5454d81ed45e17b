import type { HostContext } from '../contract';

/**
 * What the program sets off on all streams together. Only a service of the maker's could know, and there is none:
 * the pages are told so, and leave it out.
 */
export default function activity({ routes }: HostContext) {
  routes.get('/api/platform-activity', () => ({ activity: null }));
}
