import { type CSSProperties, useLayoutEffect, useState } from 'react';
import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useRepeat } from '@/overlay/time/useRepeat';
import { shortName, stripCapacity } from '../rules';
import { GalleryGiftArt } from './GalleryGiftArt';
import { GalleryCountdown, GalleryCounter, GalleryTitle } from './GalleryHeadline';
import { GalleryRing } from './GalleryRing';
import type { GalleryView } from './galleryView';

interface GalleryStripProps {
  view: GalleryView;
  /** All gifts, in the order in which they pass by. */
  items: readonly GoalProgress[];
}

/** All gifts side by side, each with its ring. More than fit pass by, one after another. */
export function GalleryStrip({ view, items }: GalleryStripProps) {
  const { party, settings } = view;
  const count = items.length;
  const moves = count > stripCapacity;
  const { track, onSlid } = useSlides(count, settings.cycleMs, moves && !party);
  const won = party?.kind === 'gift' ? party.row.key : null;
  const shown = moves ? [...items, ...items] : items;
  return (
    <>
      <span className="gg-head">
        <GalleryTitle view={view} />
        <StripNews view={view} />
        <GalleryCounter view={view} />
      </span>
      <span
        className="gg-window"
        dir="ltr"
        data-moves={moves ? '' : undefined}
        style={{ '--capacity': stripCapacity } as CSSProperties}
      >
        <span
          className="gg-track"
          {...track}
          onTransitionEnd={event => event.target === event.currentTarget && onSlid()}
        >
          {shown.map((row, i) => (
            <StripItem key={`${row.key} ${i >= count}`} row={row} won={row.key === won} />
          ))}
        </span>
      </span>
    </>
  );
}

/** Moves on by one gift at a time. Behind the last one the first ones stand again, so that it can begin anew unseen. */
function useSlides(count: number, cycleMs: number, runs: boolean) {
  const [{ offset, jumps }, setSlide] = useState({ offset: 0, jumps: false });
  useRepeat(() => setSlide(slide => ({ offset: slide.offset + 1, jumps: false })), cycleMs, { active: runs });
  // Where nothing slides, as the viewer wants it calm, nothing tells that a slide has ended either.
  const place = offset % (count + 1);

  useLayoutEffect(() => {
    if (!jumps) return;
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setSlide(slide => ({ ...slide, jumps: false })));
    });
    return () => cancelAnimationFrame(frame);
  }, [jumps]);

  return {
    track: { 'data-jumps': jumps ? '' : undefined, style: { '--place': place } as CSSProperties },
    onSlid: () => place === count && setSlide({ offset: 0, jumps: true }),
  };
}

function StripItem({ row, won }: { row: GoalProgress; won: boolean }) {
  const { lit, sent, goal, gift, progress } = row;
  return (
    <span className="gg-item" data-lit={lit ? '' : undefined} data-won={won ? '' : undefined}>
      <span className="gg-stage">
        <GalleryRing progress={progress} />
        <GalleryGiftArt row={row} lit={lit} />
        <span className="gg-badge" data-own-color="">
          {lit ? '✓' : `${formatNumber(sent)}/${formatNumber(goal)}`}
        </span>
      </span>
      <TextLine className="gg-name" text={shortName(giftNameHe(gift), 18)} />
    </span>
  );
}

/** In the middle of the head: what has just happened, else how long the week still is. */
function StripNews({ view }: { view: GalleryView }) {
  const { party } = view;
  if (party?.kind === 'complete')
    return (
      <span className="gg-holder" data-own-color="">
        <span data-noglow="">🏆 </span>
        <TextLine text={translate('הגלריה הושלמה!')} />
      </span>
    );
  if (party?.kind !== 'gift' || !party.row.sponsor) return <GalleryCountdown view={view} />;
  const { sponsor, gift } = party.row;
  return (
    <span key={party.id} className="gg-holder" data-own-color="">
      <Face user={sponsor} className="gg-face" />
      <TextLine className="gg-did" text={translate('{0} הודלקה ע״י', isolateText(giftNameHe(gift)))} />
      <NameLine name={shortName(sponsor.name, 16)} />
    </span>
  );
}
