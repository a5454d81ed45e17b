import type { EventOutcome, FeedItem } from '@/core/model/events/events';
import { collapseRepeats } from '@/core/model/events/eventText';
import { hasSetOff, newestItems } from '@/core/model/events/newestItems';
import { isAlertEvent } from '../alerts/alertOf';
import type { HostContext } from '../contract';
import { type FeedContent, gatherLikes } from './likes';
import { quotes } from './quotes';
import type { KeptItem, KeptPlay } from './service';

const gatherMs = 3000;
/** Dozens of viewers like at once: all of them would push the gifts out of the feed within seconds. */
const likersTold = 3;
/** More than this a second nobody can read: then the whole list goes out instead of every single item. */
const readablePerSecond = 30;
const listEveryMs = 300;
/** A screen that is full turns away whatever comes, while the first in its queue may wait for three minutes. */
const mostSaid = 5000;

/** The latest events with what each one set off. */
export default function feed({ road, store, snapshot, send, services, clock, nextId }: HostContext) {
  const kept = store.section<KeptItem[]>('feed', { version: 1, initial: () => [] });
  const plays = new WeakMap<EventOutcome, Map<string, KeptPlay>>();
  /** What comments have brought on the stream: in a busy room they leave the feed before its turn has come. */
  let said: KeptItem[] = [];
  const likes = gatherLikes();
  let likesDue = false;
  let listDue = false;
  let second = 0;
  let sentInSecond = 0;

  const history = () => ({ t: 'history' as const, items: kept.get().map(told) });
  snapshot.add(history);

  function tell(entry: KeptItem): void {
    const now = Math.floor(clock.now() / 1000);
    if (now !== second) {
      second = now;
      sentInSecond = 0;
    }
    // Only the dashboard shows the feed; overlays live on alerts.
    if (!listDue && ++sentInSecond <= readablePerSecond) {
      send.dashboards({ t: 'event', item: told(entry) });
    } else if (!listDue) {
      listDue = true;
      clock.after(listEveryMs, () => {
        listDue = false;
        send.dashboards(history());
      });
    }
  }

  function add({ event, fired }: FeedContent, shown: KeptPlay[] = []): void {
    const item: FeedItem = {
      id: nextId(),
      at: clock.now(),
      event,
      // A rule that runs for every gift of a long combo is named once, with how often it ran.
      fired: { automations: collapseRepeats(fired.automations), vips: collapseRepeats(fired.vips) },
    };
    const entry = { item, plays: shown };
    if (textsOf(entry).length > 0) {
      said.unshift(entry);
      said.splice(mostSaid);
    }
    kept.set(newestItems([entry, ...kept.get()], isShown));
    tell(entry);
  }

  function tellLikes(): void {
    likesDue = false;
    for (const item of likes.takeMost(likersTold)) add(item);
  }

  road.join('feed', 'whole', ({ event, source, outcome }) => {
    // They come every few seconds and would push out everything else.
    if (event.type === 'viewers') return;
    const fired = { automations: [...outcome.automations], vips: [...outcome.vips] };
    const shown = [...(plays.get(outcome)?.values() ?? [])];
    if (event.type !== 'like') return add({ event, fired }, shown);
    likes.add(event, fired);
    if (source === 'live' && fired.automations.length + fired.vips.length === 0) {
      if (!likesDue) clock.after(gatherMs, tellLikes);
      likesDue = true;
    } else {
      // Whoever tests wants to see it at once, and so does whoever wonders what has just happened.
      const gathered = likes.take(event.user.id);
      if (gathered) add(gathered, shown);
    }
  });

  services.when('room', room =>
    room.onRemoved(isRemoved => {
      const isGone = ({ item: { event } }: KeptItem) => event.type === 'chat' && isRemoved(event);
      const items = kept.get();
      const removed = items.filter(isGone);
      // What came before the program's last start stands in the feed alone, and may be shown once more.
      const texts = new Set([...said.filter(isGone), ...removed].flatMap(textsOf));
      if (texts.size === 0) return;
      said = said.filter(entry => !isGone(entry));
      send.all({ t: 'unsaid', texts: [...texts] });
      // Nor once more.
      kept.set(items.map(entry => (removed.includes(entry) ? { ...entry, plays: [] } : entry)));
      send.dashboards(history());
    }),
  );

  services.offer('feed', {
    keepPlay(outcome, step, play) {
      const kept = plays.get(outcome) ?? new Map<string, KeptPlay>();
      plays.set(outcome, kept.set(step, play));
    },
    find: id => kept.get().find(({ item }) => item.id === id) ?? null,
  });
}

/** The texts that a comment has brought on the stream, and that hold what was said in it. */
function textsOf({ item: { event }, plays }: KeptItem): string[] {
  if (event.type !== 'chat') return [];
  return plays
    .map(play => ('play' in play ? play.play.text : 'text' in play ? play.text : ''))
    .filter(text => quotes(text, event.text));
}

const canShowAgain = ({ item, plays }: KeptItem): boolean => plays.length > 0 || isAlertEvent(item.event);
const isShown = (entry: KeptItem): boolean => canShowAgain(entry) || hasSetOff(entry.item);

/** The item as the pages get it. */
const told = (entry: KeptItem): FeedItem =>
  canShowAgain(entry) ? { ...entry.item, again: true } : entry.item;
