import { type AppData, type ConfigSection, configSections } from '@/core/model/data/appData';
import { isUsername } from '@/core/model/viewers/username';
import type { HostContext } from '../contract';
import { openOutside } from '../server/openOutside';
import { keepListedViewers } from './listedViewers';
import { addProfileRoutes } from './profileRoutes';
import { forOutsiders, keepingSecret } from './secretFields';
import './service';

/** The streamer's setup, as pages read and save it. */
export default function data(context: HostContext) {
  const { routes, data, secrets, live, services, folder, refuse } = context;

  /** The dashboard sees the secrets, so a blank from there empties one; from anywhere else it doesn't. */
  const save = <S extends keyof AppData>(section: S, value: unknown, dashboard: boolean) => {
    const given = value as AppData[S];
    return data.update(section, dashboard ? given : keepingSecret(section, given, secrets));
  };

  routes.get('/api/data', ({ dashboard }) => (dashboard ? data.current : forOutsiders(data.current)));

  routes.get('/api/state', () => ({
    stats: live.read('stats'),
    conn: live.read('conn'),
    music: live.read('music'),
    games: live.read('games'),
    integrations: live.read('integrations'),
  }));

  routes.put('/api/settings', ({ body, dashboard }) => {
    const username = (body as { tiktokUsername?: unknown } | undefined)?.tiktokUsername;
    const isNew = username !== '' && username !== data.current.settings.tiktokUsername;
    // It would be kept and shown, and never connect.
    if (isNew && typeof username === 'string' && !isUsername(username)) {
      return refuse('שם המשתמש לא תקין. כתוב אותו כמו ב-TikTok, בלי רווחים.');
    }
    return save('settings', body, dashboard);
  });
  routes.put('/api/vips', ({ body, dashboard }) => save('vips', body, dashboard));
  routes.put('/api/config/:section', ({ params, body, dashboard }) => {
    const section = params.section as ConfigSection;
    if (configSections.includes(section)) return save(section, body, dashboard);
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
