/*
 * Serves the import over four routes: a preview reads the posted files and keeps them under a
 * token, a start names that token and a choice, and the others cancel a run or give its status. A
 * run goes through two stages that share one `status`. The first fetches media file by file and
 * can be cancelled; the second plans again, writes rules, entrances and settings together, and
 * then raises the viewers. `status` decides whether a new run may start, while `running` holds the
 * controller for as long as cancelling is possible.
 */
import { isAbsolute } from 'node:path';
import { setImmediate } from 'node:timers/promises';
import { z } from 'zod';
import type {
  ImportChoice,
  ImportPreview,
  ImportResult,
  ImportStatus,
} from '@/core/model/service/tikfinityImport';
import type { HostContext } from '../contract';
import { withoutQuotes } from '../server/folders';
import { readAll } from '../server/readAll';
import { bringMedia, nameOf, type Origin } from './bringMedia';
import { carryOut } from './carryOut';
import { type FindFile, findInFolder } from './findInFolder';
import type { ForeignMedia, ForeignViewer } from './foreignSetup';
import { type OpenAddress, openAddress } from './openAddress';
import { settingsOf, viewersOf } from './otherParts';
import { mediaOf, planImport, type Remembered, type Source } from './plan';
import { keepPreviews, readFiles, sourceOf } from './previews';

/** Several full files at once; most of them are a hundredth of that. */
const mostBytes = 128 * 1024 * 1024;
const mostFiles = 50;
const tellEveryMs = 150;
const raisedAtOnce = 500;

const filesShape = z.object({
  files: z
    .array(z.object({ name: z.string().max(500), text: z.string() }))
    .min(1)
    .max(mostFiles),
});
const yes = z.boolean();
const orderShape = z.object({
  token: z.string(),
  choice: z.object({
    automations: yes,
    vips: yes,
    sounds: yes,
    timers: yes,
    viewers: yes,
    tts: yes,
    points: yes,
    subathon: yes,
    sources: z.array(z.string()),
  }),
  folder: z.string().max(1000),
  download: yes,
});

interface Order {
  sources: readonly Source[];
  choice: ImportChoice;
  /**
   * Null when no folder was given; a folder that can't be read is refused before an order is made.
   */
  find: FindFile | null;
  download: boolean;
}

const idle: ImportStatus = { phase: 'idle', done: 0, total: 0, current: '' };

