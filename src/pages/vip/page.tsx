/*
 * Holds the filter, the sort and the open entry, and derives from the stored entrances what the
 * toolbar and the list show. The path has an order: keys and totals come from the full list, then
 * the entrances that need attention, then those that pass the filter, and these are grouped and
 * sorted last. The steps are memoized because the list is a `memo` component, and one array, map
 * or handler with a new identity would draw it again.
 */
import { useCallback, useMemo, useState } from 'react';
import { useLatest } from '@/core/browser/useLatest';
import { useStoredState } from '@/core/browser/useStoredState';
import { useOpenEntry } from '@/core/forms/useOpenEntry';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { PageHeader } from '@/core/kit/PageHeader';
import { jumpTo } from '@/core/links/jumpTarget';
import { useMediaLibrary } from '@/core/media/library';
import type { VipEntry } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { normalizeUsername } from '@/core/model/viewers/username';
import {
  groupVipsByViewer,
  type VipGroup,
  vipNeedsAttention,
  vipPlaceStatus,
  vipPlaces,
  vipViewerKeys,
} from '@/core/model/viewers/vipRules';
import type { PageProps } from '@/dashboard/pageContract';
import { useStable } from '@/overlay/stage/useStable';
import { VipEditor } from './editor/VipEditor';
import { noFilter, sortVipGroups, type VipFilter, vipMatchesFilter, vipSorts } from './filter';
import { UnshownPlaces } from './list/UnshownPlaces';
import { VipGroups } from './list/VipGroups';
import { VipToolbar } from './list/VipToolbar';
import { useViewerMap } from './useViewerMap';
import './vip.css';
import { copyOfVip, type OpenVip, startVip, testVip } from './vipList';

const openImportSettings = () => jumpTo('settings', 'import');

