/*
 * Draws the queue card: a header with the count, the current player, the first rows of the line, a
 * footer and, for a while, a banner for the latest ping. The ping drives two things at once, the
 * banner and the mark on the row of whoever has just come, and both end when its time is up. The
 * list it gets may be only the head of the queue, so its counts rest on the total.
 */
import { type CSSProperties, memo } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useReached } from '@/overlay/time/useReached';
import { pingMs, type QueueEntry, type QueueState } from '../rules';
import { PingBanner } from './PingBanner';
import { QueueHint } from './QueueHint';
import { QueueRow } from './QueueRow';
import './queue.css';

interface QueueBoardProps extends PartyScene<QueueState> {
  /**
   * How many rows to show at most; above mostLargeRows, names are also drawn with `even`.
   */
  rows: number;
  /** In frame units. */
  rowHeight: number;
  showNotes: boolean;
  /** The command leads elsewhere for now. */
  isBarred: boolean;
}

/** Of more of them, no name has letters to spare. */
const mostLargeRows = 8;

/**
 * Memoized, so it renders again only when a prop changes or useReached reports that the ping's
 * time is up. The keys of the current player and of the banner include a time, so the same viewer
 * called or pinged again mounts afresh and the entrance can play once more.
 */
export const QueueBoard = memo(function QueueBoard(props: QueueBoardProps) {
  const { state, look, root, rows, rowHeight, showNotes, isBarred } = props;
  const { open, entries, total, current, calledAt, setup } = state;
  // Without a ping the moment is 0, and the next line gives null whichever way this turns out.
  const isOver = useReached(state.ping ? state.ping.at + pingMs : 0);
  const ping = isOver ? null : state.ping;
  // Who only asked for the place was in line before, so no row is marked. A join or a boost marks
  // the viewer's row, if it is among those shown.
  const fresh = ping?.kind === 'where' ? undefined : ping?.user.id;
  const shown = entries.slice(0, rows);
  // Counts those beyond the head that was sent, too: with 2000 waiting and 5 shown, it is 1995.
  const more = total - shown.length;
  // A max of 0 is no limit, so it has to be checked before the comparison, which would otherwise
  // call an empty queue full.
  const mayJoin = !isBarred && (setup.max === 0 || total < setup.max);
  return (
    <section
      {...root}
      className="qu"
      style={{ ...root.style, '--row': rowHeight } as CSSProperties}
      data-panel="own"
      data-glow-part="card"
    >
      <header className="qu-head">
        <b>
          <TextLine whole text={translate('התור')} />
        </b>
        <span>
          <TextLine whole text={open ? translate('{0} בתור', formatNumber(total)) : translate('התור סגור')} />
        </span>
      </header>
      {current && (
        <div key={`${current.user.id} ${calledAt}`} className="qu-now" data-own-color="">
          <span className="qu-tag">{translate('עכשיו')}</span>
          <Face user={current.user} size={22} />
          <Who entry={current} showNotes={showNotes} />
        </div>
      )}
      {shown.length > 0 ? (
        <RankedRows rows={shown} keyOf={({ user }) => user.id} className="qu-rows">
          {(entry, index) => (
            <QueueRow place={index + 1} boosted={entry.boosted} fresh={entry.user.id === fresh}>
              <Face user={entry.user} size={rowHeight - 2} />
              <Who entry={entry} showNotes={showNotes} even={rows > mostLargeRows} />
            </QueueRow>
          )}
        </RankedRows>
      ) : (
        <p className="qu-empty">
          {open && !isBarred ? translate('התור ריק, היו הראשונים!') : translate('אין אף אחד בתור')}
        </p>
      )}
      <footer className="qu-foot">
        {more > 0 && <p className="qu-more">{translate('ועוד {0}', formatNumber(more))}</p>}
        {open && look.showHint && (mayJoin || setup.skipGift) && <QueueHint {...{ setup, mayJoin }} />}
      </footer>
      {ping && <PingBanner key={`${ping.user.id} ${ping.at}`} ping={ping} />}
    </section>
  );
});

interface WhoProps {
  entry: QueueEntry;
  showNotes: boolean;
  /** A long name ends sooner, in place of smaller letters. */
  even?: boolean;
}

/**
 * Shared by the current player and the rows; only the rows pass `even`. An empty note renders
 * nothing, so no blank line stands under the name.
 */
const Who = ({ entry: { user, note }, showNotes, even }: WhoProps) => (
  <span className="qu-who">
    <NameLine name={user.name} even={even} />
    {/* An aside: it gives way to the name, and where fifteen rows share the box it gets smaller than that. */}
    {showNotes && note && (
      <span className="qu-note" data-meant="short small">
        <TextLine text={note} />
      </span>
    )}
  </span>
);
