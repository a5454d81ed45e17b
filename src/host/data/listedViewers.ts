import type { AppData } from '@/core/model/data/appData';
import { parseUserList } from '@/core/model/viewers/username';
import type { HostContext } from '../contract';
import type { ListedViewersService } from './service';

/** Sections with lists of user names. */
const listsIn = ({ automations, vips, tts, music }: AppData): string[] => [
  ...automations.map(rule => rule.users),
  ...vips.map(vip => vip.handle),
  tts.users,
  music.users,
];
const listing: readonly (keyof AppData)[] = ['automations', 'vips', 'tts', 'music'];
const mostListsRead = 1000;

/**
 * Whose account a listed name is, kept apart from the setup: this is found out in the middle of an event, when saving
 * hundreds of rules and sending them to the pages would hold up the stream.
 */
export function keepListedViewers({
  store,
  data,
}: Pick<HostContext, 'store' | 'data'>): ListedViewersService {
  const accounts = store.section<Record<string, string>>('listedViewers', {
    version: 1,
    initial: () => ({}),
  });
  const namesOf = new Map<string, string[]>();
  const read = new Map<string, ReadonlySet<string>>();

  function index(): void {
    namesOf.clear();
    for (const [name, uid] of Object.entries(accounts.get())) {
      namesOf.set(uid, [...(namesOf.get(uid) ?? []), name]);
    }
  }
  index();

  function namesIn(list: string): ReadonlySet<string> {
    let names = read.get(list);
    if (!names) {
      if (read.size >= mostListsRead) read.clear();
      names = new Set(parseUserList(list));
      read.set(list, names);
    }
    return names;
  }

  /** A name that was taken out and is written down again may mean somebody else. */
  data.onChange(changed => {
    if (namesOf.size === 0 || !listing.some(section => changed.has(section))) return;
    const listed = new Set(listsIn(data.current).flatMap(list => [...namesIn(list)]));
    const known = Object.entries(accounts.get());
    const kept = known.filter(([name]) => listed.has(name));
    if (kept.length === known.length) return;
    accounts.set(Object.fromEntries(kept));
    index();
  });

  return {
    has(list, { id, uid }) {
      if (!list) return false;
      const names = namesIn(list);
      const account = Object.hasOwn(accounts.get(), id) ? accounts.get()[id] : undefined;
      // Whoever takes the name that a listed viewer has given up takes no rights with it.
      const isNamed = names.has(id) && (!uid || !account || account === uid);
      if (isNamed && uid && !account) {
        accounts.set({ ...accounts.get(), [id]: uid });
        index();
      }
      return isNamed || (uid !== undefined && (namesOf.get(uid)?.some(name => names.has(name)) ?? false));
    },
  };
}
