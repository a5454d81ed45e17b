/*
 * Shows the live throne and the buttons that steer it. Everything drawn comes from the public
 * state in the throne prop, while the buttons send ops through useThroneOps. Two parts hold a
 * Clock that redraws them each second, so running reigns grow without a new state from the host.
 */
import { Clock } from '@/core/games/Clock';
import { PlayerRows } from '@/core/games/PlayerRows';
import { WinnerRow } from '@/core/games/WinnerRow';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { formatDurationShort } from '@/core/model/text/formatDurationShort';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { longestReign } from '../book';
import {
  isRoundOn,
  reignText,
  seatedViewer,
  type ThroneRules,
  type ThroneState,
  type ThroneViewer,
} from '../rules';
import { useThroneOps } from '../useThroneOps';

interface ThroneColumnProps {
  /**
   * May be undefined. The column then says the throne is free, leaves out the rivals and the
   * record, and still offers to start when there are rounds.
   */
  throne: ThroneState | undefined;
  /** As stored. */
  rules: ThroneRules;
  /** The throne is played in rounds, and stays so with the next save. */
  offersRounds: boolean;
}

/** The card's live side: who sits on the throne, and the rounds. */
export function ThroneColumn({ throne, rules, offersRounds }: ThroneColumnProps) {
  // One busy flag is shared by all the buttons here, so an op under way shows on each of them.
  const { busy, run, clear } = useThroneOps();
  const seated = throne ? seatedViewer(throne) : null;

  // Asks first because the reset op drops the king and everybody's totals. A round that is running
  // goes on with the same end.
  const askToClear = async () => {
    const agreed = await confirm({
      title: translate('לפנות את הכס?'),
      body: translate('המלך והסכומים של כולם יימחקו, והכס יחכה למתנה הראשונה.'),
      confirmLabel: translate('פנה'),
      danger: true,
    });
    if (agreed) await clear();
  };
  // Uses the stored round length, as the engine's start op does. An unsaved length in the form
  // would announce a time that the round does not get.
  const started = translate('הסבב התחיל ל-{0}', formatDurationShort(rules.roundSeconds));
  return (
    <>
      {throne && seated ? (
        <Seated throne={throne} viewer={seated} />
      ) : (
        <p className="muted">
          {throne?.phase === 'idle'
            ? translate('התחל סבב כדי לפתוח את הכס')
            : translate('הכס פנוי. המתנה הראשונה תופסת אותו')}
        </p>
      )}
      {throne && throne.court.length > 1 && (
        <PlayerRows
          ranked
          faceSize={28}
          label={translate('המתחרים על הכס')}
          rows={throne.court.slice(0, 4).map(viewer => ({ user: viewer, text: formatHe(viewer.coins) }))}
        />
      )}
      {throne && <LongestReign throne={throne} />}
      <div className="row">
        {offersRounds &&
          (throne && isRoundOn(throne) ? (
            <Button icon="stop" busy={busy} onClick={() => void run('end', {}, translate('הסבב הסתיים'))}>
              {translate('סיים עכשיו')}
            </Button>
          ) : (
            <Button variant="primary" icon="play" busy={busy} onClick={() => void run('start', {}, started)}>
              {throne?.phase === 'ended' ? translate('סבב חדש') : translate('התחל סבב')}
            </Button>
          ))}
        <Button icon="refresh" busy={busy} onClick={() => void askToClear()}>
          {translate('פנה את הכס')}
        </Button>
      </div>
    </>
  );
}

/**
 * The reign is the clock's now minus since. A since of 0 is left out, because the difference would
 * then count from 1970.
 */
function Seated({ throne: { phase, since }, viewer }: { throne: ThroneState; viewer: ThroneViewer }) {
  const hasWon = phase === 'ended';
  return (
    <WinnerRow
      crowned
      user={viewer}
      title={hasWon ? translate('ניצח בסבב') : translate('על הכס')}
      figure={translate('{0} מטבעות', formatHe(viewer.coins))}
    >
      {!hasWon && since > 0 && (
        <span className="small muted tabular">
          <Clock runs every={1000}>
            {now => translate('שולט {0}', reignText(now - since))}
          </Clock>
        </span>
      )}
    </WinnerRow>
  );
}

/**
 * Shows the record, counting the present reign while it lasts. With a stored record of 95 seconds
 * and a king of 120 seconds, the line shows the king's 120.
 */
function LongestReign({ throne: { phase, king, since, longest } }: { throne: ThroneState }) {
  // The king stays in the book after a round ends, and the engine has by then written his reign
  // into longest. Counting on from since would stretch it beyond the end of the round.
  const reigns = phase !== 'ended' && king !== null;
  return (
    <Clock runs={reigns} every={1000}>
      {now => {
        // Builds the part of the book that longestReign needs from the public state, where
        // crownedAt goes by the name since.
        const record = reigns ? longestReign({ king, crownedAt: since, longest }, now) : longest;
        // Nobody has reigned yet, so there is no line at all.
        if (!record) return null;
        return (
          <p className="small muted">
            {translate('השלטון הארוך: {0} · {1}', isolateText(record.name), reignText(record.ms))}
          </p>
        );
      }}
    </Clock>
  );
}
