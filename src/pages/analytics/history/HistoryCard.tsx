/*
 * Shows the saved streams as totals, bars, a list and the details of one of them. The card holds
 * only the chosen id; the list belongs to the parent, and the bars and the list rows both change
 * that id. Deleting asks first, then calls the host, and on success has the parent fetch the list
 * again. Null sessions show a skeleton, an empty list shows an explanation.
 */
import { useState } from 'react';
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Icon } from '@/core/kit/drawings/Icon';
import { EmptyState } from '@/core/kit/EmptyState';
import { confirm } from '@/core/kit/windows/confirm';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { dayHeading, dayLabel, durationWords, timeOfDay } from '@/core/model/text/timeText';
import { translate, wordAfter } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { StatTile } from '../StatTile';
import { SessionBars } from './SessionBars';
import { SessionDetail } from './SessionDetail';

const hourMs = 3_600_000;
/**
 * Limits the bars only. With 20 sessions the 4 oldest have no bar, but they stay in the list and
 * count in the totals.
 */
const mostBars = 16;
/**
 * An end before the start counts as 0, so that one such session can't take time away from the
 * total.
 */
const lengthOf = ({ startedAt, endedAt }: StreamSession) => Math.max(0, endedAt - startedAt);

interface HistoryCardProps {
  /** Newest first; null until they are known. */
  sessions: StreamSession[] | null;
  /** Of the running stream, which is one of them. */
  startedAt: number;
  /**
   * Called after a successful deletion. The card doesn't remove the row itself, so the parent has
   * to supply a new list.
   */
  onChanged: () => void;
}

export function HistoryCard({ sessions, startedAt, onChanged }: HistoryCardProps) {
  // Null, or an id that is no longer in the list, stands for the newest session.
  const [chosenId, setChosenId] = useState<string | null>(null);
  const about = translate(
    'שידור נשמר אוטומטית ברגע שיש בו פעילות, גם מאירועי בדיקה. השידור הנוכחי מתעדכן כל 30 שניות.',
  );
  // Null means not loaded yet and must stay apart from an empty list, which would tell the user
  // that nothing was ever saved.
  if (!sessions) {
    return (
      <Card title={translate('כל השידורים')} description={about}>
        <div className="stack" aria-busy="true" role="status" aria-label={translate('טוען')}>
          <div className="skeleton" style={{ height: 64 }} />
          <div className="skeleton" style={{ height: 180 }} />
        </div>
      </Card>
    );
  }
  // Looked up on each render, so a reloaded list brings fresh figures for the same id. It is
  // undefined only when the list is empty, and that selects the empty state below.
  const chosen = sessions.find(({ id }) => id === chosenId) ?? sessions[0];
  // The running stream's session has its start time, written as a string, for an id. A numeric
  // comparison with startedAt would never match.
  const isCurrent = ({ id }: StreamSession) => id === String(startedAt);

  // Takes the session as an argument, so the one named in the question is the one deleted, even if
  // another is chosen while the question is open.
  const remove = async (session: StreamSession) => {
    const sure = await confirm({
      title: translate('למחוק את השידור מההיסטוריה?'),
      body: translate(
        'השידור של {0} בשעה {1} יימחק מהסטטיסטיקה. הנקודות של הצופים לא נפגעות.',
        dayLabel(session.startedAt),
        timeOfDay(session.startedAt, false),
      ),
      confirmLabel: translate('מחק'),
      danger: true,
    });
    // Nothing has been sent or changed up to here, so declining leaves all as it was.
    if (!sure) return;
    tellSaved(await api.deleteSession(session.id), {
      done: translate('השידור נמחק מההיסטוריה'),
      failure: translate('המחיקה נכשלה. נסה שוב.'),
      // Runs on success only; after a failure the choice and the list stay.
      whenDone() {
        // Lets go of the deleted id, so the details fall back to the newest session.
        setChosenId(null);
        onChanged();
      },
    });
  };

  // The bars get the newest 16 turned round to run from old to new. slice makes a copy first,
  // because reverse works in place and would otherwise reorder the parent's array.
  return (
    <Card title={translate('כל השידורים')} description={about}>
      {!chosen ? (
        <EmptyState icon="chart" title={translate('עוד אין שידורים שמורים')}>
          {translate(
            'אחרי השידור הראשון תראה כאן כמה מטבעות, לייקים ועוקבים הוא הביא, מי תמך הכי הרבה, ואיך כל שידור משתווה לקודמים.',
          )}
        </EmptyState>
      ) : (
        <>
          <Totals sessions={sessions} />
          {sessions.length > 1 && (
            <>
              <p className="muted small">
                {translate('מטבעות בכל שידור, מהישן לחדש. לחץ על עמודה כדי לפתוח את השידור.')}
              </p>
              <SessionBars
                streams={sessions.slice(0, mostBars).reverse()}
                chosen={chosen.id}
                onChoose={setChosenId}
              />
            </>
          )}
          <div className="columns history">
            <div className="stack">
              <h3>{translate('שידורים קודמים')}</h3>
              <div className="history-list">
                {sessions.map(session => (
                  <button
                    key={session.id}
                    type="button"
                    className="choice-row"
                    aria-pressed={session === chosen}
                    onClick={() => setChosenId(session.id)}
                  >
                    <span className="grow">
                      <span>
                        <strong>{dayHeading(session.startedAt)}</strong> ·{' '}
                        {timeOfDay(session.startedAt, false)}{' '}
                        {isCurrent(session) && (
                          <span className="badge badge-accent">{translate('עכשיו')}</span>
                        )}
                      </span>
                      <span className="muted small">
                        {durationWords(lengthOf(session))}
                        {session.username ? (
                          <>
                            {' · '}
                            <span className="ltr">@{session.username}</span>
                          </>
                        ) : (
                          translate(' · שידור בדיקה')
                        )}
                      </span>
                    </span>
                    <span className="history-coins">
                      <Icon name="coin" size={14} />
                      {compactNumber(session.coins)}
                    </span>
                  </button>
                ))}
              </div>
            </div>
            <SessionDetail stream={chosen} current={isCurrent(chosen)} onDelete={() => void remove(chosen)} />
          </div>
        </>
      )}
    </Card>
  );
}

