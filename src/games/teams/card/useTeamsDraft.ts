import { useRef } from 'react';
import { type Draft, useDraft } from '@/core/forms/useDraft';
import type { AppData, TeamsConfig } from '@/core/model/data/appData';
import { saveSection } from '@/core/saving/sectionSaver';
import { keepUnsaved, readUnsaved } from '@/core/saving/unsaved';

export interface TeamsDraft extends Draft<TeamsConfig> {
  /** With all that was set up for the team. */
  removeTeam: (index: number) => void;
}

/**
 * The card's form. The keys that give points are edited elsewhere: a save leaves them as they are stored by then, but
 * for those of teams that are gone.
 */
export function useTeamsDraft({ teams: stored }: AppData): TeamsDraft {
  const removed = useRef(readRemoved());
  const remember = (places: readonly number[]) => {
    removed.current = places;
    keepUnsaved(removedAs, places.length > 0 ? places : undefined);
  };
  const save = async (_: TeamsConfig, change: (current: TeamsConfig) => TeamsConfig) => {
    const saved = removed.current;
    const result = await saveSection('teams', newest => ({
      ...change(newest),
      hotkeys: saved.reduce(withoutTeam, newest.hotkeys),
    }));
    if (result.ok) remember(removed.current.slice(saved.length));
    return result;
  };
  const draft = useDraft(stored, save, { keepAs: 'teams card' });
  const { value, edit, discard } = draft;
  return {
    ...draft,
    removeTeam(index) {
      remember([...removed.current, index]);
      edit({ teams: value.teams.toSpliced(index, 1), giftPoints: withoutTeam(value.giftPoints, index) });
    },
    discard() {
      remember([]);
      discard();
    },
  };
}

const removedAs = 'teams removed';

function readRemoved(): readonly number[] {
  const kept = readUnsaved(removedAs);
  return Array.isArray(kept) ? kept.filter(place => typeof place === 'number') : [];
}

/** The teams behind it move up. */
const withoutTeam = <Entry extends { team: number }>(entries: readonly Entry[], gone: number): Entry[] =>
  entries
    .filter(({ team }) => team !== gone)
    .map(entry => (entry.team > gone ? { ...entry, team: entry.team - 1 } : entry));

/** As it is stored: without stray blanks and without gifts that do nothing. */
export const tidyTeams = (config: TeamsConfig): TeamsConfig => ({
  ...config,
  teams: config.teams.map(team => ({ ...team, name: team.name.trim(), command: team.command.trim() })),
  giftPoints: config.giftPoints
    .filter(({ gift, points }) => gift.trim() !== '' && points !== 0)
    .map(rule => ({ ...rule, gift: rule.gift.trim() })),
  scoreBy: config.rates.likes > 0 && config.rates.coins === 0 ? 'likes' : 'coins',
});
