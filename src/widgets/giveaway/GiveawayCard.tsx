import { Fragment } from 'react';
import type { GiveawayState } from '@/core/model/live/live';
import { captionText, formatNumber } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { translateRich } from '@/core/translator';
import '@/overlay/moments/FilledText.css';
import { withSeams } from '@/overlay/moments/textParts';
import { useFittedText } from '@/overlay/moments/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './giveaway.css';

/** How to take part in the giveaway, and then who has won it. */
export default function GiveawayCard({ widget, games: { giveaway }, preview }: WidgetViewProps) {
  const hasNews = giveaway.open || (giveaway.winners.length > 0 && !giveaway.past);
  if (!hasNews && !preview) return null;
  return <Card title={captionText(widget.settings.title, 'הגרלה')} giveaway={giveaway} />;
}

function Card({ title, giveaway }: { title: string; giveaway: GiveawayState }) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div className="w-card gw" data-glow-part="card">
      <div ref={place} className="gw-place">
        {title && (
          <b className="gw-title" dir="auto">
            {title}
          </b>
        )}
        {giveaway.winners.length > 0 && !giveaway.past ? (
          <Winners winners={giveaway.winners} />
        ) : (
          <Entry {...giveaway} />
        )}
      </div>
    </div>
  );
}

/** They come up once more when others have won. */
const Winners = ({ winners }: Pick<GiveawayState, 'winners'>) => (
  <p
    key={winners.map(({ id, name }) => id || name).join()}
    className="gw-winners mo-sentence w-pop"
    dir="auto"
  >
    {translateRich(
      'הזוכים: {0}',
      winners.map(({ id, name }, index) => (
        <Fragment key={id || name}>
          {index > 0 && ' '}
          <span className="gw-winner">
            <bdi>{withSeams(name)}</bdi>
            {index < winners.length - 1 && ','}
          </span>
        </Fragment>
      )),
    )}
  </p>
);

const Entry = ({ keyword, entries }: Pick<GiveawayState, 'keyword' | 'entries'>) => (
  <>
    <p className="gw-how" dir="auto">
      {translateRich(
        'כתבו {0} בצ׳אט כדי להשתתף',
        <b key="keyword" dir="ltr">
          <bdi>{keyword || '!join'}</bdi>
        </b>,
      )}
    </p>
    <p className="gw-entries" dir="auto">
      {translate('{0} משתתפים', formatNumber(entries))}
    </p>
  </>
);
