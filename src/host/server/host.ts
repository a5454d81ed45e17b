import fastifyStatic from '@fastify/static';
import Fastify from 'fastify';
import { defaultAppData } from '@/core/model/defaultAppData';
import type { Hello, HostMessage } from '@/core/model/live';
import { checkSection } from '@/core/model/schemas/checkSection';
import { translate } from '@/core/model/translate';
import type { HostContext, HostDomain, LiveRecordName, Log } from '../contract';
import { addBackupRoutes, keepBackup } from '../data/backup';
import { keepData } from '../data/keeper';
import { allWithoutSecrets } from '../data/secretFields';
import { chosenLanguage, speak } from '../language/speak';
import { buildRoad } from '../road/road';
import { openPages, type Page, soundPage } from '../sockets/pages';
import { keepRecords } from '../sockets/records';
import { keepSecrets, type SecretBox } from '../store/secrets';
import { DataTooNew, type HostStore, openStore } from '../store/store';
import { mayCall } from './callers';
import { type StoppableClock, systemClock } from './clock';
import { loadDomains } from './domains';
import { risingIds } from './ids';
import { type Entrance, openEntrance } from './listen';
import { terminalLog } from './log';
import { buildOf, type PageSource, servePages } from './pages';
import { addRoutes } from './routes';
import { gatherServices } from './services';

export interface HostOptions {
  /** 0 takes any free one. */
  port: number;
  /** The data folder; made when it isn't there. */
  folder: string;
  pages: PageSource;
  /** Seals keys and passwords where the computer offers it. */
  secretBox?: SecretBox;
  /** The steps of the start, for a window that shows them. */
  onProgress?: (percent: number, label: string) => void;
  log?: Log;
  /** For tests: a clock of their own, and only the domains that they are about. */
  clock?: StoppableClock;
  domains?: ReadonlyMap<string, HostDomain>;
}

export interface RunningHost {
  port: number;
  /** Where the dashboard is. */
  address: string;
  context: HostContext;
  stop(): Promise<void>;
}

export async function startHost(options: HostOptions): Promise<RunningHost> {
  const clock = options.clock ?? systemClock();
  const log = options.log ?? terminalLog();
  let entrance: Entrance | null = null;
  const store = openStore({ folder: options.folder, clock, log });
  try {
    entrance = await openEntrance(options.port);
    return await startOn(store, entrance, { ...options, clock, log });
  } catch (error) {
    clock.stop();
    await entrance?.close();
    store.close();
    throw error;
  }
}

