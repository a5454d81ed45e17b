/*
 * Lays out the whole card from one scene: a header with round and players, then one of three
 * bodies. The board shows when the game is over, the explosion while a burst bomb is paused on,
 * and the bomb in play otherwise, which covers idle too. The chain, the immune viewers, the hint
 * and the confetti are added by phase and look. A sample scene stands still, since runs is false
 * for it.
 */
import { memo } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { NameList, withNames } from '@/overlay/party/NameList';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import { useIsFresh } from '@/overlay/party/useIsFresh';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { FittedText } from '@/overlay/text/FittedText';
import type { PotatoState } from '../rules';
import { Explosion } from './Explosion';
import { InPlay } from './InPlay';
import { PotatoBoard } from './PotatoBoard';
import { PotatoChain } from './PotatoChain';
import { PotatoHint } from './PotatoHint';
import './potato.css';

export const PotatoCard = memo(function PotatoCard({
  state,
  sample,
  stillAt,
  look,
  root,
}: PartyScene<PotatoState>) {
  // The chain outlasts the burst, so it still shows during the pause, but a single holder makes no
  // chain. An empty board means no burst, and then there is no confetti either.
  const { id, phase, round, rounds, players, boom, chain, safe, board, endedAt } = state;
  const isFresh = useIsFresh(endedAt);
  const isRunning = phase === 'running';
  const isOver = phase === 'over';
  // Viewers without a visible name drop out here, before the length is checked; otherwise the line
  // could appear with nobody in it.
  const named = withNames(safe);
  return (
    <section {...root} className="pk-card tk" data-phase={phase} data-panel="own" data-glow-part="card">
      <header className="pk-head">
        <FittedText className="pk-title" text={translate('פצצה מתקתקת')} />
        {round > 0 && (
          <span className="pk-chip">
            {translate('סיבוב {0}/{1}', formatNumber(round), formatNumber(rounds))}
          </span>
        )}
        <span className="pk-chip">{translate('{0} משחקים', formatNumber(players))}</span>
      </header>
      {isOver ? (
        <PotatoBoard board={board} />
      ) : phase === 'boom' && boom ? (
        <Explosion key={boom.at} boom={boom} nextAt={state.nextAt} runs={!sample} stillAt={stillAt} />
      ) : (
        <InPlay state={state} runs={!sample} stillAt={stillAt} />
      )}
      {!isOver && chain.length > 1 && <PotatoChain chain={chain} />}
      {isRunning && named.length > 0 && (
        <p className="tk-safe">{translateRich('בטוחים עם מתנה: {0}', <NameList users={named} />)}</p>
      )}
      {isRunning && look.showHint && <PotatoHint state={state} />}
      {look.confetti && isOver && board.length > 0 && isFresh && (
        <PartyConfetti burst={`${id}-over`} colors={[look.accent, '#ffd34d', '#ffffff', '#ff3348']} />
      )}
    </section>
  );
});
