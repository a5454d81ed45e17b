/*
 * Lays the options out as cells in one or two rows, each with a level that rises with its share of
 * the votes. HexLook deals the places out to the rows, and HexCell looks everything else up by
 * place in the one view that all cells share.
 */
import { formatCompact } from '@/core/model/text/numbers';
import { Dotted } from '@/overlay/party/Dotted';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { FittedText } from '@/overlay/text/FittedText';
import { ClockBar } from './ClockBar';
import { OptionVotes } from './OptionVotes';
import { PollFooter } from './PollFooter';
import { PollHeader } from './PollHeader';
import { amountText, isWinner, optionMarks, type PollView } from './pollView';
import './hex.css';

const mostInRow = 3;

/** Cells of a honeycomb that fill up with votes. */
export function HexLook({ view }: { view: PollView }) {
  const count = view.s.options.length;
  const places = view.s.options.map((_, place) => place);
  // Up to three cells share one row. Beyond that the first row takes the larger half: five options
  // become 3 and 2, four become 2 and 2. With a single row the second slice is empty and has to be
  // filtered out, as row[0] is the key of its row.
  const first = count > mostInRow ? Math.ceil(count / 2) : count;
  const rows = [places.slice(0, first), places.slice(first)].filter(row => row.length > 0);
  return (
    <>
      <PollHeader view={view} />
      <ClockBar view={view} />
      {/* Beside five or six cells a long name has little room. */}
      <div className="pl-hive" data-rows={rows.length} data-meant={count > 4 ? 'small' : undefined}>
        {rows.map(row => (
          <div key={row[0]} className="pl-hive-row">
            {row.map(place => (
              <HexCell key={place} view={view} place={place} />
            ))}
          </div>
        ))}
      </div>
      <PollFooter view={view} />
    </>
  );
}

/**
 * The place has to be a valid index of s.options, which holds because HexLook makes its places
 * from that same list.
 */
function HexCell({ view, place }: { view: PollView; place: number }) {
  const { s, pct, share, showPct, predict } = view;
  const option = s.options[place]!;
  const won = isWinner(view, place);
  const amount = predict ? amountText(view, option) : '';
  // The level runs a little ahead of the share: 0.5 gives 0.55, which moves the liquid down by
  // 45%, and from about 0.91 the cell is full. A winner stands at 0.92 or higher, even with few
  // votes.
  const level = Math.max(won ? 0.92 : 0, Math.min(1, 1.1 * (share[place] ?? 0)));
  return (
    <div className="pl-hex-option" {...optionMarks(view, place)}>
      <div className="pl-hex" data-own-color="" data-glow-part="art">
        <i className="pl-liquid" style={{ transform: `translateY(${100 - 100 * level}%)` }} />
        <span className="pl-hex-votes">
          {won && <CrownIcon size={13} />}
          <b dir="ltr">{showPct ? `${pct[place]}%` : formatCompact(option.votes)}</b>
        </span>
      </div>
      <FittedText text={option.label} className="pl-hex-name" />
      <OptionVotes keyword={option.keyword} className="pl-hex-key">
        <Dotted>{amount}</Dotted>
      </OptionVotes>
    </div>
  );
}
