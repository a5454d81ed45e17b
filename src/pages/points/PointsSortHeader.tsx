/*
 * Draws a column heading that asks for sorting by its column, and marks the active one as
 * descending for screen readers and with an arrow for the eye.
 */
import type { ViewerSort } from '@/core/model/viewers/viewers';

interface PointsSortHeaderProps {
  label: string;
  id: ViewerSort;
  sort: ViewerSort;
  onSort: (sort: ViewerSort) => void;
}

export const PointsSortHeader = ({ label, id, sort, onSort }: PointsSortHeaderProps) => (
  <th aria-sort={id === sort ? 'descending' : undefined}>
    <button type="button" onClick={() => onSort(id)}>
      {label}
      {id === sort && <span aria-hidden="true">{'\u00a0▼'}</span>}
    </button>
  </th>
);
