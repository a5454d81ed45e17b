/*
 * Draws the row of buttons for a giveaway that is open, closed or drawn. Draw, close and reopen go
 * straight to run, while a new giveaway and clearing go through ops.open and ops.clear, which can
 * ask for confirmation first. The draw button stays in all three phases, and only its text and the
 * reasons to disable it change.
 */
import { Button } from '@/core/kit/controls/Button';
import type { GiveawayState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { withoutPrize } from './GiveawayStages';
import type { GiveawayPhase } from './phase';
import type { GiveawayOps } from './useGiveawayOps';

interface GiveawayActionsProps {
  phase: Exclude<GiveawayPhase, 'idle'>;
  giveaway: GiveawayState;
  ops: GiveawayOps;
  /** Of winners that a draw brings. */
  count: number;
}

/**
 * The switch covers the three phases of the type, so it needs no default. A count of 3 gives
 * "close and draw 3", "draw 3" or "draw 3 more"; a count of 1 takes the singular texts.
 */
function drawText(phase: GiveawayActionsProps['phase'], count: number): string {
  const several = count > 1;
  switch (phase) {
    case 'open':
      return several ? translate('סגור והגרל {0} זוכים', count) : translate('סגור והגרל זוכה');
    case 'closed':
      return several ? translate('הגרל {0} זוכים', count) : translate('הגרל זוכה');
    case 'drawn':
      return several ? translate('הגרל עוד {0}', count) : translate('הגרל זוכה נוסף');
  }
}

/** What can be done while there is a giveaway. */
export function GiveawayActions({ phase, giveaway, ops, count }: GiveawayActionsProps) {
  const { busy, run } = ops;
  // Only the open phase needs this check: giveawayPhase gives 'closed' only when somebody has
  // entered.
  const isEmpty = phase === 'open' && giveaway.entries === 0;
  // With 1 entry and 1 winner nobody is left to draw, so the button is disabled and its title says
  // why.
  const allWon = phase === 'drawn' && withoutPrize(giveaway) === 0;
  return (
    <div className="row">
      <Button
        variant="primary"
        size="lg"
        icon="sparkle"
        busy={busy}
        disabled={isEmpty || allWon}
        title={allWon ? translate('כל המשתתפים כבר זכו') : undefined}
        onClick={() => void run('draw')}
      >
        {drawText(phase, count)}
      </Button>
      {phase === 'open' && (
        <Button
          size="lg"
          icon="lock"
          disabled={busy}
          onClick={() => void run('close', translate('ההרשמה נסגרה'))}
        >
          {translate('סגור הרשמה')}
        </Button>
      )}
      {phase === 'closed' && (
        <Button
          size="lg"
          icon="unlock"
          disabled={busy}
          onClick={() => void run('reopen', translate('ההרשמה נפתחה שוב. מי שכבר נרשם נשאר בפנים'))}
        >
          {translate('פתח שוב את ההרשמה')}
        </Button>
      )}
      {phase !== 'open' && (
        <Button size="lg" icon="replay" onClick={() => void ops.open()}>
          {translate('הגרלה חדשה')}
        </Button>
      )}
      <Button variant="ghost" size="lg" icon="trash" onClick={() => void ops.clear()}>
        {translate('נקה')}
      </Button>
    </div>
  );
}
