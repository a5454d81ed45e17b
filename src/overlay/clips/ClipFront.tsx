import type { ReactNode } from 'react';
import '@/overlay/text/FilledText.css';
import { useFittedText } from '@/overlay/text/useFittedText';
import './clips.css';

interface ClipFrontProps {
  /** There is no clip, and so no face that a second line would cover. */
  alone?: boolean;
  children: ReactNode;
}

/**
 * What stands before a clip. Its letters are multiplied by `--fit`, and so find room in every widget: somewhat smaller on
 * one line before they take two.
 */
export function ClipFront({ alone = false, children }: ClipFrontProps) {
  const place = useFittedText<HTMLDivElement>({ wraps: alone });
  return (
    // A text with far too many words fades out in the middle of a line.
    <div ref={place} className="clip-front" data-meant="sliced">
      {children}
    </div>
  );
}