async function startOn(
  store: HostStore,
  entrance: Entrance,
  options: HostOptions & { clock: StoppableClock; log: Log },
): Promise<RunningHost> {
  const { clock, log, folder, onProgress } = options;
  const language = chosenLanguage(store);
  await speak(language.get());
  onProgress?.(18, translate('מפעיל שרת מקומי'));

  const server = Fastify({ bodyLimit: Number.MAX_SAFE_INTEGER, routerOptions: { maxParamLength: 1000 } });
  const build = buildOf(options.pages);
  const additions: (() => HostMessage | null)[] = [];
  const { port } = entrance;

  // ---- The pages and what they are told

  const pages = openPages({ log, welcome, onPresence: tellPresence });
  const records = keepRecords({
    clock,
    log,
    anyPage: () => pages.open.size > 0,
    send: text => pages.send(text),
  });
  const toDashboards = ({ hello }: Page) => hello.role === 'dashboard';
  const toOverlays = ({ hello }: Page) => hello.role === 'overlay';
  const presenceText = () => JSON.stringify({ t: 'presence', presence: pages.presence() });
  let toldPresence = '';

  function tellPresence(): void {
    const text = presenceText();
    if (text === toldPresence) return;
    toldPresence = text;
    pages.send(text);
  }

  onProgress?.(66, translate('טוען את הנתונים שלך'));
  const secrets = keepSecrets(store, log, options.secretBox);
  const data = keepData({
    store,
    secrets,
    log,
    translate,
    defaults: defaultAppData(),
    check: checkSection,
    publish(whole) {
      pages.send({ t: 'data', data: whole }, toDashboards);
      pages.send({ t: 'data', data: allWithoutSecrets(whole) }, toOverlays);
    },
  });

  function welcome(hello: Hello): string[] {
    const dashboard = hello.role === 'dashboard';
    const texts = new Map<HostMessage['t'], string>([
      ['build', JSON.stringify({ t: 'build', build })],
      ['language', JSON.stringify({ t: 'language', code: language.get() })],
      [
        'data',
        JSON.stringify({ t: 'data', data: dashboard ? data.current : allWithoutSecrets(data.current) }),
      ],
      ['presence', presenceText()],
    ]);
    for (const name of recordNames) texts.set(name, records.text(name));
    for (const read of additions) {
      const message = read();
      if (message) texts.set(message.t, JSON.stringify(message));
    }
    if (dashboard && store.damage) {
      texts.set('notice', JSON.stringify({ t: 'notice', text: damageText(store.damage) }));
    }
    const place = (t: HostMessage['t']) => snapshotOrder.indexOf(t) + 1 || snapshotOrder.length + 1;
    return [...texts].sort(([one], [other]) => place(one) - place(other)).map(([, text]) => text);
  }

  store.onTrouble(() => {
    const text = translate('הנתונים לא נשמרים בדיסק. בדוק שיש בו מקום פנוי.');
    pages.send({ t: 'notice', text }, toDashboards);
  });

  function play(message: HostMessage): boolean {
    const page = soundPage(pages.open, data.current.audioOutput);
    page?.send(JSON.stringify(message));
    return page !== null;
  }

  // ---- Requests

  await server.register(fastifyStatic, { root: folder, serve: false });
  server.addHook('onRequest', async (request, reply) => {
    if (mayCall(request.headers, port, request.method)) return;
    return reply.code(403).send({ ok: false });
  });
  server.server.on('upgrade', (request, socket, head) => {
    if (request.url?.split('?')[0] === '/ws' && mayCall(request.headers, port))
      pages.upgrade(request, socket, head);
    else socket.destroy();
  });
  const routes = addRoutes(server, {
    log,
    translate,
    settle() {
      records.sendAll();
      store.flush(true);
    },
  });
  const backup = keepBackup({ data, secrets, translate });
  addBackupRoutes(routes, backup, () => new Date(clock.now()));
  servePages(server, options.pages);

  // ---- The domains

  const context: HostContext = {
    routes,
    store,
    data,
    secrets,
    backup,
    clock,
    log,
    folder,
    translate,
    live: records,
    road: buildRoad({ clock, log, beforeAlert: records.sendUrgent }),
    services: gatherServices(),
    nextId: risingIds(store, clock),
    snapshot: {
      add: read => {
        additions.push(read);
      },
    },
    send: {
      all: message => pages.send(message),
      overlays: message => pages.send(message, toOverlays),
      dashboards: message => pages.send(message, toDashboards),
      sound: sound => play({ t: 'sound', sound }),
      speech: tts => play({ t: 'tts', tts }),
    },
  };
  const stops: (() => void | Promise<void>)[] = [];
  for (const [name, domain] of options.domains ?? (await loadDomains(log))) {
    try {
      const stop = domain(context);
      if (stop) stops.unshift(stop);
    } catch (error) {
      // One part that can't start must not keep a streamer from going live with all the others.
      if (error instanceof DataTooNew) throw error;
      log.error(`"${name}" could not start`, error);
    }
  }

  onProgress?.(92, translate('מכין את הממשק'));
  await server.ready();
  entrance.lead(server.server);

  return {
    port,
    address: `http://localhost:${port}/`,
    context,
    async stop() {
      for (const stop of stops) {
        try {
          await stop();
        } catch (error) {
          log.error('Something did not stop as it should', error);
        }
      }
      pages.close();
      await entrance.close();
      await server.close();
      clock.stop();
      store.close();
    },
  };
}

/** The order in which a page that connects gets everything there is. */
const snapshotOrder: readonly HostMessage['t'][] = [
  'build',
  'language',
  'data',
  'stats',
  'conn',
  'presence',
  'history',
  'music',
  'games',
  'integrations',
  'cloud',
  'relay',
];
const recordNames: readonly LiveRecordName[] = [
  'stats',
  'conn',
  'music',
  'games',
  'integrations',
  'cloud',
  'relay',
];

function damageText({ setAside, fromCopy }: { setAside: string; fromCopy: boolean }): string {
  return fromCopy
    ? translate('קובץ הנתונים היה פגום. הוא נשמר בצד ({0}), וההגדרות חזרו מהעותק האחרון.', setAside)
    : translate('קובץ הנתונים היה פגום. הוא נשמר בצד ({0}), והכול מתחיל מחדש.', setAside);
}
