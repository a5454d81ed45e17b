/*
 * Turns the names an event set off into a short row of badges, or into nothing when there are
 * none.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { FiredByEvent } from '@/core/model/events/events';
import { collapseRepeats } from '@/core/model/events/eventText';
import { isolateFactor } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';

const mostShown = 4;

/** What an event set off on the stream, entrances first. */
export function FiredBadges({ fired }: { fired: FiredByEvent | undefined }) {
  // Repeats are collapsed before the limit is applied, so they share a badge. One entrance and the
  // automations a, b, b, c, d, e make six badges: four are shown, and the last says +2.
  const badges = [
    ...collapseRepeats(fired?.vips ?? []).map(name => ({ name, icon: 'star', tone: 'violet' })),
    ...collapseRepeats(fired?.automations ?? []).map(name => ({ name, icon: 'zap', tone: 'accent' })),
  ];
  if (badges.length === 0) return null;
  return (
    <span className="home-fired" role="group" aria-label={translate('מה זה הפעיל')}>
      {badges.slice(0, mostShown).map(({ name, icon, tone }) => (
        <span key={`${tone} ${name}`} className={`badge badge-${tone}`}>
          <Icon name={icon} size={12} />
          <bdi className="cut">{isolateFactor(name)}</bdi>
        </span>
      ))}
      {badges.length > mostShown && <span className="badge ltr">+{badges.length - mostShown}</span>}
    </span>
  );
}
