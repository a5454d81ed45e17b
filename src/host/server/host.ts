/*
 * Puts the local host together and takes it down again. `startHost` opens the store and takes the
 * port, then `startOn` builds the Fastify server, the audience of connected pages, the data and
 * the services, and gathers them in one `HostContext` with which the domains are started. Requests
 * at the entrance wait until the domains have started and Fastify is ready. `guard` judges
 * requests before their route runs, while socket upgrades are checked apart. A failed start closes
 * clock, entrance and store; `stop` works from the domains down to the store.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import Fastify, { type FastifyInstance } from 'fastify';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { defaultTexts, setupTexts } from '@/core/model/data/defaultTexts';
import { checkSection } from '@/core/model/schemas/checkSection';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { HostContext, HostDomain, Log } from '../contract';
import { addBackupRoutes, keepBackup } from '../data/backup';
import { keepData } from '../data/keeper';
import { keepStrangersRules } from '../data/strangersRules';
import { chosenLanguage, inHebrew, speak } from '../language/speak';
import { keepLimits } from '../limits/keepLimits';
import { hearChanges } from '../live/recordChanges';
import { gatherStops } from '../live/stopping';
import { openPlayer } from '../play/player';
import { gatherCommands } from '../road/chatCommands';
import { buildRoad } from '../road/road';
import { keepTurnout } from '../road/turnout';
import { gatherAudience } from '../sockets/audience';
import { shownWidgets } from '../sockets/shownWidgets';
import type { Damage } from '../store/database';
import { keepSecrets, type SecretBox } from '../store/secrets';
import { type HostStore, openStore } from '../store/store';
import { mayCall } from './callers';
import { fileStamp, type StoppableClock, systemClock } from './clock';
import { compressFor } from './compress';
import { loadDomains, startDomains } from './domains';
import { risingIds } from './ids';
import { type Entrance, openEntrance } from './listen';
import { terminalLog } from './log';
import { type GuardedDoor, networkDoor } from './networkDoor';
import { buildOf, isPadFile, type PageSource, servePages } from './pages';
import { addRoutes } from './routes';
import { gatherServices } from './services';

export interface HostOptions {
  /** 0 takes any free one. */
  port: number;
  /** The data folder; made when it isn't there. */
  folder: string;
  pages: PageSource;
  /** Whether the second door, when a domain opens it, is open to the streamer's network or to this computer alone. */
  network?: boolean;
  /** Seals keys and passwords where the computer offers it. */
  secretBox?: SecretBox;
  /** The steps of the start, for a window that shows them. */
  onProgress?: (percent: number, label: string) => void;
  /**
   * Without one, lines go to the terminal.
   */
  log?: Log;
  /** For tests: a clock of their own, and only the domains that they are about. */
  clock?: StoppableClock;
  /**
   * Where it is left out, the domains are loaded from their folders.
   */
  domains?: ReadonlyMap<string, HostDomain>;
}

export interface RunningHost {
  /**
   * The port really taken, which differs from the wanted one where that was 0.
   */
  port: number;
  /** Where the dashboard is. */
  address: string;
  context: HostContext;
  /** Writes all that waits, at once. */
  save(): void;
  stop(): Promise<void>;
}