/** Personal clips for regular viewers: who gets one, what sets it off, and where it plays. */
export default function VipPage({ presence, data }: PageProps<'vip'>) {
  const { vips, profiles, activeProfileId } = data;
  // Plain state, so the page starts without a filter each time it mounts. The sort goes through
  // `useStoredState` instead.
  const [filter, setFilter] = useState(noFilter);
  const [sort, setSort] = useStoredState('tavro.vip.sort', 'recent', vipSorts);
  // Null closes the editor. The editor's key is the id of the opened entry, so opening another one
  // mounts a new editor rather than carrying over the state of the last.
  const [opened, open] = useOpenEntry<OpenVip>('vip');
  const viewers = useViewerMap();
  const library = useMediaLibrary();

  // Maps each url to its file, so rows needn't search the library. The memo also keeps one object
  // for `needy` and the rows until the library changes.
  const clips = useMemo(
    () => ({ loaded: library.loaded, files: new Map(library.files.map(file => [file.url, file])) }),
    [library],
  );
  // Undefined when no profile has the active id. The code that receives it has to allow for that.
  const profile = profiles.find(({ id }) => id === activeProfileId);
  // Readers index this by an entrance's `screen`, so a status must stand at the position of its
  // place number.
  const places = useMemo(() => vipPlaces.map(place => vipPlaceStatus(profile, place)), [profile]);
  // Built from the full list, whatever the filter hides. The filtered groups below reuse these
  // keys, which is how they find their totals: a viewer with three entrances, one of them
  // matching, has a group of one entry and a total of 3, and the header shows both numbers.
  const whole = useMemo(() => {
    const keys = vipViewerKeys(vips);
    const groups = groupVipsByViewer(vips, keys);
    return { keys, totals: new Map(groups.map(({ key, entries }) => [key, entries.length])) };
  }, [vips]);
  // Handles are normalized before the set removes duplicates, so two spellings of one user name
  // become a single suggestion. Entrances without a user name add nothing.
  const handles = useMemo(
    () => [...new Set(vips.map(({ handle }) => normalizeUsername(handle)))].filter(Boolean).sort(),
    [vips],
  );

  // Holds the entrance objects themselves, not ids. That works because `shown` filters the same
  // `vips` array; a copied object wouldn't be found. Its size is also the number on the issues
  // chip.
  const needy = useMemo(
    () => new Set(vips.filter(vip => vipNeedsAttention(vip, clips, places))),
    [vips, clips, places],
  );
  const shown = useMemo(
    () => vips.filter(vip => vipMatchesFilter(vip, filter, each => needy.has(each))),
    [vips, filter, needy],
  );
  // A letter that finds the same draws nothing.
  const groups = useStable(
    useMemo(() => sortVipGroups(groupVipsByViewer(shown, whole.keys), sort), [shown, whole, sort]),
  );

  // Merges into the latest filter rather than the one from the last render, so two changes made in
  // quick succession both take effect.
  const change = (fields: Partial<VipFilter>) => setFilter(current => ({ ...current, ...fields }));
  // Called with a group from a viewer's header and with nothing from the buttons. Those buttons
  // wrap it in an arrow function, or the click event would be taken for a viewer.
  const add = useCallback(
    (viewer?: Pick<VipGroup, 'handle' | 'uid'>) => {
      // A new entrance may not match the current filter, and its row would then be missing from
      // the list after saving.
      setFilter(noFilter);
      // Picks two fields because `startVip` spreads what it gets into the new entry; the whole
      // group would bring its key and entries along. Without a viewer, undefined lets the default
      // there apply.
      open(startVip(viewer && { handle: viewer.handle, uid: viewer.uid }));
    },
    [open],
  );
  const edit = useCallback((entry: VipEntry) => open({ entry }), [open]);
  const copy = useCallback((vip: VipEntry) => open(copyOfVip(vip)), [open]);
  // `presence` is passed on as the number of open overlays, which decides between the messages for
  // a test that succeeded.
  const test = useLatest((vip: VipEntry) => testVip(vip, presence, profile));

  return (
    <div className="page vip">
      <PageHeader
        title={translate('כניסות VIP')}
        description={translate(
          'קליפ אישי לכל צופה קבוע: מתנגן כשהוא כותב את המשפט שלו בצ׳אט, או בפעם הראשונה שהוא פעיל בשידור.',
        )}
        actions={
          <>
            <Button variant="ghost" icon="import" onClick={openImportSettings}>
              {translate('ייבוא מ-TikFinity')}
            </Button>
            <Button variant="primary" icon="plus" onClick={() => add()}>
              {translate('הוסף כניסה')}
            </Button>
          </>
        }
      />
      {vips.length === 0 ? (
        <Card>
          <EmptyState
            icon="star"
            title={translate('עוד אין כניסות VIP')}
            action={
              <div className="row">
                <Button variant="primary" onClick={() => add()}>
                  {translate('הוסף כניסה ראשונה')}
                </Button>
                <Button onClick={openImportSettings}>{translate('ייבוא מ-TikFinity')}</Button>
              </div>
            }
          >
            {translate(
              'בוחרים צופה קבוע, קליפ, ומה מפעיל אותו: משפט אישי שהוא כותב בצ׳אט (כמו "דראקאריס!" או "40!"), או הפעם הראשונה שהוא פעיל בשידור. אם כבר בנית כניסות ב-TikFinity, הייבוא מעביר את כולן עם הקליפים.',
            )}
          </EmptyState>
        </Card>
      ) : (
        <>
          <UnshownPlaces {...{ vips, places, profile }} />
          <div className="vip-list">
            <VipToolbar
              all={vips}
              shown={shown}
              viewers={whole.totals.size}
              issues={needy.size}
              filter={filter}
              onFilter={change}
              sort={sort}
              onSort={setSort}
            />
            <VipGroups
              {...{ groups, viewers, clips, places }}
              totals={whole.totals}
              onAdd={add}
              onEdit={edit}
              onCopy={copy}
              onTest={test}
            />
            {groups.length === 0 && <NothingFound query={filter.query} onClear={() => setFilter(noFilter)} />}
          </div>
        </>
      )}
      {opened && (
        <VipEditor
          key={opened.entry.id}
          opened={opened}
          all={vips}
          profile={profile}
          clips={clips}
          knownHandles={handles}
          onTest={test}
          onClose={() => open(null)}
        />
      )}
    </div>
  );
}

/**
 * Stands in for the list when entrances exist but none pass the filter. A query of spaces alone
 * counts as none and gets the general title. The button clears the whole filter, not just the
 * search.
 */
const NothingFound = ({ query, onClear }: { query: string; onClear: () => void }) => (
  <Card>
    <EmptyState
      icon="search"
      title={
        query.trim()
          ? translate('אין כניסה שמתאימה ל"{0}"', isolateText(query.trim()))
          : translate('אין כניסות שמתאימות לסינון')
      }
      action={
        <Button variant="primary" onClick={onClear}>
          {translate('נקה חיפוש וסינון')}
        </Button>
      }
    >
      {translate('אפשר לחפש לפי השם, שם המשתמש (עם או בלי @) או המשפט, ולא משנה באיזה צד ה-!.')}
    </EmptyState>
  </Card>
);
