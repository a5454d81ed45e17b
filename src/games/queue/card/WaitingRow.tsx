/*
 * Draws one waiting viewer with the buttons that move them a place, bring them to the front or
 * take them out. Commands name the viewer by id and not by place, so they still mean the same
 * person if the queue has shifted meanwhile. The row keeps no order itself and shows the place it
 * is given.
 */
import type { GameOpRunner } from '@/core/games/useGameOp';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { Dotted } from '@/overlay/party/Dotted';
import type { QueueEntry } from '../rules';

interface WaitingRowProps {
  entry: QueueEntry;
  /** From 1. */
  place: number;
  /**
   * True for the last entry sent, which in a long queue isn't the last who waits; moving down is
   * disabled there.
   */
  isLast: boolean;
  game: GameOpRunner;
}

export function WaitingRow({ entry: { user, note, boosted }, place, isLast, game }: WaitingRowProps) {
  const { id } = user;
  // For sentences only; the avatar and the name component get the name as it is.
  const name = isolateText(user.name);
  // Only removal asks first, and declining sends nothing.
  const remove = async () => {
    const sure = await confirm({
      title: translate('להוציא את {0} מהתור?', name),
      confirmLabel: translate('הוצא'),
      danger: true,
    });
    if (sure) await game.run('remove', { id }, translate('{0} הוצא מהתור', name));
  };
  // The note stands in a bdi element, so its writing direction can't reorder the name and dot
  // beside it. An empty note drops the dot too.
  return (
    <li>
      <span className="muted tabular">{formatHe(place)}</span>
      <Avatar src={user.avatar} name={user.name} size={24} />
      <span className="queue-who">
        <ViewerName name={user.name} />
        {note && (
          <span className="muted">
            <Dotted>{' · '}</Dotted>
            <bdi>{note}</bdi>
          </span>
        )}
      </span>
      <span className="queue-moves">
        <IconButton
          size="sm"
          icon="up"
          label={translate('למעלה')}
          disabled={place === 1 || game.busy}
          onClick={() => void game.run('move', { id, by: -1 })}
        />
        <IconButton
          size="sm"
          icon="down"
          label={translate('למטה')}
          disabled={isLast || game.busy}
          onClick={() => void game.run('move', { id, by: 1 })}
        />
        <IconButton
          size="sm"
          icon="zap"
          label={translate('לראש התור')}
          disabled={boosted || game.busy}
          onClick={() => void game.run('boost', { id }, translate('{0} עבר לראש התור', name))}
        />
        <IconButton
          size="sm"
          icon="x"
          label={translate('הוצא')}
          disabled={game.busy}
          onClick={() => void remove()}
        />
      </span>
    </li>
  );
}
