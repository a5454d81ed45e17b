import type { ReactNode } from 'react';
import { Button } from '../kit/controls/Button';
import { type ConfirmOptions, confirm } from '../kit/windows/confirm';
import { translate } from '../model/text/translate';
import { GameCardFoot } from './GameCardFoot';
import type { GameOpRunner } from './useGameOp';
import type { RoundForm } from './useRoundForm';

interface StartRoundProps {
  game: GameOpRunner;
  form: Pick<RoundForm<object>, 'taken'>;
  /** What the host is sent; null when something is missing, which the form has told by then. */
  send: () => object | null;
  /** What a round that is running would lose; false when none is. */
  ends: (Pick<ConfirmOptions, 'title' | 'body'> & Partial<ConfirmOptions>) | false;
  /** Told when it has begun. */
  done: string;
  disabled?: boolean;
  size?: 'lg';
  /** On the button. */
  children: ReactNode;
  /** Further buttons beside it. */
  more?: ReactNode;
}

/** The foot of a game's form: its button starts a round with what the form holds, and asks before another one ends. */
export function StartRound({ game, form, send, ends, done, more, children, ...button }: StartRoundProps) {
  const start = async () => {
    const body = send();
    if (!body) return;
    const sure = !ends || (await confirm({ confirmLabel: translate('התחל חדש'), ...ends }));
    if (sure && (await game.run('start', body, done))) form.taken();
  };
  return (
    <GameCardFoot>
      <Button
        variant="primary"
        icon="play"
        busy={game.running === 'start'}
        onClick={() => void start()}
        {...button}
      >
        {children}
      </Button>
      {more}
    </GameCardFoot>
  );
}
