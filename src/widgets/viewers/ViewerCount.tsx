import { captionText } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate, wordAfter } from '@/core/model/text/translate';
import { fittingText } from '@/overlay/text/beginning';
import { lineWidth } from '@/overlay/text/lineWidth';
import { StreamersWords } from '@/overlay/text/StreamersWords';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './viewers.css';

export default function ViewerCount({ widget, stats }: WidgetViewProps) {
  const figure = formatNumber(stats.viewers);
  const own = captionText(widget.settings.title, 'צופים');
  // The usual title is a heading, and behind its figure many languages have another word.
  const title = own === translate('צופים') ? wordAfter(figure, translate('צופים¦unit')) : own;
  const place = useFittedText<HTMLDivElement>();
  return (
    <div className="w-card vc-card" data-glow-part="card">
      <div ref={place} className="vc-place">
        <div className="vc-line">
          <span className="vc-figure">
            <svg className="vc-eye" viewBox="0 0 24 24" aria-hidden="true" data-glow-part="art">
              <path d="M2 12s3.6-6.5 10-6.5S22 12 22 12s-3.6 6.5-10 6.5S2 12 2 12Z" />
              <circle cx="12" cy="12" r="3" />
            </svg>
            <b>{figure}</b>
          </span>{' '}
          {title && (
            <span className="mo-sentence vc-title" dir="auto">
              <StreamersWords text={fittingText(title, fitsInTwoLines)} />
            </span>
          )}
        </div>
      </div>
    </div>
  );
}

/** Of a title below the figure, in the size of its letters. */
const widest = 20;
/** With more lines the figure would have to get small. */
const fitsInTwoLines = (title: string) =>
  lineWidth(title, { fontFamily: 'Assistant', fontWeight: 700 }) <= widest;
