import type { MediaFile, MediaKind } from '../../model/media/media';
import { compareNames } from '../rules';

export const sortOrders = ['new', 'name', 'size'] as const;
export type SortOrder = (typeof sortOrders)[number];

export type UsageFilter = 'all' | 'used' | 'unused';

export interface LibraryFilter {
  /** Null for all files, the empty text for those without a folder. */
  folder: string | null;
  search: string;
  kind: MediaKind | 'all';
  usage: UsageFilter;
  sort: SortOrder;
}

export interface LibraryView {
  /** The folder's files before anything else is asked of them. */
  inFolder: MediaFile[];
  shown: MediaFile[];
  /** How many files the search finds by name in all folders, while it looks in one only. */
  foundAnywhere: number;
}

const comparable = (text: string): string => text.normalize('NFC').toLowerCase().trim();

const orders: Readonly<Record<SortOrder, (one: MediaFile, other: MediaFile) => number>> = {
  new: (one, other) => other.modified - one.modified,
  name: (one, other) => compareNames(one.name, other.name),
  size: (one, other) => other.size - one.size,
};

export function viewLibrary(
  files: readonly MediaFile[],
  { folder, search, kind, usage, sort }: LibraryFilter,
): LibraryView {
  const wanted = comparable(search);
  const inFolder = files.filter(file => folder === null || file.folder === folder);
  const shown = inFolder
    .filter(
      file =>
        (kind === 'all' || file.kind === kind) &&
        (usage === 'all' || (usage === 'used') === file.usedBy.length > 0) &&
        (comparable(file.name).includes(wanted) || comparable(file.folder).includes(wanted)),
    )
    .sort(orders[sort]);
  const foundAnywhere =
    wanted && folder !== null ? files.filter(file => comparable(file.name).includes(wanted)).length : 0;
  return { inFolder, shown, foundAnywhere };
}
