import type { TeamHotkey } from '../data/appData';

interface NamedTeam {
  name: string;
  /** The chat word that joins it, in challenges that have one. */
  command?: string;
}

/**
 * Where each team stands once the streamer has changed them; -1 for those that are gone. They are known by their names,
 * those that were renamed by their commands, and if all has changed by their places.
 */
export function placesOfTeams(before: readonly NamedTeam[], after: readonly NamedTeam[]): number[] {
  const known = before.map(({ name, command }, team) => {
    // Two of them may have one name.
    if (after[team]?.name === name) return team;
    const sameName = after.findIndex(team => team.name === name);
    return sameName >= 0 || !command ? sameName : after.findIndex(team => team.command === command);
  });
  const isSameNumber = before.length === after.length;
  return known.map((place, team) => (place < 0 && isSameNumber && !known.includes(team) ? team : place));
}

/** Keys give their points to the same teams as before, and those of teams that are gone go with them. */
export const moveHotkeys = (
  hotkeys: readonly TeamHotkey[],
  before: readonly NamedTeam[],
  after: readonly NamedTeam[],
): TeamHotkey[] => {
  const places = placesOfTeams(before, after);
  return hotkeys.flatMap(hotkey => {
    const team = places[hotkey.team] ?? -1;
    return team < 0 ? [] : [{ ...hotkey, team }];
  });
};
