import { formatNumber } from '@/core/model/text/numbers';
import { useFittedText } from '@/overlay/text/useFittedText';

/** The count in figures, as large as its place allows. */
export function CountNumber({ value }: { value: number }) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className="xf-place">
      <b className="xf-number" dir="ltr">
        {formatNumber(value)}
      </b>
    </div>
  );
}
