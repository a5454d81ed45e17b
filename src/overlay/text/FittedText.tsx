import { memo } from 'react';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { StreamersWords } from './StreamersWords';
import { useFittedText } from './useFittedText';
import './FilledText.css';
import './FittedName.css';

interface FittedTextProps {
  text: string;
  /** Gives its place a size, and its letters one that is multiplied by `--fit`. */
  className: string;
}

/**
 * A text of the streamer's, as large as its place allows; it ends early only where nobody could read all of it. Drawing
 * other figures around it doesn't touch it.
 */
export const FittedText = memo(function FittedText({ text, className }: FittedTextProps) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className={`mo-place ${className}`}>
      <span className="mo-sentence" dir={firstStrongDirection(text)}>
        <StreamersWords text={text} />
      </span>
    </div>
  );
});