/**
 * Needs at least one session: Math.max of none is -Infinity, which would show as the peak. The
 * card renders it only when a session is chosen, and that guarantees one.
 */
function Totals({ sessions }: { sessions: readonly StreamSession[] }) {
  const sum = (read: (session: StreamSession) => number) =>
    sessions.reduce((total, session) => total + read(session), 0);
  // Adds up the lengths of the streams, so the pauses between them don't count.
  const time = sum(lengthOf);
  // Kept unrounded for the hourly rate, which appears from a quarter of an hour on. Below that a
  // few coins would give a huge rate, and a total of 0 would divide by zero.
  const hours = time / hourMs;
  // Hours with one decimal from one hour on, else whole minutes: 90 minutes give 1.5 and 40
  // minutes give 40. The unit beside it is picked by the same test, so the two must change
  // together.
  const length = hours >= 1 ? hours.toFixed(1) : String(Math.round(time / 60_000));
  const coins = sum(session => session.coins);
  return (
    <div className="stat-tiles">
      <StatTile icon="video" label={translate('שידורים')} value={formatHe(sessions.length)} />
      <StatTile
        icon="clock"
        label={translate('זמן בשידור')}
        value={length}
        sub={wordAfter(length, hours >= 1 ? translate('שעות') : translate('דקות'))}
      />
      <StatTile
        icon="coin"
        label={translate('מטבעות')}
        value={compactNumber(coins)}
        sub={hours >= 0.25 ? translate('{0} לשעה', compactNumber(Math.round(coins / hours))) : undefined}
      />
      <StatTile
        icon="user"
        label={translate('עוקבים חדשים')}
        value={compactNumber(sum(session => session.follows))}
      />
      <StatTile
        icon="eye"
        label={translate('שיא צופים')}
        value={compactNumber(Math.max(...sessions.map(({ peakViewers }) => peakViewers)))}
      />
    </div>
  );
}
