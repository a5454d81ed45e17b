import type { CSSProperties } from 'react';
import { translate } from '@/core/model/text/translate';

interface LevelTextProps {
  level: number;
  /** On a background that isn't the streamer's. */
  ownColor?: boolean;
}

/** The new level in words. */
export function LevelText({ level, ownColor = false }: LevelTextProps) {
  const text = translate('רמה {0}', level);
  return (
    <b
      className="lu-level"
      data-own-color={ownColor ? '' : undefined}
      style={{ '--letters': text.length } as CSSProperties}
    >
      {text}
    </b>
  );
}
