import { normalForm } from '@/core/model/chat/typedText';
import type { GameViewer } from '@/core/model/games/gameViewer';

/** The player whom "@name" means, by the user name or by the name that the chat shows, which may have blanks in it. */
export function playerCalled(text: string, players: readonly GameViewer[]): GameViewer | undefined {
  const said = normalForm(text);
  if (!said.startsWith('@')) return undefined;
  const called = `${said.slice(1)} `;
  return players.find(({ id, name }) =>
    [id, normalForm(name)].some(each => each !== '' && called.startsWith(`${each} `)),
  );
}
