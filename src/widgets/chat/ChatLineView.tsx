/*
 * Draws one chat message from a line that has already passed the filter, so it decides looks
 * alone. The name's colour comes from `chatNameColor` and reaches the styles as variables,
 * together with a deeper shade of it. The design then settles which element carries the panel: the
 * bubble, the whole line, or neither.
 */
import { type CSSProperties, memo } from 'react';
import type { ShownChatLine } from '@/core/model/chat/chatRules';
import { mixColors } from '@/core/model/text/format';
import { colorVars } from '@/overlay/art/colorVars';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { SaidText } from '@/overlay/text/SaidText';
import { ChatBadge } from './ChatBadge';
import { chatNameColor } from './rules';
import type { ChatTheme } from './settings';

interface ChatLineViewProps {
  said: ShownChatLine;
  look: ChatTheme;
}

const usualNameColor = '#7ff0dc';

/** A message. Rich designs style it by its `data-tier`. */
export const ChatLineView = memo(function ChatLineView({ said, look }: ChatLineViewProps) {
  const {
    line: { user },
    text,
    badges,
    tier,
  } = said;
  // An emptied `nameColor` falls through to the usual one, as `||` takes over for an empty text
  // too. It then no longer equals `look.nameColor`, so its deep shade is mixed with black.
  const color = chatNameColor(said, look, look.nameColor || usualNameColor);
  const style = {
    ...colorVars(color),
    // On a light panel the streamer's own choice stays as it is.
    '--ch-deep': color === look.nameColor ? color : mixColors(color, '#000000', 0.55),
  } as CSSProperties;
  const surface = { 'data-panel': 'own', 'data-glow-part': 'card' };
  const inBubble = look.design === 'messenger';
  // For `card` and `plain` no line gets a surface of its own: `ChatBox` in the widget sets the
  // panel around all lines there. A new design lands here, with a panel on each line, unless it is
  // named.
  const onCard = !inBubble && look.design !== 'card' && look.design !== 'plain';
  return (
    <div className="ch-line" data-tier={look.rich ? tier : undefined} style={style} {...(onCard && surface)}>
      {look.faces && <Face user={user} className="ch-face" />}
      <div className="ch-bubble" {...(inBubble && surface)}>
        {/* What viewers write has addresses, and words without end. */}
        <div className="ch-words" data-meant="torn">
          <span className="ch-who" data-own-color="" data-many={badges.length > 2 ? '' : undefined}>
            {user.name && <NameLine name={user.name} className="ch-name" />}
            {look.badges && badges.map(badge => <ChatBadge key={badge.kind} badge={badge} />)}
          </span>
          <SaidText text={text} className="ch-text" />
        </div>
      </div>
    </div>
  );
});
