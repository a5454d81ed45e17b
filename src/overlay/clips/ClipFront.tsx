import type { ReactNode } from 'react';
import '@/overlay/text/FilledText.css';
import { useFittedText } from '@/overlay/text/useFittedText';
import './clips.css';

/**
 * What stands before a clip. Its letters are multiplied by `--fit`, and so find room in every widget: somewhat smaller on
 * one line before they take two, which would cover a face.
 */
export function ClipFront({ children }: { children: ReactNode }) {
  const place = useFittedText<HTMLDivElement>();
  return (
    // A text with far too many words fades out in the middle of a line.
    <div ref={place} className="clip-front" data-meant="sliced">
      {children}
    </div>
  );
}
