import { memo } from 'react';
import { useFittedText } from '@/overlay/moments/useFittedText';
import '@/overlay/moments/FilledText.css';
import '@/overlay/moments/FittedName.css';

interface FittedProps {
  text: string;
  /** Gives its place a size, and its letters one that is multiplied by `--fit`. */
  className: string;
}

/** A text of the streamer's, as large as its place allows and never cut. Votes that come in don't touch it. */
export const Fitted = memo(function Fitted({ text, className }: FittedProps) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className={`mo-place ${className}`}>
      <span className="mo-sentence" dir="auto">
        {text}
      </span>
    </div>
  );
});
