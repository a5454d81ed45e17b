/*
 * Shows how to enter a giveaway and, once there are winners, their names instead. `GiveawayCard`
 * joins the winners' ids into a key that does two jobs: it remounts `Card` when the winners
 * change, and it tells whether confetti is due. `Card` then picks `Winners` or `Entry` and fits
 * the text to its room.
 */
import { Fragment, useState } from 'react';
import { translateRich } from '@/core/language/translator';
import type { GiveawayState } from '@/core/model/live/live';
import { captionText } from '@/core/model/text/format';
import { withSeams } from '@/core/model/text/longWords';
import { formatNumber } from '@/core/model/text/numbers';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { visibleName } from '@/core/model/viewers/username';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import '@/overlay/text/FilledText.css';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './giveaway.css';

/** How to take part in the giveaway, and then who has won it. */
export default function GiveawayCard({ widget, games: { giveaway }, preview }: WidgetViewProps) {
  // Winners of an earlier stream count as none, so a closed giveaway with only past winners shows
  // nothing outside a preview.
  const winners = giveaway.past ? [] : giveaway.winners;
  // They come up once more when others have won.
  const key = winners.map(({ id, name }) => id || name).join();
  // Whoever has won before the overlay was opened has been celebrated.
  const [known] = useState(key);
  // Stays below `useState`: the first key has to be remembered even while nothing is shown, or the
  // first winners to appear would pass for known ones.
  if (!giveaway.open && winners.length === 0 && !preview) return null;
  return (
    <Card
      key={key}
      title={captionText(widget.settings.title, 'הגרלה')}
      giveaway={giveaway}
      winners={winners}
      burst={preview || key === known ? '' : key}
    />
  );
}

const confettiColors = ['#ffd34d', '#ff5d8f', '#7cf3ff', '#ffffff'];

interface CardProps {
  title: string;
  giveaway: GiveawayState;
  winners: GiveawayState['winners'];
  /** Of confetti; empty for none. */
  burst: string;
}

/**
 * Mounted afresh for each new set of winners, which puts the `w-pop` element into the page anew.
 */
function Card({ title, giveaway, winners, burst }: CardProps) {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div className="gw" data-panel="own" data-glow-part="card">
      {/* Moves as a whole: while something moves in it, no text seems to fit. A title may have hundreds of letters. */}
      <div ref={place} className={winners.length > 0 ? 'gw-place w-pop' : 'gw-place'} data-meant="small">
        {title && (
          <b className="gw-title" dir="auto">
            {title}
          </b>
        )}
        {winners.length > 0 ? <Winners winners={winners} /> : <Entry {...giveaway} />}
      </div>
      {burst && <PartyConfetti burst={burst} colors={confettiColors} />}
    </div>
  );
}

/**
 * Each comma belongs to the name before it and each space stands between two names, as in "Dana,
 * Noa"; a single winner gets neither. Each name is isolated in its own direction, so that a Latin
 * name doesn't reorder a Hebrew sentence. A name with nothing visible is replaced by the word for
 * a viewer.
 */
const Winners = ({ winners }: Pick<GiveawayState, 'winners'>) => (
  <p className="gw-winners mo-sentence" dir="auto" data-alone={winners.length === 1 ? '' : undefined}>
    {translateRich(
      winners.length === 1 ? 'הזוכה: {0}' : 'הזוכים: {0}',
      winners.map(({ id, name }, index) => (
        <Fragment key={id || name}>
          {index > 0 && ' '}
          <span className="gw-winner">
            <bdi dir={firstStrongDirection(name)}>{withSeams(visibleName(name) || translate('צופה'))}</bdi>
            {index < winners.length - 1 && ','}
          </span>
        </Fragment>
      )),
    )}
  </p>
);

/**
 * Without a keyword, as in a preview before the first giveaway, `!join` stands in. The keyword is
 * set left to right, which keeps its exclamation mark in front within a Hebrew sentence.
 */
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
