import { Button } from '../kit/controls/Button';
import { translate } from '../model/text/translate';
import type { GameOpRunner } from './useGameOp';

/** Takes a round that is over off the stream. */
export const ClearRoundButton = ({ game: { busy, run } }: { game: GameOpRunner }) => (
  <Button variant="ghost" disabled={busy} onClick={() => void run('reset', {}, translate('המסך נוקה'))}>
    {translate('נקה מהמסך')}
  </Button>
);
