import type { GameViewer } from '@/core/model/games/gameViewer';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';

/** The player whom "@name" means, by the user name or by the name that the chat shows, which may have blanks in it. */
export function playerCalled(text: string, players: readonly GameViewer[]): GameViewer | undefined {
  const said = withoutDirectionMarks(text).trim().toLowerCase();
  if (!said.startsWith('@')) return undefined;
  const called = `${said.slice(1)} `;
  return players.find(({ id, name }) =>
    [id, name.trim().toLowerCase()].some(each => each !== '' && called.startsWith(`${each} `)),
  );
}
