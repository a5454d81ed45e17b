/*
 * Shows the bomb with its fuse, and under it in the markup either the holder and how the bomb
 * reached them, or a line that waits for the first writer.
 */
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { visibleName } from '@/core/model/viewers/username';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import type { PotatoState } from '../rules';
import { PotatoBomb } from './PotatoBomb';

interface InPlayProps {
  state: PotatoState;
  /** Whether time passes. */
  runs: boolean;
  /**
   * The moment to draw the fuse at when it stands still; without one the clock is used.
   */
  stillAt: number | undefined;
}

/** The bomb and who has it. */
export function InPlay({ state, runs, stillAt }: InPlayProps) {
  // Both serve as keys. A new startedAt means another bomb or a fuse lit anew, so PotatoBomb
  // starts afresh, while a pass leaves it alone. The holder's block goes by id and time, as the
  // same viewer may get the bomb twice.
  const { phase, holder, from, startedAt } = state;
  return (
    <div className="tk-main">
      <PotatoBomb key={startedAt} state={state} runs={runs} stillAt={stillAt} />
      {holder ? (
        <div key={`${holder.user.id} ${holder.at}`} className="tk-holder">
          <span>{translate('הפצצה אצל')}</span>
          <span className="tk-who">
            <Face user={holder.user} size={26} />
            <NameLine name={holder.user.name} />
          </span>
          {from && visibleName(from.name) && (
            <small>
              {translateRich(
                holder.thrown ? '{0} ברח עם מתנה וזרק אותה' : 'קיבל מ־{0}',
                <NameLine name={from.name} />,
              )}
            </small>
          )}
        </div>
      ) : (
        // Between two games nobody gets it by writing.
        phase !== 'idle' && <p className="tk-waiting">{translate('הפצצה מחכה למי שיכתוב ראשון בצ׳אט')}</p>
      )}
    </div>
  );
}
