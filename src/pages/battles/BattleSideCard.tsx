/*
 * Shows one side of a battle: who it is, the score, how far that score can be relied on, and its
 * top supporters. The basis selects the label and hint, and for an estimated or held score it also
 * adds the last number that was reported.
 */
import { battleSideNames } from '@/core/battles/sideWords';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import type { BattleSideView } from '@/core/model/battles/battleView';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { battleBasisTexts } from './battleBasisTexts';

interface BattleSideCardProps {
  /**
   * Which side this is, not what the host is called; that is side.name.
   */
  name: 'ours' | 'theirs';
  side: BattleSideView;
}

/** A side's score, what it rests on, and who has given the most. */
export function BattleSideCard({ name, side }: BattleSideCardProps) {
  // The avatar address is also the key of Avatar, so a new picture mounts a new component and no
  // state of the previous one lingers.
  const { avatar, score, reported, basis, top } = side;
  // Replaces an empty side.name and is shown beneath the name as well, so a nameless side carries
  // these words twice.
  const what = battleSideNames()[name];
  const { label, hint } = battleBasisTexts()[basis];
  return (
    <section className="bt-side" data-side={name}>
      <header className="bt-who">
        <Avatar key={avatar} src={avatar} name={side.name || what} size={40} />
        <div className="bt-names">
          <ViewerName className="bt-name" name={side.name || what} />
          <span className="small muted">{what}</span>
        </div>
      </header>
      <strong className="bt-score tabular">{formatHe(score)}</strong>
      <div className="bt-basis" data-basis={basis}>
        <b>{label}</b>
        <span>{hint}</span>
        {(basis === 'estimate' || basis === 'held') && (
          <span>{translate('המספר האחרון שטיקטוק שלח: {0}', formatHe(reported))}</span>
        )}
      </div>
      {top.length > 0 && (
        <ol className="bt-top">
          {top.map(supporter => (
            <li key={supporter.id}>
              <ViewerName name={supporter.name} />
              <span className="tabular">{formatHe(supporter.score)}</span>
            </li>
          ))}
        </ol>
      )}
    </section>
  );
}
