/*
 * Lists the latest events of the stream, one line each, in the order in which the feed delivers
 * them. The feed is first slowed down, then stripped of replays, reduced to names and texts, and
 * cut to the number of lines set. Without any lines, a preview shows samples and the stream shows
 * nothing.
 */
import type { LiveAlert } from '@/core/model/events/events';
import { clampNumber, numberOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { FitBox } from '@/overlay/fitting/FitBox';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './feed.css';

interface FeedLine {
  id: LiveAlert['id'];
  name: string;
  text: string;
}

/**
 * Their ids serve only as keys and can't clash with real ones, since samples and real lines are
 * never drawn together.
 */
const sampleLines = translatedOnce((): FeedLine[] => [
  { id: 1, name: translate('נועה'), text: translate('עקיבה חדשה') },
  { id: 2, name: translate('איתי'), text: translate('ורד ×5') },
  { id: 3, name: translate('דנה'), text: translate('שיתף/ה את השידור') },
]);

/** What comes more quickly than that comes together. */
const changeEveryMs = 600;

/** What has happened on the stream, the latest at the top. */
export default function EventFeedList({ widget, feed, preview }: WidgetViewProps) {
  // A missing setting and 0 both become 5; the result stays between 1 and 10.
  const count = clampNumber(numberOr(widget.settings.lines, 0) || 5, 5, 1, 10);
  // Replays are dropped before the list is cut, so they don't use up lines. The id goes along as
  // the key below, which keeps a line's element when newer ones push it down.
  const lines = useCalm(feed, changeEveryMs)
    .filter(({ replayed }) => !replayed)
    .map(({ id, user, text }): FeedLine => ({ id, name: user.name, text }));
  // Also true when the feed holds nothing but replays.
  const areSamples = lines.length === 0;
  if (areSamples && !preview) return null;
  return (
    <FitBox shrink minWidth={120}>
      <div className={`w-card fd ${areSamples ? 'fd-samples' : ''}`} data-glow-part="card">
        {(areSamples ? sampleLines() : lines).slice(0, count).map(({ id, name, text }) => (
          <div key={id} className="fd-line w-pop">
            <b className="fd-name">
              <NameLine name={name} />
            </b>
            <TextLine text={text} keep={12} className="fd-text" />
          </div>
        ))}
      </div>
    </FitBox>
  );
}
