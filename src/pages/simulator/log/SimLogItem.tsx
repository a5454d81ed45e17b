/*
 * Renders one entry of the simulator's log: who sent what and when, followed by badges for what
 * was set off, or by reasons why nothing was. All of it is derived from the entry on every render,
 * and the component holds no state. Badges and reasons are decided separately, so one entry can
 * show both. Sending the event again is left to the caller, who also says through busy when that
 * is blocked.
 */
import { Button } from '@/core/kit/controls/Button';
import { EventIcon } from '@/core/kit/drawings/EventIcon';
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import type { EventOutcome } from '@/core/model/events/events';
import { collapseRepeats } from '@/core/model/events/eventText';
import { isolateFactor, isolatePlus } from '@/core/model/text/isolateLtr';
import { isolateText } from '@/core/model/text/textDirection';
import { timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { entryTitle, senderText } from './entryTexts';
import { hasFiredNothing, type SimulatorLogEntry } from './useSimulatorLog';

interface SimLogItemProps {
  entry: SimulatorLogEntry;
  busy: boolean;
  onAgain: () => void;
}

/** One event that was sent, and what it has set off or why it hasn't. */
export function SimLogItem({ entry, busy, onAgain }: SimLogItemProps) {
  const { at, body, result, reasons } = entry;
  // Counts automations, VIP entrances and games alone. An outcome with just an alert or points
  // still counts as nothing, so its badge appears together with the reasons below.
  const nothing = hasFiredNothing(result);
  const fired = firedBadges(result);
  // A chat message is its own title and sits in a bdi, so that its direction can't disturb the
  // text around it; entryTitle takes the other kinds.
  return (
    <li className="sim-entry" data-nothing={nothing ? '' : undefined}>
      <header>
        <EventIcon type={body.type} size={30} />
        <div>
          <strong className="cut">
            {body.type === 'chat' ? <bdi className="cut">{body.text}</bdi> : entryTitle(body)}
          </strong>
          <span className="muted small">{senderText(body)}</span>
        </div>
        <time className="dim small ltr tabular" dateTime={new Date(at).toISOString()}>
          {timeOfDay(at)}
        </time>
      </header>
      {fired.length > 0 && (
        <ul className="sim-fired" aria-label={translate('מה הופעל')}>
          {fired.map(({ icon, tone, text }) => (
            <li key={`${icon} ${text}`} className={`badge badge-${tone}`}>
              <Icon name={icon} size={12} />
              <bdi className="cut">{isolateFactor(text)}</bdi>
            </li>
          ))}
        </ul>
      )}
      {nothing && <Reasons alert={result.alert} reasons={reasons} />}
      <Button size="sm" variant="ghost" icon="replay" disabled={busy} onClick={onAgain}>
        {translate('שלח שוב')}
      </Button>
    </li>
  );
}

/**
 * The alert only changes the first sentence. Each reason serves as its own React key, so the list
 * must not hold the same text twice.
 */
function Reasons({ alert, reasons }: Pick<EventOutcome, 'alert'> & Pick<SimulatorLogEntry, 'reasons'>) {
  return (
    <div className="sim-reasons">
      <p>
        {alert
          ? translate('הוצגה התראה, אבל שום אוטומציה או כניסת VIP לא הופעלו.')
          : translate('שום דבר לא הופעל.')}
      </p>
      {reasons.length > 0 ? (
        <>
          <p>{translate('מה לבדוק:')}</p>
          <ul>
            {reasons.map(reason => (
              <li key={reason}>{reason}</li>
            ))}
          </ul>
        </>
      ) : (
        <p>
          {translate(
            'לא מצאנו סיבה ברורה. ייתכן שאוטומציה מתאימה עדיין בהמתנה מהפעלה קודמת, אז נסה שוב בעוד כמה שניות.',
          )}
        </p>
      )}
    </div>
  );
}

interface FiredBadge {
  icon: IconName;
  tone: string;
  text: string;
}

/**
 * Badges come in a fixed order: alert, VIP entrances, automations, games, points. Repeated names
 * are merged into one badge with a factor, so א, ב, א gives "א ×2" and "ב". That also keeps the
 * list keys, made of icon and text, apart.
 */
function firedBadges({ alert, vips, automations, games, points }: EventOutcome): FiredBadge[] {
  const badges: FiredBadge[] = [];
  const add = (icon: IconName, tone: string, text: string) => badges.push({ icon, tone, text });
  if (alert) add('bell', 'accent', translate('התראה על המסך'));
  // The name is isolated because it stands inside a translated sentence; the automation and game
  // names below make up a whole badge by themselves.
  for (const name of collapseRepeats(vips))
    add('star', 'violet', translate('כניסת VIP: {0}', isolateText(name)));
  for (const name of collapseRepeats(automations)) add('zap', 'accent', name);
  for (const name of collapseRepeats(games)) add('game', 'info', name);
  // Rounded to one decimal: 0.25 becomes 2.5, then 3, and is shown as 0.3. Zero points give no
  // badge.
  if (points > 0) {
    add('trophy', 'gold', isolatePlus(translate('+{0} נקודות', Math.round(points * 10) / 10)));
  }
  return badges;
}
