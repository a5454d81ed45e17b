import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { watchSize } from '@/overlay/stage/watchSize';
import { BigGiftLine } from './BigGiftLine';
import { ChatLineView } from './ChatLineView';
import type { ChatEntry } from './rules';
import type { ChatTheme } from './settings';
import { useRisingLines } from './useRisingLines';

/** So many lines are drawn at first, and so many more at a time for as long as there is room. */
const drawnAtOnce = 4;

interface ChatLinesProps {
  /** The newest first: so the styles leave out whole lines at the top where there is no room for all. */
  entries: readonly ChatEntry[];
  look: ChatTheme;
}

export function ChatLines({ entries, look }: ChatLinesProps) {
  const [most, setMost] = useState(drawnAtOnce);
  const drawn = entries.slice(0, most);
  const lines = useRisingLines(drawn.map(({ key }) => key));
  const drawMore = useEffectEvent(() => {
    if (most < entries.length && hasRoom(lines.current!)) setMost(most + drawnAtOnce);
  });
  useLayoutEffect(() => drawMore());
  useLayoutEffect(() => watchSize(lines.current!, drawMore), [lines]);
  return (
    <div className="ch-window">
      <div ref={lines} className="ch-lines">
        {drawn.map(entry => (
          <div key={entry.key} className="ch-row">
            {'gift' in entry ? (
              <BigGiftLine alert={entry.gift} faces={look.faces} />
            ) : (
              <ChatLineView said={entry.said} look={look} />
            )}
          </div>
        ))}
      </div>
    </div>
  );
}

/** The styles put a line that has no room into another column. */
const hasRoom = ({ firstElementChild: newest, lastElementChild: oldest }: HTMLElement): boolean =>
  (newest as HTMLElement).offsetLeft === (oldest as HTMLElement).offsetLeft;
