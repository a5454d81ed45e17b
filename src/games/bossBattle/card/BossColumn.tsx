/*
 * Shows the streamer how the boss stands, above a row of buttons that act on it. The boss comes in
 * as a prop and is only read here; a click sends an operation to the host through
 * `useBossControls`. Four buttons take their operation and message from `bossControls`, which the
 * controls beside the widget share, while moving to the next wave is spelled out here.
 */
import { PlayerRows } from '@/core/games/PlayerRows';
import { Button } from '@/core/kit/controls/Button';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import { bossControls, useBossControls } from '../controls';
import type { BossState } from '../rules';
import './card.css';

interface BossColumnProps {
  /**
   * While undefined, a line of text takes the boss's place and the kill button is disabled; the
   * other buttons stay usable.
   */
  boss: BossState | undefined;
  /** What the form beside it calls the boss. */
  draftName: string;
}

/**
 * The host's view lists up to five fighters; the card has its own, shorter cut.
 */
const shownFighters = 3;

/** The card's live side: how the boss stands, and what the streamer can do to it. */
export function BossColumn({ boss, draftName }: BossColumnProps) {
  // One `busy` serves the whole row, so an operation under way shows on all the buttons.
  const { busy, run, order } = useBossControls();
  const { damage, kill, revive, reset } = bossControls();
  // An empty boss name falls back to the form's draft name, and then to a general word.
  return (
    <>
      {boss ? (
        <BossStanding boss={boss} name={boss.name || draftName || translate('הבוס')} />
      ) : (
        <p className="muted">{translate('הבוס יופיע כשהאפליקציה תעלה')}</p>
      )}
      <div className="row">
        <Button icon={damage.icon} busy={busy} onClick={() => order(damage)}>
          {translate('פגיעה של 500')}
        </Button>
        <Button
          icon={kill.icon}
          busy={busy}
          disabled={!boss || boss.ko || boss.cleared}
          onClick={() => order(kill)}
        >
          {translate('הבס עכשיו')}
        </Button>
        <Button icon={revive.icon} busy={busy} onClick={() => order(revive)}>
          {translate('החייה')}
        </Button>
        <Button busy={busy} onClick={() => void run('next', {}, translate('עבר לגל הבא'))}>
          {translate('לגל הבא')}
        </Button>
        <Button icon={reset.icon} busy={busy} onClick={() => order(reset)}>
          {translate('מגל 1')}
        </Button>
      </div>
    </>
  );
}

function BossStanding({ boss, name }: { boss: BossState; name: string }) {
  const { hp, maxHp, sessionDamage, top } = boss;
  // Without a `maxHp` the bar is full, which avoids dividing by zero. 1541 of 2600 gives 59. Below
  // half a percent the bar is empty although the boss still stands, so the exact HP is written
  // above it.
  const percent = maxHp > 0 ? Math.round((100 * hp) / maxHp) : 100;
  // With attackers hidden, the fighters arrive with empty names, and `PlayerRows` is given a word
  // to use for them.
  return (
    <>
      <div className="stack stack-sm">
        <div className="row row-between">
          <strong>
            <NameInSentence name={name} />
          </strong>
          <span className="tabular" dir="ltr">
            {formatHe(hp)} / {formatHe(maxHp)}
          </span>
        </div>
        <div className="boss-hp own-colors bar-track">
          <span style={{ width: `${percent}%` }} />
        </div>
        <p className="small muted">{translate('נזק בשידור הזה: {0}', formatHe(sessionDamage))}</p>
      </div>
      {top.length > 0 ? (
        <PlayerRows
          ranked
          faceSize={28}
          label={translate('הפוגעים המובילים בגל')}
          nameless={translate('מוסתר')}
          rows={top
            .slice(0, shownFighters)
            .map(fighter => ({ user: fighter, text: formatHe(fighter.damage) }))}
        />
      ) : (
        <p className="muted">{translate('מחכים למכה הראשונה…')}</p>
      )}
    </>
  );
}
