import { Button } from '../kit/controls/Button';
import { gameNames } from '../model/games/gameNames';
import { translate } from '../model/text/translate';
import { isGameKind } from './gameAnchor';
import { jumpTo } from './jumpTarget';

/** From a link card to the game that it shows; nothing for links that show no game. */
export function GameJumpButton({ kind }: { kind: string }) {
  if (!isGameKind(kind)) return null;
  return (
    <Button size="sm" variant="ghost" icon="game" onClick={() => jumpTo('games', gameNames[kind].card, kind)}>
      {translate('למשחק')}
    </Button>
  );
}
