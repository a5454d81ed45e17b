/*
 * Writes how many followers are still missing to a target, together with the target itself, as a
 * line fitted to its place.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useFittedText } from '@/overlay/text/useFittedText';

interface MissingFollowersProps {
  value: number;
  target: number;
}

export function MissingFollowers({ value, target }: MissingFollowersProps) {
  const place = useFittedText<HTMLDivElement>();
  // 950 of 1000 leaves 50; a count beyond the target gives 0 and no negative number.
  const missing = Math.max(0, target - value);
  return (
    <div ref={place} className="xf-missing">
      <span dir="auto">{translate('עוד {0} עוקבים ל-{1}', formatNumber(missing), formatNumber(target))}</span>
    </div>
  );
}
