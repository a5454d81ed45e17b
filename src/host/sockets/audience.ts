import type { AppData } from '@/core/model/data/appData';
import { overlayData } from '@/core/model/data/overlayData';
import type { Hello, HostMessage, Presence } from '@/core/model/live/live';
import type { Clock, LiveRecordName, Log, Sender, Snapshot } from '../contract';
import { cutRecord, isCut, type OverlayPart, overlayPart, partName } from './overlayPart';
import { openPages, type Page, type Pages, soundPage } from './pages';
import { keepRecords, type RecordKeeper, recordText, type SentRecord } from './records';
import { tellWhatIsNew } from './tellWhatIsNew';

export interface Audience {
  send: Sender;
  snapshot: Snapshot;
  records: RecordKeeper;
  upgrade: Pages['upgrade'];
  /**
   * The links of the open overlay pages: keys of widgets, `dock`, or `scene-` with the id of a profile. The same list
   * until a page comes or goes.
   */
  links(): readonly string[];
  /** How many overlays are open: the pages' own record of it. */
  presence(): Presence;
  /** Without a page that can, a song would be called the current one for ever. */
  canPlaySongs(): boolean;
  /** Hands the setup to every page, to each as much of it as it may see. */
  publish(data: AppData): void;
  close(): void;
}

/**
 * The order in which a page that connects gets everything there is; the rest follows. A page begins to draw with
 * the setup, so that comes last: no page shows a game or a figure that is only about to arrive.
 */
const snapshotOrder: readonly HostMessage['t'][] = [
  'build',
  'language',
  'stats',
  'conn',
  'presence',
  'history',
  'music',
  'games',
  'integrations',
  'cloud',
  'relay',
  'data',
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

const isDashboard = ({ hello }: { hello: Hello }) => hello.role === 'dashboard';
const linkOf = (hello: Hello): string => (hello.role === 'overlay' && hello.link) || '';
const isOverlay = ({ hello }: { hello: Hello }) => hello.role === 'overlay';

/** All open pages, and what they are told when. */
export function gatherAudience(options: {
  clock: Clock;
  log: Log;
  build: string;
  language: () => string;
  data: () => AppData;
  /** What the streamer has to know about this start; null mostly. */
  notice: string | null;
}): Audience {
  const { clock, log, build, language, data, notice } = options;
  const additions: (() => HostMessage | null)[] = [];
  const pages = openPages({ log, welcome, onPresence: tellPresence });
  const { tell, isNewTo } = tellWhatIsNew(pages.open);
  const records = keepRecords({
    clock,
    log,
    anyPage: () => pages.open.size > 0,
    send: tellRecord,
  });
  let toldPresence = '';
  let links: readonly string[] = [];
  /** What overlays show, by their links. */
  const parts = new Map<string, OverlayPart>();

  function presenceText(): string {
    return JSON.stringify({ t: 'presence', presence: pages.presence() });
  }

  function tellPresence(): void {
    links = [...pages.open].flatMap(({ hello }) => (hello.role === 'overlay' && hello.link) || []);
    const text = presenceText();
    if (text === toldPresence) return;
    toldPresence = text;
    for (const page of pages.open) page.sendLatest('presence', Buffer.from(text));
  }

  const dataText = (hello: Hello, whole: AppData): string =>
    JSON.stringify({ t: 'data', data: hello.role === 'dashboard' ? whole : overlayData(whole, hello.link) });

  function partOf(hello: Hello): OverlayPart {
    const link = linkOf(hello);
    const part = parts.get(link) ?? overlayPart(data(), link);
    parts.set(link, part);
    return part;
  }

  function textOf(name: LiveRecordName, sent: SentRecord, hello: Hello): string {
    if (hello.role === 'dashboard' || !isCut(name)) return sent.text;
    return recordText(name, cutRecord(name, sent.record, partOf(hello)));
  }

  /** Pages that are told the same of a record have the same name here. */
  function readerOf(name: LiveRecordName, hello: Hello): string {
    return hello.role === 'dashboard' || !isCut(name) ? 'all' : partName(name, partOf(hello));
  }

  function tellRecord(name: LiveRecordName, sent: SentRecord): void {
    tell(
      name,
      hello => textOf(name, sent, hello),
      hello => readerOf(name, hello),
    );
  }

  function publish(whole: AppData): void {
    parts.clear();
    if (pages.open.size === 0) return;
    // A widget that has just been added finds its figures there.
    for (const name of recordNames.filter(isCut)) tellRecord(name, records.latest(name));
    tell(
      'data',
      hello => dataText(hello, whole),
      hello => (hello.role === 'dashboard' ? 'all' : `overlay ${linkOf(hello)}`),
    );
  }

  function welcome(hello: Hello, isNew: boolean): string[] {
    const texts: [t: HostMessage['t'], text: string][] = [
      ...recordNames.map((name): [LiveRecordName, string] => [
        name,
        textOf(name, records.latest(name), hello),
      ]),
      ['data', dataText(hello, data())],
    ];
    for (const [name, text] of texts) isNewTo(hello, name, Buffer.from(text));
    texts.push(['presence', presenceText()]);
    const messages: (HostMessage | null)[] = [
      { t: 'build', build },
      { t: 'language', code: language() },
      ...additions.map(read => read()),
    ];
    if (notice && isNew && isDashboard({ hello })) messages.push({ t: 'notice', text: notice });
    for (const message of messages) if (message) texts.push([message.t, JSON.stringify(message)]);
    const place = (t: HostMessage['t']) => snapshotOrder.indexOf(t) + 1 || snapshotOrder.length + 1;
    return texts.sort(([one], [other]) => place(one) - place(other)).map(([, text]) => text);
  }

  function play(message: HostMessage, pagesToAsk: Iterable<Page> = pages.open): boolean {
    const page = soundPage(pagesToAsk, data().audioOutput);
    page?.send(JSON.stringify(message));
    return page !== null;
  }

  return {
    records,
    upgrade: pages.upgrade,
    presence: pages.presence,
    canPlaySongs: () => [...pages.open].some(({ hello }) => hello.role === 'dashboard' && hello.songs),
    links: () => links,
    close: pages.close,
    publish,
    snapshot: {
      add: read => {
        additions.push(read);
      },
    },
    send: {
      all: message =>
        pages.send(message, page => isDashboard(page) || !partOf(page.hello).deafTo?.has(message.t), true),
      overlays: message => pages.send(message, isOverlay),
      dashboards: message => pages.send(message, isDashboard),
      showing: (kinds, message) =>
        pages.send(
          message,
          page => isDashboard(page) || kinds.some(kind => partOf(page.hello).kinds.has(kind)),
        ),
      sound: sound => play({ t: 'sound', sound }),
      speech: tts =>
        play(
          { t: 'tts', tts },
          [...pages.open].filter(({ hello }) => !hello.voiceless),
        ),
    },
  };
}
