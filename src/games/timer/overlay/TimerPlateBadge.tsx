/*
 * Draws the plate for a change of time: who brought it, a gift's picture or else the trigger's
 * icon, the amount, and a count once it stands for more than one change. The amount is keyed by
 * its seconds, so a new sum mounts a new element and an equal one keeps the old.
 */
import { Face, Picture } from '@/overlay/art';
import { NameLine } from '@/overlay/text/NameLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import { formatTimeDelta } from '../rules';
import type { TimerPlate } from './plates';
import { TriggerIcon } from './TriggerIcon';

interface TimerPlateBadgeProps {
  plate: TimerPlate;
  showWho: boolean;
}

/** How much time was added or taken, and by whom. */
export function TimerPlateBadge({ plate, showWho }: TimerPlateBadgeProps) {
  const { seconds, count, user, trigger, image } = plate;
  // Hides face and name together, as both are drawn from this one value.
  const who = showWho ? user : undefined;
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="tm-news" data-kind={seconds > 0 ? 'gain' : 'loss'}>
      <div className="tm-plate" role="status" data-glow-part="card" data-own-color="">
        {who && <Face user={who} className="tm-face-of" />}
        {who?.name && <NameLine name={who.name} />}
        <Picture src={image} className="tm-gift" standIn={<TriggerIcon trigger={trigger} />} />
        <b key={seconds} className="tm-amount" dir="ltr">
          {formatTimeDelta(seconds)}
        </b>
        {count > 1 && (
          <span className="tm-count" dir="ltr">
            ×{count}
          </span>
        )}
      </div>
    </div>
  );
}
