/*
 * Answers the pages' requests for the setup and the live state, and passes what they save to the
 * keeper in `data`, which checks, stores and publishes it. Saves of whole sections share one path:
 * first the comparison with the version they were based on, then the handling of secrets, then the
 * keeper. Profiles and the accounts of listed viewers are set up here too, but live in their own
 * modules.
 */
import { type AppData, type ConfigSection, configSections } from '@/core/model/data/appData';
import { isUsername } from '@/core/model/viewers/username';
import type { HostContext, HostRequest } from '../contract';
import { openOutside } from '../server/openOutside';
import { keepListedViewers } from './listedViewers';
import { outdated } from './outdated';
import { addProfileRoutes } from './profileRoutes';
import { forOutsiders, keepingSecret } from './secretFields';

/** The streamer's setup, as pages read and save it. */
export default function data(context: HostContext) {
  const { routes, data, secrets, live, services, folder, refuse } = context;

  /** The dashboard sees the secrets, so a blank from there empties one; from anywhere else it doesn't. */
  const save = <S extends keyof AppData>(section: S, request: HostRequest) => {
    const given = request.body as AppData[S];
    return (
      outdated(data.current[section], request) ??
      data.update(
        section,
        request.dashboard ? given : keepingSecret(section, given, { current: data.current, secrets }),
      )
    );
  };

  routes.get('/api/data', ({ dashboard }) => (dashboard ? data.current : forOutsiders(data.current)));

  routes.get('/api/state', () => ({
    stats: live.read('stats'),
    conn: live.read('conn'),
    music: live.read('music'),
    games: live.read('games'),
    integrations: live.read('integrations'),
  }));

  routes.put('/api/settings', request => {
    const username = (request.body as { tiktokUsername?: unknown } | undefined)?.tiktokUsername;
    // An unchanged name isn't judged again, so one that was stored earlier doesn't block saving
    // the other settings.
    const isNew = username !== '' && username !== data.current.settings.tiktokUsername;
    // It would be kept and shown, and never connect.
    if (isNew && typeof username === 'string' && !isUsername(username)) {
      return refuse('שם המשתמש לא תקין. כתוב אותו כמו ב-TikTok, בלי רווחים.');
    }
    return save('settings', request);
  });
  routes.put('/api/vips', request => save('vips', request));
  routes.put('/api/config/:section', request => {
    const section = request.params.section as ConfigSection;
    // The section comes from the address and the cast proves nothing. This check keeps out names
    // such as 'profiles', which has routes of its own with further rules.
    if (configSections.includes(section)) return save(section, request);
    return refuse('השמירה נכשלה. נסה שוב.');
  });

  addProfileRoutes(context);
  services.offer('listedViewers', keepListedViewers(context));

  routes.post('/api/open-data-folder', async () =>
    (await openOutside(folder))
      ? { ok: true }
      : refuse('לא הצלחנו לפתוח את התיקייה. זה זמין רק באפליקציה במחשב.'),
  );
}
