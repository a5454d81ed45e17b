/*
 * Shows the state of the battle as a pill, with the chips and both sides below it when they are
 * known, and otherwise a hint that depends on the connection. The pill is worked out from the
 * battle as given, the rest from a value that leaves idle battles out.
 */
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { StatusPill } from '@/core/kit/StatusPill';
import type { BattleView } from '@/core/model/battles/battleView';
import { translate } from '@/core/model/text/translate';
import { BattleChips } from './BattleChips';
import { BattleSideCard } from './BattleSideCard';
import { battleStatus } from './battleStatus';

interface StatusCardProps {
  battle: BattleView | undefined;
  isConnected: boolean;
  isClearing: boolean;
  onClear: () => void;
}

export function StatusCard({ battle, isConnected, isClearing, onClear }: StatusCardProps) {
  const [kind, text] = battleStatus(battle);
  // Folds a missing and an idle battle into null. The clear button needs only this, while the side
  // cards need both sides too: a finished battle whose theirs is null still gets its pill and
  // button, but the hint in place of the cards.
  const current = battle && battle.phase !== 'idle' ? battle : null;
  return (
    <Card
      title={translate('מצב הקרב')}
      actions={
        <>
          <StatusPill kind={kind}>{text}</StatusPill>
          {current && (
            <Button size="sm" variant="ghost" icon="refresh" busy={isClearing} onClick={onClear}>
              {translate('נקה')}
            </Button>
          )}
        </>
      }
    >
      {current?.ours && current.theirs ? (
        <>
          <BattleChips battle={current} />
          <div className="bt-sides">
            <BattleSideCard name="ours" side={current.ours} />
            <BattleSideCard name="theirs" side={current.theirs} />
          </div>
        </>
      ) : (
        <p className="muted">
          {isConnected
            ? translate(
                'כשתתחיל קרב בטיקטוק, הניקוד יופיע כאן ובלינק תוך שנייה. אפשר לנסות עכשיו עם אחת ההדגמות.',
              )
            : translate(
                'TAVRO לא מחובר לשידור. התחבר בלוח הבקרה, והקרב הבא יופיע כאן לבד. אפשר לנסות עכשיו עם אחת ההדגמות.',
              )}
        </p>
      )}
    </Card>
  );
}
