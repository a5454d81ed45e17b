/*
 * Lays out the card from one scene: a header with the storm and the players, the arena, the
 * footer, and confetti for a win. While the gates are open the count tells how many have entered,
 * and afterwards how many are left of the total. The arena is told that time stands still when the
 * scene is a sample.
 */
import { memo } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import { useIsFresh } from '@/overlay/party/useIsFresh';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { FittedText } from '@/overlay/text/FittedText';
import type { RoyaleState } from '../rules';
import { Arena } from './Arena';
import { RoyaleFooter } from './RoyaleFooter';
import './royale.css';

export const RoyaleCard = memo(function RoyaleCard({
  state,
  sample,
  stillAt,
  look,
  root,
}: PartyScene<RoyaleState>) {
  const { id, phase, round, alive, total, endedAt } = state;
  // Confetti needs a fresh end as well as a won battle and a look that allows it. The phase alone
  // would not do, as it stays 'won' for as long as the winner is on screen.
  const isFresh = useIsFresh(endedAt);
  return (
    <section {...root} className="pk-card br" data-phase={phase} data-panel="own" data-glow-part="card">
      <header className="pk-head">
        <FittedText className="pk-title" text={translate('קרב רויאל')} />
        {round > 0 && <span className="pk-chip">{translate('סערה {0}', formatNumber(round))}</span>}
        <span className="pk-chip br-count">
          {phase === 'joining'
            ? translate('{0} בזירה', formatNumber(total))
            : translate('נשארו {0}/{1}', formatNumber(alive), formatNumber(total))}
        </span>
      </header>
      <Arena state={state} runs={!sample} stillAt={stillAt} />
      <RoyaleFooter state={state} showHint={look.showHint} />
      {look.confetti && phase === 'won' && isFresh && (
        <PartyConfetti burst={`${id}-won`} colors={[look.accent, '#ffd34d', '#ffffff', '#5bc8ff']} />
      )}
    </section>
  );
});
