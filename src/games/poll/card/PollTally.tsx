/*
 * Lists the options with their votes, share and bar, and lets the streamer name the result of a
 * prediction. In a vote the figures are votes; in a prediction they are points bet, with the
 * number of bettors beside them. Naming a result asks for confirmation and then sends the place of
 * the option, which the engine uses to share out the pot.
 */
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { votePercents } from '@/core/model/games/party/votePercents';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { streamersWords } from '@/overlay/text/textParts';
import type { PollState } from '../rules';

interface PollTallyProps {
  round: PollState;
  game: GameOpRunner;
}

/** How the options stand. In a prediction the streamer says here which one came true. */
export function PollTally({ round, game }: PollTallyProps) {
  const { status, mode, options, winner, pot, currency } = round;
  const isPrediction = mode === 'predict';
  // Open counts too: a result may be named without locking the bets first, and the engine accepts
  // it.
  const awaitsResult = isPrediction && (status === 'open' || status === 'locked');
  // In the order of the options, so percents[place] gives both the figure and the width of the
  // bar.
  const percents = votePercents(options.map(({ votes }) => votes));

  const resolve = async (place: number) => {
    // The place comes from mapping this same list, so the option exists. These voters are the
    // bettors on this option alone, not all of the round.
    const { label, voters } = options[place]!;
    const sure = await confirm({
      title: translate('"{0}" ניצח?', isolateText(label)),
      body:
        voters > 0
          ? translate('{0} {1} יתחלקו בין {2} הצופים שהימרו עליו.', formatHe(pot), currency, formatHe(voters))
          : translate('אף אחד לא הימר על זה, אז כל ההימורים יחזרו לצופים.'),
      confirmLabel: translate('כן, לחלק'),
    });
    // Pays out points, so it runs only after a yes.
    if (sure) await game.run('resolve', { winner: place }, translate('הנקודות חולקו'));
  };

  // winner is -1 when there is none, as after a tie, and then no row is marked. data-won is
  // present with an empty value or absent altogether.
  return (
    <ul className="poll-tally">
      {options.map(({ label, color, votes, voters }, place) => (
        <li key={place} data-won={status === 'resolved' && winner === place ? '' : undefined}>
          <div className="poll-tally-text">
            <i className="poll-swatch own-colors" style={{ background: color }} />
            <bdi className="grow">{streamersWords(label)}</bdi>
            <span className="small muted">
              {isPrediction
                ? translate('{0} נק׳ · {1}', formatHe(votes), formatHe(voters))
                : translate('{0} קולות', formatHe(votes))}
            </span>
            <b className="ltr tabular">{percents[place]}%</b>
            {awaitsResult && (
              <Button size="sm" icon="trophy" disabled={game.busy} onClick={() => void resolve(place)}>
                {translate('ניצח')}
              </Button>
            )}
          </div>
          <div className="poll-bar own-colors bar-track">
            <i style={{ width: `${percents[place]}%`, background: color }} />
          </div>
        </li>
      ))}
    </ul>
  );
}
