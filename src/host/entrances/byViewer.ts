import type { VipEntry } from '@/core/model/data/appData';
import type { LiveUser } from '@/core/model/events/events';
import { normalizeUsername } from '@/core/model/viewers/username';
import type { HostContext } from '../contract';

/** In a busy room thousands come and go, and hardly one of them has an entrance. */
const mostRemembered = 5000;
const none: readonly VipEntry[] = [];

/**
 * The entrances that are switched on for a viewer, in the streamer's order. A viewer is known by the account's number,
 * and without one by the name; also by a former one, under which the program has met the account.
 */
export function entrancesByViewer({ data, services }: Pick<HostContext, 'data' | 'services'>) {
  const known = new Map<string, readonly VipEntry[]>();
  data.onChange(changed => {
    if (changed.has('vips')) known.clear();
  });

  function find(viewer: LiveUser): readonly VipEntry[] {
    const listed = services.find('listedViewers');
    const isOwn = ({ handle, uid }: VipEntry) =>
      uid && viewer.uid
        ? uid === viewer.uid
        : (listed?.has(handle, viewer) ?? normalizeUsername(handle) === viewer.id);
    const own = data.current.vips.filter(vip => isOwn(vip) && vip.enabled);
    return own.length > 0 ? own : none;
  }

  return (viewer: LiveUser): readonly VipEntry[] => {
    if (data.current.vips.length === 0) return none;
    const key = `${viewer.id} ${viewer.uid ?? ''}`;
    let own = known.get(key);
    if (!own) {
      if (known.size >= mostRemembered) known.clear();
      own = find(viewer);
      known.set(key, own);
    }
    return own;
  };
}
