/*
 * Polls for activity on all streams and shows it as a running total, three counters and a window
 * of moving rows. An answer goes two ways: into `activity`, which the counters and the running
 * clock read, and into useTickerMotion, which gives back the rows to draw. The total and the list
 * are handed to that hook as refs. Each poll plans the next one only when it is done, so requests
 * don't overlap.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { isAway } from '@/core/desktop/desktop';
import { Card } from '@/core/kit/Card';
import { Icon } from '@/core/kit/drawings/Icon';
import type { PlatformActivity } from '@/core/model/live/platformActivity';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';
import { PlatformActivityRow } from './PlatformActivityRow';
import { useTickerMotion } from './useTickerMotion';
import './activity.css';

interface PlatformActivityTickerProps {
  load: () => Promise<PlatformActivity | null>;
}

/**
 * Counted from the arrival of an answer, not from the request.
 */
const nextMs = 15_000;
/** After a failure, and while nobody looks. */
const laterMs = 20_000;

/** What the program sets off on all streams at this moment; not there while that isn't known. */
export function PlatformActivityTicker({ load }: PlatformActivityTickerProps) {
  const [activity, setActivity] = useState<PlatformActivity | null>(null);
  const total = useRef<HTMLElement>(null);
  const list = useRef<HTMLOListElement>(null);
  const { rows, take, show } = useTickerMotion(total, list);
  // Off until there is something to show; after that it renews the age of the rows and the running
  // clock each second.
  const now = useNow(activity !== null, 1000);

  // A null takes the card away but doesn't reach the ticker, so its motion carries on from the
  // last real answer.
  const receive = useEffectEvent((answer: PlatformActivity | null) => {
    setActivity(answer);
    if (answer) take(answer);
  });
  // An effect event calls the `load` of the latest render, though the polling effect runs once. A
  // failed request becomes null, so an error can't end the polling.
  const ask = useEffectEvent(async () => {
    try {
      return await load();
    } catch {
      return null;
    }
  });

  useEffect(() => {
    // Needed besides clearTimeout: if the component goes while a request is under way, there is no
    // timer to clear yet. Without the flag, the late answer would start a new one.
    let gone = false;
    let timer: ReturnType<typeof setTimeout>;
    const poll = async () => {
      let waitMs = laterMs;
      // While the user is away nothing is requested and the old figures stay; the next look is
      // after laterMs.
      if (!isAway()) {
        const answer = await ask();
        if (gone) return;
        receive(answer);
        if (answer) waitMs = nextMs;
      }
      timer = setTimeout(poll, waitMs);
    };
    void poll();
    return () => {
      gone = true;
      clearTimeout(timer);
    };
  }, []);

  // The elements are new after a failure, and know nothing of the movement.
  useLayoutEffect(show);

  // Only after the hooks, which have to run on each render, also while there is nothing to show.
  if (!activity) return null;
  return (
    <Card>
      <div className="home-activity-head">
        <span className="home-activity-mark">
          <Icon name="zap" size={18} />
        </span>
        <h2>{translate('פעילות בפלטפורמה עכשיו')}</h2>
        <span className="badge badge-live">
          <span className="home-activity-dot own-colors" />
          {translate('חי')}
        </span>
      </div>
      <div className="home-activity-body">
        <div className="home-activity-figures">
          <div>
            <strong ref={total} className="home-activity-total ltr" />
            <p className="muted small">
              {translate('פעולות שהופעלו')} · {translate('סופרים כבר')}{' '}
              <span className="ltr tabular">{clockSince(now - activity.since)}</span>
            </p>
          </div>
          <dl className="home-activity-counters">
            <Counter label={translate('יוצרים פעילים')} value={activity.live} />
            <Counter label={translate('בשעה האחרונה')} value={activity.lastHour} />
            <Counter label={translate('ב-24 שעות')} value={activity.day} />
          </dl>
        </div>
        <div>
          <div className="home-activity-row home-activity-columns" aria-hidden="true">
            <span />
            <span>{translate('יוצר וצופה')}</span>
            <span>{translate('מה הופעל')}</span>
            <span />
            <span />
          </div>
          <div className="home-activity-window">
            {rows.length === 0 ? (
              <p className="muted small">{translate('מחכים לפעולה הבאה בשידורים…')}</p>
            ) : (
              <ol ref={list}>
                {rows.map(row => (
                  <PlatformActivityRow key={row.id} row={row} now={now} />
                ))}
              </ol>
            )}
          </div>
        </div>
      </div>
    </Card>
  );
}

function Counter({ label, value }: { label: string; value: number }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd className="ltr">{formatHe(Math.round(value))}</dd>
    </div>
  );
}

/** Hours, minutes and seconds, each with at least two digits; hours go on past a day. */
function clockSince(ms: number): string {
  // A start that lies ahead of this clock shows 00:00:00 instead of negative parts.
  const seconds = Math.max(0, Math.floor(ms / 1000));
  // Only minutes and seconds wrap at 60: 93,784 seconds give 26:03:04.
  return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map(part => String(part).padStart(2, '0'))
    .join(':');
}