/** Takes over what a streamer has set up in TikFinity: first the files, which takes long, then all the rest at once. */
export default function tikfinityImport(context: HostContext, open: OpenAddress = openAddress) {
  const { routes, store, data, services, send, clock, log, translate, refuse } = context;
  const remembered = store.section<Remembered>('tikfinityImport', {
    version: 1,
    initial: () => ({ items: {}, media: {} }),
  });
  const previews = keepPreviews();
  let status = idle;
  let running: AbortController | null = null;
  let toldAt = 0;

  // Keeps every state but sends fewer: within one phase, a state less than 150 ms after the last
  // one sent is not pushed. A change of phase goes out regardless, so the end of a run isn't held
  // back. What was not pushed can still be read through the status route.
  function tell(next: ImportStatus): void {
    const isNewPhase = next.phase !== status.phase;
    status = next;
    if (!isNewPhase && clock.steady() - toldAt < tellEveryMs) return;
    toldAt = clock.steady();
    send.dashboards({ t: 'import', status });
  }

  async function bringAll({ sources, choice, find, download }: Order, signal: AbortSignal) {
    const library = services.find('media');
    if (!library) throw new Error('There is no media library');
    // This plan serves to learn which files are needed. `save` makes its own, because the setup
    // may change during the downloads.
    const { rules, vips } = planImport(sources, data.current, remembered.get(), choice);
    const media = mediaOf({ rules: rules.map(({ item }) => item), vips: vips.map(({ item }) => item) });
    const urls = new Map<string, string>();
    const origins: Record<Origin, number> = { copied: 0, downloaded: 0, reused: 0 };
    tell({ phase: 'media', done: 0, total: media.length, current: '' });
    for (const [done, file] of media.entries()) {
      // Leaves the loop with what has been brought so far; `run` checks the same signal afterwards
      // and drops the counts.
      if (signal.aborted) break;
      tell({ phase: 'media', done, total: media.length, current: nameOf(file) });
      const known = remembered.get().media;
      // One file that fails doesn't end the import: it is logged, unless cancelling caused the
      // failure, and ends up among the missing.
      const brought = await bringMedia(file, {
        library,
        urls: known,
        find,
        signal,
        open: download ? open : null,
      }).catch(error => {
        if (!signal.aborted) log.warn('A file of an import could not be taken', error);
        return null;
      });
      if (!brought) continue;
      origins[brought.origin]++;
      urls.set(file.key, brought.url);
      // At once: an import that is cancelled leaves its files to the next one.
      remembered.set({ ...remembered.get(), media: { ...remembered.get().media, [file.key]: brought.url } });
    }
    // `mediaOf` gives each key once, so the sizes can be compared: of 10 files with 7 addresses, 3
    // are missing.
    return { urls, origins, missing: media.length - urls.size };
  }

  /** Beside the setup as it is now: the streamer may have worked on while the files came. */
  async function save(
    { sources, choice }: Order,
    urls: ReadonlyMap<string, string>,
  ): Promise<Omit<ImportResult, Origin | 'missing'>> {
    // Read after the media stage, so it already holds the addresses of the files just brought.
    // Going back to it undoes the new item ids but keeps those files for another attempt.
    const before = remembered.get();
    const plan = planImport(sources, data.current, before, choice);
    const { tame } = services.find('strangersRules')!;
    const urlOf = ({ key }: ForeignMedia) => urls.get(key);
    const carried = carryOut(plan, data.current, urlOf, tame);
    const { changes, items, added, screensAdded, switchedOff, watch } = carried;
    const settings = settingsOf(sources, data.current, choice);
    // On disk together with the setup, or not at all.
    remembered.set({ ...before, items: { ...before.items, ...items } });
    // Rules, entrances and settings go in as one update. If it is refused, the ids remembered just
    // above are taken back, and the message travels in `Refused` to the dashboard.
    const { ok, message } = data.updateAll({ ...changes, ...settings.changes });
    if (!ok) {
      remembered.set(before);
      throw new Refused(message ?? '');
    }
    // Comes after the update has succeeded; a refused import never gets here, nor to the viewers.
    watch();
    const viewers = choice.viewers ? viewersOf(sources) : [];
    await raise(viewers);
    // Counts the planned rules of one part, whether they are new or update earlier ones. Conflicts
    // are no longer in the plan and don't count.
    const count = (part: string) => plan.rules.filter(({ item }) => item.part === part).length;
    return {
      ...added,
      sounds: count('sounds'),
      timers: count('timers'),
      viewers: viewers.length,
      settings: settings.groups,
      conflicts: plan.conflicts,
      skipped: skippedIn(sources),
      screensAdded,
      switchedOff,
    };
  }

  /** Hundreds of thousands at once would stop the stream for seconds. One that is raised twice is raised once. */
  async function raise(viewers: readonly ForeignViewer[]): Promise<void> {
    const known = services.find('viewers');
    // For 1200 viewers the slices are 0–500, 500–1000 and 1000–1200, with a pause before the
    // second and the third in which other work gets its turn.
    for (let done = 0; done < viewers.length; done += raisedAtOnce) {
      if (done > 0) await setImmediate();
      known?.together(() => known.raise(viewers.slice(done, done + raisedAtOnce)));
    }
  }

  async function run(order: Order): Promise<void> {
    const ending = new AbortController();
    running = ending;
    try {
      const { urls, origins, missing } = await bringAll(order, ending.signal);
      // Covers a cancel during the last file too, when the loop ends without reaching its own
      // check.
      if (ending.signal.aborted) return tell({ ...idle, phase: 'cancelled' });
      // Taken from the last state of the media stage, so that the later phases show the same
      // total.
      const { total } = status;
      // From here on it can't be cancelled.
      running = null;
      tell({ phase: 'saving', done: total, total, current: '' });
      const result = { ...(await save(order, urls)), ...origins, missing };
      tell({ phase: 'done', done: total, total, current: '', result });
    } catch (error) {
      // A refusal carries words for the streamer and isn't logged as an error. Anything else is
      // logged, and the dashboard gets the general text, as it does when a refusal has no message.
      if (!(error instanceof Refused)) log.error('An import failed', error);
      const message = error instanceof Refused ? error.message : '';
      tell({ ...idle, phase: 'error', error: message || translate('השמירה נכשלה. נסה שוב.') });
    } finally {
      running = null;
    }
  }

  const isRunning = () => status.phase === 'media' || status.phase === 'saving';

  routes.post('/api/import/tikfinity/preview', { body: 'raw' }, async ({ stream }) => {
    const body = await readAll(stream, mostBytes);
    if (!body) return refuse('הקבצים גדולים מדי יחד. בחר פחות קבצים.');
    const { data: given } = filesShape.safeParse(parsed(body));
    if (!given) return refuse('הקובץ לא נראה כמו גיבוי של TikFinity.');
    const { sources, errors } = readFiles(given.files);
    // One file alone says why it can't be taken; of several the others are still offered.
    if (sources.length === 0 && errors.length === 1) return { ok: false, message: errors[0]!.message };
    // Without a choice all parts are planned, so updates and conflicts are those of a full import;
    // the streamer chooses afterwards.
    const { rules, vips, conflicts } = planImport(sources, data.current, remembered.get());
    const preview: ImportPreview = {
      sources: sources.map(sourceOf),
      errors,
      updates: [...rules, ...vips].filter(({ id }) => id !== null).length,
      conflicts,
      skipped: skippedIn(sources),
    };
    // Whoever looks at new files has seen how the last import ended.
    if (!isRunning()) status = idle;
    return { ok: true, token: previews.keep(sources), preview };
  });

  const notBegun = () => refuse('הייבוא לא התחיל. נסה שוב.');
  routes.post('/api/import/tikfinity', { body: orderShape, refused: notBegun }, async ({ body: order }) => {
    const previewed = previews.find(order.token);
    if (!previewed) return refuse('הקבצים כבר לא פתוחים. בחר אותם שוב.');
    const folder = withoutQuotes(order.folder);
    // A relative path gives null just as an unreadable folder does, and both are refused below. An
    // empty field passes, and the run then has no folder to search.
    const find = folder && isAbsolute(folder) ? await findInFolder(folder).catch(() => null) : null;
    if (folder && !find)
      return refuse('לא הצלחנו לקרוא את תיקיית הסרטונים. בדוק את הנתיב, או השאר אותו ריק.');
    // Checked after the folder search, since another import could start during that wait. From
    // here to `run` nothing is awaited, and `run` reaches the phase 'media' before its first wait,
    // so two requests can't both pass.
    if (isRunning()) return refuse('כבר רץ ייבוא. חכה שיסתיים.');
    // Keys that the preview doesn't hold are ignored; if none is left, the import doesn't begin.
    const sources = previewed.filter(({ key }) => order.choice.sources.includes(key));
    if (sources.length === 0) return notBegun();
    // Not awaited: the answer goes out at once, and progress and failures arrive through `tell`.
    void run({ sources, choice: order.choice, find, download: order.download });
    return { ok: true };
  });

  routes.post('/api/import/tikfinity/cancel', () => {
    if (!running) return refuse('אין ייבוא שרץ עכשיו.');
    running.abort();
    return { ok: true };
  });

  routes.get('/api/import/status', () => ({ status }));

  // Ends the media stage when the host stops this part. A save under way goes on, as `running` is
  // null by then.
  return () => running?.abort();
}

/** The message tells the streamer why nothing was saved. */
class Refused extends Error {}

const skippedIn = (sources: readonly Source[]): string[] => [
  ...new Set(sources.flatMap(({ setup }) => setup.skipped)),
];

/**
 * Text that isn't JSON becomes null, which `filesShape` rejects, so it gets the same refusal as
 * JSON of the wrong shape.
 */
function parsed(body: Buffer): unknown {
  try {
    return JSON.parse(body.toString('utf8'));
  } catch {
    return null;
  }
}
