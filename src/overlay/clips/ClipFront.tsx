import type { ReactNode } from 'react';
import '@/overlay/text/FilledText.css';
import { useFittedText } from '@/overlay/text/useFittedText';
import './clips.css';

/** What stands before a clip. Its letters are multiplied by `--fit`, and so find room in every widget. */
export function ClipFront({ children }: { children: ReactNode }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div ref={place} className="clip-front">
      {children}
    </div>
  );
}
