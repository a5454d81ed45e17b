/*
 * Shows the giveaway as it stands: a status pill, the row of steps, the stage of the current phase
 * and the buttons that go with it. The phase is worked out from the live state on each render and
 * picks all of these. The live state supplies the entrants and winners, while the stored config
 * supplies the word for the next giveaway and the number of winners in a draw.
 */
import { memo } from 'react';
import { Card } from '@/core/kit/Card';
import { Icon } from '@/core/kit/drawings/Icon';
import { type StatusKind, StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import type { GiveawayState } from '@/core/model/live/live';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { GiveawayActions } from './GiveawayActions';
import { Entrants, Ready, Winners } from './GiveawayStages';
import { type GiveawayPhase, giveawayPhase, giveawaySteps } from './phase';
import { useGiveawayOps } from './useGiveawayOps';
import { useWinnerNews } from './useWinnerNews';

interface GiveawayNowProps {
  giveaway: GiveawayState;
  /** As stored. */
  config: AppData['giveaway'];
}

const pills = translatedOnce(
  (): Record<GiveawayPhase, readonly [kind: StatusKind, text: string]> => ({
    open: ['live', translate('ההרשמה פתוחה')],
    closed: ['busy', translate('ההרשמה נסגרה, מחכה להגרלה')],
    drawn: ['ok', translate('הוגרל')],
    idle: ['idle', translate('אין הגרלה פעילה')],
  }),
);

/** Where the giveaway stands, and what comes next. */
export const GiveawayNow = memo(function GiveawayNow({ giveaway, config }: GiveawayNowProps) {
  // Made once here and handed to both Ready and GiveawayActions, so that they share one busy lock.
  const ops = useGiveawayOps(giveaway, config);
  // Has to run in every phase, ahead of the branches below, because it counts the winners seen
  // since this component was mounted.
  useWinnerNews(giveaway.winners);
  const phase = giveawayPhase(giveaway);
  const [kind, text] = pills()[phase];
  return (
    <Card title={translate('ההגרלה עכשיו')} actions={<StatusPill kind={kind}>{text}</StatusPill>}>
      <Steps phase={phase} />
      {phase === 'idle' && <Ready keyword={config.keyword} ops={ops} />}
      {(phase === 'open' || phase === 'closed') && <Entrants giveaway={giveaway} />}
      {phase === 'drawn' && <Winners giveaway={giveaway} />}
      {phase !== 'idle' && <GiveawayActions {...{ phase, giveaway, ops }} count={config.winners} />}
    </Card>
  );
});

function Steps({ phase }: { phase: GiveawayPhase }) {
  // 'idle' is not among the steps, so this is -1 and no step is marked. For 'closed' it is 1: the
  // first step gets a check, the second is current and the third shows a plain 3.
  const current = giveawaySteps().findIndex(([step]) => step === phase);
  return (
    <ol className="gv-steps" aria-label={translate('שלבי ההגרלה')}>
      {giveawaySteps().map(([step, name], index) => (
        <li
          key={step}
          aria-current={index === current ? 'step' : undefined}
          data-done={index < current ? '' : undefined}
        >
          <span className="gv-step">{index < current ? <Icon name="check" size={14} /> : index + 1}</span>
          {name}
        </li>
      ))}
    </ol>
  );
}
