/*
 * Shows the challenge's live state on its card: the total, the shared target if there is one, the
 * leaders or a hint, and the winner once it has ended. It keeps no state of its own and relies on
 * the order of top, whose first entry is taken as the winner.
 */
import { ViewerName } from '@/core/kit/ViewerName';
import { translateRich } from '@/core/language/translator';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import type { CoinChallengeState } from '../rules';
import './card.css';

/**
 * A board can have up to ten places, but the card lists only the first five.
 */
const shownPlayers = 5;

/** How the challenge stands: the coins of all, how far the shared target is, and the leaders. */
export function LiveBoard({ state }: { state: CoinChallengeState | undefined }) {
  // Without a state everything counts as zero and the board as empty, which leads to the hint that
  // it fills once the challenge starts. A target of 0 means none and hides the progress bar, so
  // coins are never divided by it.
  const { coins = 0, players = 0, target = 0, top = [], status } = state ?? {};
  // Until the status is 'ended' this is merely the leader; it also decides between the list and
  // the hint.
  const [winner] = top;
  return (
    <>
      <p className="coin-total">
        <strong className="tabular">{formatHe(coins)}</strong>
        <span className="muted">{translate('מטבעות מ-{0} משתתפים', formatHe(players))}</span>
      </p>
      {target > 0 && (
        <div className="stack stack-sm">
          <div className="row coin-goal">
            <span>{translate('יעד משותף')}</span>
            <span className="ltr tabular">
              {formatHe(coins)} / {formatHe(target)}
            </span>
          </div>
          <progress max={1} value={Math.min(1, coins / target)} aria-label={translate('יעד משותף')} />
        </div>
      )}
      {winner ? (
        <ol className="coin-top">
          {top.slice(0, shownPlayers).map(({ user, coins }, index) => (
            <li key={user.id}>
              <span className="muted tabular">{index + 1}</span>
              <ViewerName name={user.name} />
              <strong className="tabular">{formatHe(coins)}</strong>
            </li>
          ))}
        </ol>
      ) : (
        <p className="muted small">
          {status === 'running' ? translate('עוד אף אחד לא שלח מתנה') : translate('הלוח יתמלא כשהאתגר יתחיל')}
        </p>
      )}
      {status === 'ended' && winner && (
        <p role="status">
          <strong>
            {translateRich('הזוכה: {0}', <NameInSentence key="name" name={winner.user.name} />)}
          </strong>
        </p>
      )}
    </>
  );
}
