/*
 * Offers the groups of the board as a row of chips: all sounds, the favourites and one for each
 * folder, with the number of sounds in each. The chosen group belongs to the parent, and a click
 * only reports the new one.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { foldersOf, isSameGroup, type SoundGroup } from './boardSections';

interface GroupChipsProps {
  sounds: readonly MediaFile[];
  favourites: ReadonlySet<string>;
  value: SoundGroup;
  onChange: (group: SoundGroup) => void;
}

export function GroupChips({ sounds, favourites, value, onChange }: GroupChipsProps) {
  // Counted over the sounds that exist, because stars outlive deleted files: with stars on cat.mp3
  // and a deleted gone.mp3 this is 1. At 0 the chip is left out.
  const starred = sounds.filter(({ file }) => favourites.has(file)).length;
  // Folder groups are new objects on each render, so `===` could not find the chosen one;
  // `isSameGroup` does the comparing.
  const chip = (group: SoundGroup, label: string, count: number) => (
    <button
      key={label}
      type="button"
      className="chip"
      aria-pressed={isSameGroup(group, value)}
      onClick={() => onChange(group)}
    >
      {group === 'favourites' && <Icon name="star" size={14} />}
      <bdi className="cut">{label}</bdi>
      <span className="count">{count}</span>
    </button>
  );
  return (
    <div className="board-groups" role="group" aria-label={translate('קבוצת צלילים')}>
      {chip('all', translate('הכל'), sounds.length)}
      {starred > 0 && chip('favourites', translate('מועדפים'), starred)}
      {foldersOf(sounds).map(folder =>
        chip({ folder }, folder, sounds.filter(sound => sound.folder === folder).length),
      )}
    </div>
  );
}
