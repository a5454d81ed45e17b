/*
 * Narrows a list of sounds by the search text and splits what is left into the sections of a
 * board. The chosen group then decides the shape: a folder, the favourites or a search gives one
 * section without a title, while all sounds without a search give a starred section, one per
 * folder and one for sounds in no folder. Sections without sounds are dropped last, so an empty
 * array means there is nothing to show.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { compareNames } from '@/core/media/rules';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';

/** Which sounds are shown: all, those with a star, or those of a folder. */
export type SoundGroup = 'all' | 'favourites' | { folder: string };

/**
 * Two folder groups are separate objects, so === would tell them apart even with the same folder
 * name.
 */
export const isSameGroup = (one: SoundGroup, other: SoundGroup): boolean =>
  typeof one === 'object' && typeof other === 'object' ? one.folder === other.folder : one === other;

export interface BoardSection {
  title?: string;
  icon?: IconName;
  sounds: readonly MediaFile[];
}

interface BoardFilter {
  search: string;
  group: SoundGroup;
  favourites: ReadonlySet<string>;
}

export const foldersOf = (sounds: readonly MediaFile[]): string[] =>
  [...new Set(sounds.map(({ folder }) => folder).filter(Boolean))].sort(compareNames);

/** The board as it is shown, without sections that have nothing in them. */
export function boardSections(
  sounds: readonly MediaFile[],
  { search, group, favourites }: BoardFilter,
): BoardSection[] {
  // A blank search becomes an empty string, which every text includes, so it keeps all sounds.
  const query = folded(search).trim();
  const matching = sounds.filter(
    ({ name, folder }) => folded(name).includes(query) || folded(folder).includes(query),
  );
  const starred = matching.filter(({ file }) => favourites.has(file));
  const inFolder = (name: string) => matching.filter(({ folder }) => folder === name);

  // A starred sound that lies in a folder is listed in both sections.
  const folders = foldersOf(sounds);
  const sections: BoardSection[] =
    group === 'favourites'
      ? [{ sounds: starred }]
      : group !== 'all'
        ? [{ sounds: inFolder(group.folder) }]
        : query
          ? [{ sounds: matching }]
          : [
              { title: translate('מועדפים'), icon: 'star', sounds: starred },
              ...folders.map(folder => ({ title: folder, sounds: inFolder(folder) })),
              { title: folders.length > 0 ? translate('ללא תיקייה') : undefined, sounds: inFolder('') },
            ];
  return sections.filter(section => section.sounds.length > 0);
}

const folded = (text: string): string => text.normalize('NFC').toLowerCase();
