import { BigGiftLine } from './BigGiftLine';
import { ChatLineView } from './ChatLineView';
import type { ChatEntry } from './rules';
import type { ChatTheme } from './settings';
import { useRisingLines } from './useRisingLines';

interface ChatLinesProps {
  /** The newest first: so the styles leave out whole lines at the top where there is no room for all. */
  entries: readonly ChatEntry[];
  look: ChatTheme;
}

export function ChatLines({ entries, look }: ChatLinesProps) {
  const lines = useRisingLines(entries.map(({ key }) => key));
  return (
    <div className="ch-window">
      <div ref={lines} className="ch-lines">
        {entries.map(entry => (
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