export async function startHost(options: HostOptions): Promise<RunningHost> {
  const log = options.log ?? terminalLog();
  const clock = options.clock ?? systemClock(log);
  let entrance: Entrance | null = null;
  // Stands before the `try`, as there is no store to close where this fails.
  const store = openStore({ folder: options.folder, clock, log });
  try {
    entrance = await openEntrance(options.port);
    // The `await` matters: without it a rejection would pass by the `catch`, and the port and the
    // store would stay open.
    return await startOn(store, entrance, { ...options, clock, log });
  } catch (error) {
    clock.stop();
    // Still null where the port itself could not be taken.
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
  // Must be done before the first `translate`, which the next step already needs.
  await speak(language.get());
  onProgress?.(18, translate('מפעיל שרת מקומי'));

  // Bodies have practically no limit, and a route parameter may have up to 1000 characters; the
  // router doesn't match longer ones.
  const server = Fastify({
    bodyLimit: Number.MAX_SAFE_INTEGER,
    routerOptions: { maxParamLength: 1000 },
    schemaController: { compilersFactory: { buildValidator: noSchemas, buildSerializer: noSchemas } },
  });
  // Taken from the entrance and not from the options, where it may be 0: `mayCall` compares the
  // `Host` header with this number.
  const { port } = entrance;

  const build = buildOf(options.pages);
  const audience = gatherAudience({
    clock,
    log,
    build,
    language: language.get,
    // A function, because `data` is made only further down and needs `audience.publish` for that.
    // Calling it before then would throw.
    data: () => data.current,
    notice: noticeOf(store),
  });
  store.onTrouble(() => {
    const text = translate('הנתונים לא נשמרים בדיסק. בדוק שיש בו מקום פנוי.');
    audience.send.dashboards({ t: 'notice', text });
  });
  onProgress?.(66, translate('טוען את הנתונים שלך'));
  const secrets = keepSecrets(store, log, options.secretBox);
  const defaults = inHebrew(defaultAppData);
  const data = keepData({
    store,
    secrets,
    log,
    translate,
    defaults,
    texts: setupTexts(inHebrew(defaultTexts)),
    check: checkSection,
    publish: audience.publish,
  });

  // With `serve: false` the plugin adds no routes for the data folder; it only gives replies the
  // means to send files from it.
  await server.register(fastifyStatic, { root: folder, serve: false });
  const refuse: HostContext['refuse'] = (source, ...values) => ({
    ok: false,
    message: translate(source, ...values),
  });
  const door = networkDoor({ lead: server.server, open: options.network ?? false, refuse });
  guard(server, door, port);
  compressFor(server, request => door.isGuest(request.raw));
  // Upgrades don't pass Fastify's hooks, so `guard` never sees them and the caller is checked
  // here. The query is cut off first: `/ws?a=1` counts as `/ws`, while any other path ends the
  // connection.
  server.server.on('upgrade', (request, socket, head) => {
    if (request.url?.split('?')[0] === '/ws' && mayCall(request.headers, port))
      audience.upgrade(request, socket, head);
    else socket.destroy();
  });
  const routes = addRoutes(server, {
    log,
    translate,
    // What the audience still holds back goes out first, then the store writes at once.
    settle() {
      audience.records.sendAll();
      store.flush(true);
    },
    isFull: store.isFull,
  });
  const strangersRules = keepStrangersRules({ store, data });
  const backup = keepBackup({
    data,
    defaults,
    secrets,
    strangersRules,
    translate,
    keepReplaced(text) {
      // The stamp has no colons, which Windows doesn't allow in file names:
      // `before-restore-2026-07-06T01-30-00.json`.
      const file = join(folder, `before-restore-${fileStamp(clock.now())}.json`);
      try {
        // Readable by the owner alone where the system knows such modes. A failure is only logged,
        // so the restore isn't stopped by it.
        writeFileSync(file, text, { mode: 0o600 });
      } catch (error) {
        log.warn('What the restored backup replaced could not be kept', error);
      }
    },
  });
  addBackupRoutes(routes, backup, clock.now);
  servePages(server, options.pages);

  const services = gatherServices(log);
  services.offer('strangersRules', strangersRules);
  services.offer('pages', {
    links: audience.links,
    presence: audience.presence,
    canPlaySongs: audience.canPlaySongs,
    widgets: shownWidgets(data, audience.links),
    build,
  });
  // Looks for the service at every call, since the domains start only further down. Until one
  // offers `stream`, both answer 0.
  const streams = {
    current: () => services.find('stream')?.startedAt ?? 0,
    left: () => services.find('stream')?.leftStart ?? 0,
  };
  // The road and the context share this one instance, so the domains work with the same limits as
  // the road.
  const limits = keepLimits(store, clock, streams);
  const context: HostContext = {
    routes,
    store,
    data,
    secrets,
    backup,
    clock,
    log,
    port,
    folder,
    translate,
    refuse,
    player: openPlayer({ log, refuse }),
    networkDoor: door,
    live: hearChanges(audience.records, { clock, log }),
    road: buildRoad({
      clock,
      log,
      store,
      turnout: keepTurnout(store, streams),
      limits,
      beforeAlert: audience.records.sendUrgent,
    }),
    services,
    stopping: gatherStops({ clock, log, send: audience.send }),
    limits,
    chatCommands: gatherCommands(data, log),
    nextId: risingIds(store, clock),
    snapshot: audience.snapshot,
    send: audience.send,
  };
  // A domain uses the context as soon as it is called, so everything in it, and the services
  // offered above, must be there by now.
  const stopDomains = startDomains(options.domains ?? (await loadDomains(log)), context);

  onProgress?.(92, translate('מכין את הממשק'));
  // Fastify takes no more routes once it is ready, so this has to follow the start of the domains.
  await server.ready();
  // Releases the requests and upgrades that came during the start, and passes later ones straight
  // on to Fastify's server.
  entrance.lead(server.server);

  // The domains stop first, while pages, doors, clock and store still work for them. The clock
  // stops before the store closes, so that nothing due later writes to a closed store, and the
  // store comes last to keep what the steps before it changed.
  async function stopAll(): Promise<void> {
    await stopDomains();
    audience.close();
    await door.close();
    await entrance.close();
    await server.close();
    clock.stop();
    try {
      store.close();
    } catch (error) {
      // Whoever ends the program waits for this, and it must end on a full disk too.
      log.error('The last changes could not be saved', error);
    }
  }
  let stopping: Promise<void> | undefined;

  return {
    port,
    address: `http://localhost:${port}/`,
    context,
    save: () => store.flush(true),
    // Whoever closes a window twice waits for the same end.
    stop: () => (stopping ??= stopAll()),
  };
}

/** The streamer's own pages may ask for everything, and phones of the network for what is marked so. */
function guard(server: FastifyInstance, door: GuardedDoor, port: number): void {
  // The router has found the route by now, so no way of writing an address leads past this.
  server.addHook('onRequest', async (request, reply) => {
    const { config } = request.routeOptions;
    // A guest of the network door gets routes marked `network`, or a pad file that no route has
    // taken. Everyone else must pass `mayCall`: a program here that names `localhost` with our
    // port and sends no origin gets in, a page of another site doesn't.
    const mayEnter = door.isGuest(request.raw)
      ? config.network === true || (request.is404 && isPadFile(request.method, request.url))
      : mayCall(request.headers, port, request.method);
    if (mayEnter) return;
    // Returning the reply tells Fastify that the request is answered, so its route doesn't run.
    return reply.code(403).send({ ok: false });
  });
}

/** Routes read and write for themselves, and to load the usual compilers would be a tenth of a start. */
function noSchemas(): never {
  // Fastify asks for a compiler only when a route brings a schema, so such a route fails here
  // instead of going unchecked.
  throw new Error('Routes have no schemas here');
}

/**
 * Damage goes before a missing copy, so a page gets one notice at most, and null where there is
 * nothing to tell.
 */
function noticeOf({ damage, hasFormer }: HostStore): string | null {
  if (damage) return damageText(damage);
  return hasFormer ? null : translate('לא נשמר עותק של הנתונים מלפני העדכון. בדוק שיש מקום פנוי בדיסק.');
}

/**
 * Joins what happened to the file with what became of the data. `fromCopy` has three cases: null
 * means repaired in place, true means taken from the last copy, and false means starting afresh.
 */
function damageText({ setAside, fromCopy }: Damage): string {
  const what = setAside
    ? translate('קובץ הנתונים היה פגום. הוא נשמר בצד ({0}).', isolateText(setAside))
    : translate('קובץ הנתונים נעלם.');
  if (fromCopy === null) return `${what} ${translate('מה שנפגם תוקן, וכמעט הכול נשאר כמו שהיה.')}`;
  const next = fromCopy ? translate('ההגדרות חזרו מהעותק האחרון.') : translate('הכול מתחיל מחדש.');
  return `${what} ${next}`;
}
