/*
 * Shows the controls above the list: search, sort, two buttons that switch many entrances at once,
 * and chips that narrow the list. The filter and the sort belong to the page; a click only reports
 * the change through `onFilter` or `onSort`, and the new values come back as props. The two
 * switching buttons are the exception, as they go straight to `switchVips`. Numbers on the chips
 * describe the full list, while the buttons act on what is shown.
 */
import { Button } from '@/core/kit/controls/Button';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import type { VipEntry } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { placeShortLabel, vipTriggerInfo, vipTriggers } from '@/core/model/viewers/vipTexts';
import { isFiltering, type VipFilter, type VipSort, vipSorts } from '../filter';
import { switchVips } from '../vipList';

interface VipToolbarProps {
  all: readonly VipEntry[];
  /**
   * Those of `all` that pass the filter; without one the two hold the same entrances.
   */
  shown: readonly VipEntry[];
  /**
   * Viewers in the full list, not just those left by the filter. The sum names them only while
   * nothing is filtered.
   */
  viewers: number;
  /** How many can't be seen as they are. */
  issues: number;
  filter: VipFilter;
  /**
   * Takes just the fields that change, and the page merges them into the current filter. Searching
   * therefore keeps the chosen chips.
   */
  onFilter: (change: Partial<VipFilter>) => void;
  sort: VipSort;
  onSort: (sort: VipSort) => void;
}

/**
 * A function rather than a constant, so that the names are translated when the toolbar is drawn
 * and not once when the module loads.
 */
const sortNames = (): Readonly<Record<VipSort, string>> => ({
  recent: translate('החדשים למעלה'),
  handle: translate('לפי שם משתמש'),
  count: translate('הכי הרבה כניסות'),
});

/** Finds, sorts and switches entrances; it stays in view while the list moves below. */
export function VipToolbar({ all, shown, viewers, issues, filter, onFilter, sort, onSort }: VipToolbarProps) {
  const filtering = isFiltering(filter);
  const names = sortNames();
  const idsOf = (enabled: boolean) => shown.filter(vip => vip.enabled === enabled).map(({ id }) => id);
  // Each button gets just the entrances that would change. With five shown and two of them on,
  // switching on passes three ids and switching off passes two, and the message afterwards gives
  // that number. An empty list disables its button. As both lists come from `shown`, hidden
  // entrances stay as they are while a filter is set.
  const [on, off] = [idsOf(true), idsOf(false)];
  return (
    <div className="vip-bar">
      <div className="row">
        <SearchInput
          value={filter.query}
          onChange={query => onFilter({ query })}
          placeholder={translate('חפש לפי שם, @משתמש או משפט')}
          label={translate('חיפוש כניסה')}
        />
        <select
          className="input vip-sort"
          aria-label={translate('מיון')}
          value={sort}
          onChange={event => onSort(event.target.value as VipSort)}
        >
          {vipSorts.map(each => (
            <option key={each} value={each}>
              {names[each]}
            </option>
          ))}
        </select>
        <Button icon="check" disabled={off.length === 0} onClick={() => switchVips(off, true)}>
          {filtering ? translate('הפעל את המוצגות') : translate('הפעל הכל')}
        </Button>
        <Button icon="x" disabled={on.length === 0} onClick={() => switchVips(on, false)}>
          {filtering ? translate('כבה את המוצגות') : translate('כבה הכל')}
        </Button>
      </div>
      <FilterChips {...{ all, issues, filter, onFilter }}>
        {filtering
          ? translate('{0} מתוך {1} כניסות', shown.length, all.length)
          : `${translate('{0} כניסות', all.length)} · ${translate('{0} צופים', viewers)}`}
      </FilterChips>
    </div>
  );
}

interface FilterChipsProps extends Pick<VipToolbarProps, 'all' | 'issues' | 'filter' | 'onFilter'> {
  children: string;
}

function FilterChips({ all, issues, filter, onFilter, children }: FilterChipsProps) {
  const { trigger, status, place } = filter;
  // Counts over `all`, so the number on a chip doesn't move when another chip or the search
  // narrows the list.
  const countOf = (fits: (vip: VipEntry) => boolean) => all.filter(fits).length;
  // The comparison by number is needed because a plain `sort()` compares as text and would put 10
  // before 2.
  const places = [...new Set(all.map(({ screen }) => screen))].sort((one, other) => one - other);
  // The chosen place stays on offer when its last entrance has been deleted or moved; otherwise
  // the select would have a value that none of its options has. With entrances at 0 and 2 and
  // place 1 chosen, the options are 0, 2 and 1.
  const offered = place === 'all' || places.includes(place) ? places : [...places, place];
  // Pressing the chosen status again goes back to 'all', and pressing the other one moves straight
  // to it. On and off can't both be chosen.
  const toggleStatus = (wanted: 'on' | 'off') => onFilter({ status: status === wanted ? 'all' : wanted });
  return (
    <div className="vip-filters" role="group" aria-label={translate('סינון')}>
      <button
        type="button"
        className="chip"
        aria-pressed={trigger === 'all'}
        onClick={() => onFilter({ trigger: 'all' })}
      >
        {translate('הכל')}
        <span className="count">{all.length}</span>
      </button>
      {vipTriggers.map(each => {
        const count = countOf(vip => vip.trigger === each);
        const isChosen = trigger === each;
        // A trigger that no entrance uses gets no chip, unless it is the chosen one: its chip must
        // stay so that it can be pressed again to undo the filter.
        if (count === 0 && !isChosen) return null;
        return (
          <button
            key={each}
            type="button"
            className="chip"
            aria-pressed={isChosen}
            onClick={() => onFilter({ trigger: isChosen ? 'all' : each })}
          >
            {vipTriggerInfo()[each].short}
            <span className="count">{count}</span>
          </button>
        );
      })}
      <span className="vip-filters-line" />
      <button
        type="button"
        className="chip"
        aria-pressed={status === 'on'}
        onClick={() => toggleStatus('on')}
      >
        <span className="vip-dot own-colors" data-status="ok" />
        {translate('פעילות¦active')}
        <span className="count">{countOf(vip => vip.enabled)}</span>
      </button>
      <button
        type="button"
        className="chip"
        aria-pressed={status === 'off'}
        onClick={() => toggleStatus('off')}
      >
        {translate('כבויות')}
        <span className="count">{countOf(vip => !vip.enabled)}</span>
      </button>
      {(places.length > 1 || place !== 'all') && (
        <select
          className="input vip-place-filter"
          aria-label={translate('איפה מתנגן')}
          value={place}
          onChange={({ target: { value } }) => onFilter({ place: value === 'all' ? 'all' : Number(value) })}
        >
          <option value="all">{translate('כל המקומות')}</option>
          {offered.map(each => (
            <option key={each} value={each}>
              {placeShortLabel(each)} ({countOf(({ screen }) => screen === each)})
            </option>
          ))}
        </select>
      )}
      {(issues > 0 || filter.issues) && (
        <button
          type="button"
          className="chip vip-issues"
          aria-pressed={filter.issues}
          onClick={() => onFilter({ issues: !filter.issues })}
        >
          <Icon name="warn" size={14} />
          {translate('דורשות טיפול')}
          <span className="count">{issues}</span>
        </button>
      )}
      <span className="vip-filters-sum muted small">{children}</span>
    </div>
  );
}
