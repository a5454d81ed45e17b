/*
 * Offers to add a team until there are four; from then on the button stays, disabled, and its text
 * gives the limit.
 */
import { Button } from '../kit/controls/Button';
import { translate } from '../model/text/translate';

const mostTeams = 4;

export function AddTeamButton({ count, onAdd }: { count: number; onAdd: () => void }) {
  const isFull = count >= mostTeams;
  return (
    <div>
      <Button size="sm" icon="plus" disabled={isFull} onClick={onAdd}>
        {isFull ? translate('אפשר עד {0} קבוצות', mostTeams) : translate('הוסף קבוצה')}
      </Button>
    </div>
  );
}
