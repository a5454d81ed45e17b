import { memo, useLayoutEffect, useRef } from 'react';
import { Card } from '@/core/kit/Card';
import { Avatar } from '@/core/kit/drawings/Avatar';
import type { ChatLine } from '@/core/model/live/stats';
import { formatHe } from '@/core/model/text/numbers';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';

interface HomeChatCardProps {
  /** Oldest first. */
  lines: readonly ChatLine[];
  /** All messages of the stream, also those that are no longer listed. */
  messages: number;
}

/** Within so much of the end, the list follows what comes. */
const nearEndPx = 24;

/** The stream's chat, in step with it unless the streamer has scrolled back to read. */
export const HomeChatCard = memo(({ lines, messages }: HomeChatCardProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  const follows = useRef(true);
  const lastId = lines.at(-1)?.id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the end moves with every new line
  useLayoutEffect(() => {
    if (scroller.current && follows.current) scroller.current.scrollTop = 0;
  }, [lastId]);

  return (
    <Card
      className="home-chat"
      title={translate('צ׳אט')}
      actions={<span className="badge">{translate('{0} הודעות', formatHe(messages))}</span>}
    >
      {lines.length === 0 ? (
        <p className="muted small">{translate('ההודעות מהשידור יופיעו כאן.')}</p>
      ) : (
        <div
          ref={scroller}
          // biome-ignore lint/a11y/noNoninteractiveTabindex: not every browser leads the keyboard to what scrolls
          tabIndex={0}
          className="home-chat-list"
          onScroll={({ currentTarget }) => {
            follows.current = -currentTarget.scrollTop < nearEndPx;
          }}
        >
          <ol aria-label={translate('הודעות אחרונות בצ׳אט')}>
            {lines.map(({ id, user, text }) => (
              <li key={id}>
                <Avatar src={user.avatar} name={user.name} size={24} />
                <p>
                  <bdi dir={firstStrongDirection(user.name)}>
                    <strong>{user.name}</strong>
                  </bdi>
                  &ensp;
                  <bdi dir={firstStrongDirection(text)}>{text}</bdi>
                </p>
              </li>
            ))}
          </ol>
        </div>
      )}
    </Card>
  );
});
