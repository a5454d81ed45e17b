/*
 * Shows the figures of one stream: its time range, tiles, top gifters and, for a finished stream,
 * a delete button. It derives all of it from the given session and keeps no state, so choosing
 * another one simply renders it anew. The region is aria-live, so a screen reader hears the
 * change.
 */
import { Button } from '@/core/kit/controls/Button';
import { RankList } from '@/core/kit/RankList';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { dayHeading, dayLabel, durationWords, timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { StatTile } from '../StatTile';

interface SessionDetailProps {
  stream: StreamSession;
  /** The one that is running. */
  current: boolean;
  /**
   * Reachable only when current is false; the running stream gets a badge in place of the button,
   * and a note at the end. The question before deleting is the caller's part.
   */
  onDelete: () => void;
}

export function SessionDetail({ stream, current, onDelete }: SessionDetailProps) {
  const { startedAt, endedAt, username, coins, gifts } = stream;
  // An end before the start counts as no time at all, which also keeps the hours from going
  // negative.
  const length = Math.max(0, endedAt - startedAt);
  // Decides two things below. From 24 hours on the heading adds the day of the end, since two
  // times alone would hide it. From 0.25 hours on the coin tile shows a rate, as 900 coins in 1.5
  // hours give 600 an hour; a shorter stream shows its number of gifts, which also avoids dividing
  // by zero.
  const hours = length / 3_600_000;
  // A stream from 22:00 to 01:30 lasts 3.5 hours, so its heading shows just these two times,
  // although it ends on the next day.
  const from = timeOfDay(startedAt, false);
  const to = timeOfDay(endedAt, false);
  return (
    <div className="stack" aria-live="polite">
      <header className="analytics-head">
        <div className="grow">
          <h3>
            {dayHeading(startedAt)},{' '}
            {hours < 24 ? (
              <span className="ltr">{`${from}–${to}`}</span>
            ) : (
              `${from} – ${dayLabel(endedAt)}, ${to}`
            )}
          </h3>
          <p className="muted small">
            {durationWords(length)}
            {username ? (
              <>
                {' · '}
                <span className="ltr">@{username}</span>
              </>
            ) : (
              translate(' · אירועי בדיקה בלבד')
            )}
          </p>
        </div>
        {current ? (
          <span className="badge badge-accent">{translate('השידור הנוכחי')}</span>
        ) : (
          <Button size="sm" variant="danger" icon="trash" onClick={onDelete}>
            {translate('מחק')}
          </Button>
        )}
      </header>
      <div className="stat-tiles session-tiles">
        <StatTile
          icon="coin"
          label={translate('מטבעות')}
          value={compactNumber(coins)}
          sub={
            hours >= 0.25
              ? translate('{0} לשעה', compactNumber(Math.round(coins / hours)))
              : translate('{0} מתנות', formatHe(gifts))
          }
        />
        <StatTile icon="heart" label={translate('לייקים')} value={compactNumber(stream.likes)} />
        <StatTile icon="user" label={translate('עוקבים חדשים')} value={compactNumber(stream.follows)} />
        <StatTile icon="share" label={translate('שיתופים¦narrow')} value={compactNumber(stream.shares)} />
        <StatTile icon="chat" label={translate('הודעות')} value={compactNumber(stream.messages)} />
        <StatTile icon="eye" label={translate('שיא צופים')} value={compactNumber(stream.peakViewers)} />
      </div>
      <h4>{translate('טופ מתנות של השידור')}</h4>
      <RankList
        rows={stream.topGifters}
        unit={translate('מטבעות¦unit')}
        empty={translate('לא היו מתנות בשידור הזה.')}
      />
      {current && (
        <p className="muted small">
          {translate(
            'השידור הנוכחי לא נמחק מכאן. כדי להתחיל אותו מחדש, השתמש ב"התחל את השידור הנוכחי מאפס" למעלה.',
          )}
        </p>
      )}
    </div>
  );
}
