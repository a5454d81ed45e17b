/*
 * Lists the incoming events under a row of filters, and lets the reader hold the list still. A
 * pause keeps the feed array of that moment, and the rows and the filters' counts are then taken
 * from it instead of the live feed. New events go on arriving in the feed prop meanwhile, so
 * ending a pause needs no merging: dropping the copy brings them all in.
 */
import { Fragment, useRef, useState } from 'react';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { EmptyState } from '@/core/kit/EmptyState';
import type { FeedItem } from '@/core/model/events/events';
import { dayHeading, dayLabel } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { feedFilters } from './feedFilters';
import { LiveFeedRow } from './LiveFeedRow';
import './feed.css';

interface LiveFeedCardProps {
  /** The newest first. */
  feed: readonly FeedItem[];
  onTest: () => void;
  testBusy: boolean;
}

/** The list as it stood when it was stopped, so that nothing moves under the reader's eyes. */
interface Pause {
  /**
   * Decides how the pause ends: one made by scrolling ends on the way back to the top, while a
   * manual one lasts until the button is pressed.
   */
  reason: 'manual' | 'scroll';
  items: readonly FeedItem[];
}

/** Scrolled by more than the first, the reader has left the top; by less than the second, he is back. */
const leftTopPx = 24;
/**
 * The gap between the two limits keeps small movements near the top from switching the pause on
 * and off. At 24 px the list still runs, at 25 it stops, and it runs again at 2 or less.
 */
const backAtTopPx = 2;

export function LiveFeedCard({ feed, onTest, testBusy }: LiveFeedCardProps) {
  const [filterId, setFilterId] = useState('all');
  const [pause, setPause] = useState<Pause | null>(null);
  const list = useRef<HTMLOListElement>(null);

  const source = pause?.items ?? feed;
  // The id starts as all and is later set from this same array, so the search finds a filter as
  // long as the array keeps that entry.
  const filter = feedFilters.find(({ id }) => id === filterId)!;
  // When this comes out empty, the check below ends a scroll pause during drawing, and React draws
  // again at once. The pause is null by then, so it can't loop. A manual pause is left alone.
  const shown = source.filter(filter.matches);
  // Another filter has left no list that could be scrolled back.
  if (pause?.reason === 'scroll' && shown.length === 0) setPause(null);
  const newest = pause?.items[0]?.id;
  // Counted by id, not by length, so it holds even if old items leave the feed; it relies on newer
  // events having higher ids. With 3 at the top of the copy and 6 at the top of the feed, three
  // are waiting, whatever the filter.
  const waiting = newest === undefined ? 0 : feed.filter(({ id }) => id > newest).length;

  const resume = () => {
    setPause(null);
    // At once: on a smooth way up, the list would count as scrolled down and stop again.
    list.current?.scrollTo({ top: 0, behavior: 'instant' });
  };

  // Neither branch touches a manual pause, so scrolling about in a list stopped by hand doesn't
  // release it.
  const followScroll = () => {
    const top = list.current?.scrollTop ?? 0;
    if (!pause && top > leftTopPx) setPause({ reason: 'scroll', items: feed });
    else if (pause?.reason === 'scroll' && top <= backAtTopPx) setPause(null);
  };

  // A day heading goes above an item whose day differs from that of the row before it. The first
  // row is compared with the present moment, so today's events start without a heading.
  return (
    <Card
      className="home-feed"
      title={translate('מה קורה עכשיו')}
      description={
        pause ? (
          <span className="home-feed-paused">
            <Icon name="pause" size={14} />
            {translate('מושהה. אירועים חדשים מחכים למעלה.')}
          </span>
        ) : (
          translate('כל אירוע, ומה הוא הפעיל בשידור. אפשר להציג שוב התראה שפספסת.')
        )
      }
      actions={
        pause ? (
          <Button size="sm" icon="play" variant={waiting > 0 ? 'primary' : 'secondary'} onClick={resume}>
            {waiting > 0 ? translate('המשך · {0} חדשים', waiting) : translate('המשך')}
          </Button>
        ) : (
          <Button
            size="sm"
            icon="pause"
            disabled={feed.length === 0}
            onClick={() => setPause({ reason: 'manual', items: feed })}
          >
            {translate('השהה')}
          </Button>
        )
      }
    >
      <div className="home-filters" role="group" aria-label={translate('סינון לפי סוג')}>
        {feedFilters.map(({ id, label, matches }) => (
          <button
            key={id}
            type="button"
            className="chip"
            aria-pressed={id === filterId}
            onClick={() => setFilterId(id)}
          >
            {translate(label)}
            <span className="count">{source.filter(matches).length}</span>
          </button>
        ))}
      </div>
      {feed.length === 0 ? (
        <EmptyState
          icon="bell"
          title={translate('עוד אין אירועים')}
          action={
            <Button icon="gift" busy={testBusy} onClick={onTest}>
              {translate('שלח מתנת בדיקה')}
            </Button>
          }
        >
          {translate(
            'כשמישהו ישלח מתנה, יעקוב או יכתוב בצ׳אט, זה יופיע כאן עם מה שזה הפעיל. אפשר לבדוק עכשיו, בלי לעלות לשידור.',
          )}
        </EmptyState>
      ) : shown.length === 0 ? (
        <p className="muted home-feed-none">{translate('אין עדיין אירועים מהסוג הזה.')}</p>
      ) : (
        <ol
          ref={list}
          className="home-feed-list"
          aria-label={translate('אירועים אחרונים, החדש למעלה')}
          onScroll={followScroll}
        >
          {shown.map((item, place) => (
            <Fragment key={item.id}>
              {dayLabel(item.at) !== dayLabel(shown[place - 1]?.at ?? Date.now()) && (
                <li className="home-feed-day">{dayHeading(item.at)}</li>
              )}
              <LiveFeedRow item={item} />
            </Fragment>
          ))}
        </ol>
      )}
    </Card>
  );
}
