import { firstStrongDirection } from '@/core/model/text/textDirection';
import { useFittedText } from '@/overlay/text/useFittedText';

/** What a gift sets off, as large as the room that is left allows. */
export function FittedWhat({ what }: { what: string }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="as-place">
      <b className="as-what" dir={firstStrongDirection(what)}>
        {what}
      </b>
    </div>
  );
}
