/*
 * Draws the title in an element that useFittedText fits, with wrapping turned on.
 */
import { useFittedText } from '@/overlay/text/useFittedText';

export function TimerTitle({ text }: { text: string }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="tm-title">
      <span dir="auto">{text}</span>
    </div>
  );
}
