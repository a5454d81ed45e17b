import { type ComponentProps, useRef } from 'react';
import { useEmojiColors } from '@/overlay/stage/useEmojiColors';

/**
 * Words whose letters a design fills with a gradient, which its styles give as `--letters`; without one they are
 * plain. Emojis keep their colours, the glow surrounds the letters, and a colour that the streamer chose wins. They run
 * as they are written, whichever way the page does.
 */
export function GradientLetters(span: Omit<ComponentProps<'span'>, 'ref'>) {
  const letters = useRef<HTMLSpanElement>(null);
  useEmojiColors(letters, true);
  return <span dir="auto" {...span} ref={letters} data-letters="" />;
}
