/*
 * Lists the result in the order it arrives in, as the engine has already sorted and cut it to
 * eight: more kills first, then fewer burns, then more passes. With 2 kills each, somebody burnt
 * once stands above somebody burnt twice. The first place gets a crown, the others their number
 * from 2 on.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { FitBox } from '@/overlay/fitting/FitBox';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { NameLine } from '@/overlay/text/NameLine';
import type { PotatoRow } from '../rules';

/** The end of the game: all who have thrown a bomb or burnt, in letters as large as there is room for. */
export function PotatoBoard({ board }: { board: readonly PotatoRow[] }) {
  // A game stopped before its first burst has an empty board.
  if (board.length === 0) return <p className="tk-main tk-waiting">{translate('אף פצצה לא התפוצצה')}</p>;
  return (
    <div className="tk-result">
      <b>{translate('הכי מסוכנים במשחק')}</b>
      <div className="tk-rows">
        <FitBox shrink>
          <ol>
            {board.map(({ user, kills, burns }, place) => (
              <li key={user.id}>
                <span className="tk-place">{place === 0 ? <CrownIcon size={13} /> : place + 1}</span>
                <Face user={user} size={16} />
                <NameLine name={user.name} />
                <b>{translate('{0} פיצוצים', formatNumber(kills))}</b>
                <small>{translate('{0} נשרף', formatNumber(burns))}</small>
              </li>
            ))}
          </ol>
        </FitBox>
      </div>
    </div>
  );
}
