/*
 * Offers the controls that narrow and order the gifts: a chip for each status, a search by name
 * and an order by coins. It keeps no state: the values come from `filter`, and each control
 * reports only the field it changes.
 */
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Segmented } from '@/core/kit/controls/Segmented';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { giftAnimStatusLabel } from './GiftAnimStatusChip';
import type { AnimFilter, CoinOrder, StatusFilter } from './rules';

/**
 * Also the order of the chips. "all" is no status of a gift, so it gets its own word instead of
 * one from `giftAnimStatusLabel`.
 */
const statusFilters: readonly StatusFilter[] = ['all', 'ready', 'learned', 'none'];

interface AnimFiltersProps {
  filter: AnimFilter;
  /**
   * Gets one field at a time, such as `{ status: 'ready' }`, so the receiver has to merge it into
   * the filter it holds or the search and the order are lost.
   */
  onFilter: (change: Partial<AnimFilter>) => void;
  /** How many gifts there are of each status. */
  counts: Readonly<Record<StatusFilter, number>>;
}

/** Which gifts are shown, and in what order. */
export const AnimFilters = ({ filter, onFilter, counts }: AnimFiltersProps) => (
  <div className="row">
    <nav className="row ga-filters" aria-label={translate('סינון לפי מצב')}>
      {statusFilters.map(status => (
        <button
          key={status}
          type="button"
          className="chip"
          aria-pressed={status === filter.status}
          onClick={() => onFilter({ status })}
        >
          {status === 'all' ? translate('הכל') : giftAnimStatusLabel(status)}
          <span className="count">{formatHe(counts[status])}</span>
        </button>
      ))}
    </nav>
    <SearchInput
      value={filter.search}
      onChange={search => onFilter({ search })}
      placeholder={translate('חיפוש מתנה')}
    />
    <Segmented<CoinOrder>
      label={translate('מיון לפי מטבעות')}
      options={[
        ['desc', translate('יקרות קודם')],
        ['asc', translate('זולות קודם')],
      ]}
      value={filter.order}
      onChange={order => onFilter({ order })}
    />
  </div>
);
