import { useFittedText } from '@/overlay/text/useFittedText';

/** Stands in place of the digits when the time is up. */
export function EndText({ text }: { text: string }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="tm-end">
      <b dir="auto">{text}</b>
    </div>
  );
}
