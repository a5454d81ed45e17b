import { type CSSProperties, useEffect, useMemo, useRef, useState } from 'react';
import { filterChat } from '@/core/model/chat/chatRules';
import type { LiveAlert } from '@/core/model/events/events';
import type { CountedGift } from '@/core/model/gifts/giftMerge';
import { loadFont } from '@/overlay/fonts';
import { useStable } from '@/overlay/stage/useStable';
import { useUnit } from '@/overlay/stage/useUnit';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { ChatLines } from './ChatLines';
import { PinnedMessage } from './PinnedMessage';
import { bigGiftsOf, chatEntries, chatFilterOptions } from './rules';
import { sampleChatLines, sampleTopGifters } from './samples';
import { type ChatTheme, chatLook } from './settings';
import { usePinnedMessage } from './usePinnedMessage';
import { usePinnedRoom } from './usePinnedRoom';
import './chat.css';

/** The newest messages of the live room, great gifts between them and a pinned message above. */
export default function ChatWidget({ widget, stats, preview, sample, feed, games }: WidgetViewProps) {
  const look = useMemo(() => chatLook(widget.settings), [widget.settings]);
  const { said, madeUp } = useSaid({ widget, stats, preview, sample });
  const gifts = useBigGifts(feed, look.bigCoins, stats.startedAt);
  const entries = useStable(chatEntries(said, gifts, look.lines));
  const pinned = usePinnedMessage({ own: look.pinned, stats, games, preview });
  useEffect(() => {
    // Before the first line: letters that change their font on screen are seen by everybody.
    void loadFont('assistant');
    void loadFont('rubik');
  }, []);
  if (entries.length === 0 && !pinned) return null;
  return (
    <ChatBox look={look} faint={madeUp && !pinned}>
      {pinned && <PinnedMessage {...pinned} />}
      <ChatLines entries={entries} look={look} />
    </ChatBox>
  );
}

type SaidInput = Pick<WidgetViewProps, 'widget' | 'stats' | 'preview' | 'sample'>;

/** The messages that the streamer wants to be seen, and whether they stand in for some that nobody has written. */
function useSaid({
  widget: { settings },
  stats: { chat, topGifters, streamer },
  preview,
  sample,
}: SaidInput) {
  const handle = streamer?.handle;
  const rules = useMemo(() => chatFilterOptions(settings, handle), [settings, handle]);
  const top = useStable(topGifters.slice(0, 3).map(({ user }) => user.id));
  const said = useMemo(
    () => filterChat(sample ? [] : chat, rules, user => top.indexOf(user.id) + 1),
    [sample, chat, rules, top],
  );
  const samples = useMemo(
    () =>
      filterChat(
        sampleChatLines(),
        { ...rules, hidden: [], words: [] },
        user => sampleTopGifters.indexOf(user.id) + 1,
      ),
    [rules],
  );
  const isEmpty = said.length === 0 && preview;
  return { said: isEmpty ? samples : said, madeUp: isEmpty && !sample };
}

/** Those of the stream before are forgotten with its messages: an overlay may stay open for days. */
function useBigGifts(feed: readonly LiveAlert[], leastCoins: number, stream: number): CountedGift[] {
  const [known, setKnown] = useState({ stream, gifts: [] as CountedGift[] });
  const earlier = known.stream === stream || known.stream === 0 ? known.gifts : [];
  const gifts = useStable(bigGiftsOf(feed, earlier, leastCoins));
  const changed =
    gifts.length !== known.gifts.length || gifts.some((gift, index) => gift !== known.gifts[index]);
  if (changed || known.stream !== stream) setKnown({ stream, gifts });
  return gifts;
}

/** Where all lines stand on one panel. A text alone has it only when the streamer wants one; see `looks.css`. */
const panels: Record<string, string> = { card: 'own', plain: '' };

interface ChatBoxProps {
  look: ChatTheme;
  faint: boolean;
  children: React.ReactNode;
}

/** So many short messages find room in a box of the usual size: the letters get a little smaller for them. */
const roomyLines = 5;

/** In frame units, with faces and gaps as `chat.css` has them. */
function heightOfLines({ design, size, lines }: ChatTheme): number {
  const padded = design === 'bubbles' || design === 'messenger';
  return Math.min(lines, roomyLines) * (size * 1.9 + (padded ? 14 : 4)) + (design === 'card' ? 16 : 0);
}

/** In heights of a letter: in a box that is smaller the letters get smaller, too. */
const least = { width: 6, height: 3.6 };

function ChatBox({ look, faint, children }: ChatBoxProps) {
  const { design, size, textColor } = look;
  const box = useRef<HTMLDivElement>(null);
  useUnit(box, { width: least.width * size, height: least.height * size }, '--ch-most');
  useUnit(box, { width: 1, height: heightOfLines(look) }, '--ch-roomy');
  usePinnedRoom(box, size);
  const style = { '--ch-size': size, ...(textColor && { '--ch-text': textColor }) } as CSSProperties;
  return (
    <div ref={box} className="ch" data-theme={design} data-faint={faint ? '' : undefined} style={style}>
      <div
        className="ch-panel"
        data-panel={panels[design]}
        data-glow-part={design === 'card' ? 'card' : undefined}
      >
        {children}
      </div>
    </div>
  );
}
