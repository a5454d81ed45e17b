/*
 * Draws a challenge on the overlay's own stage inside its card, with one widget and stats that
 * hold this challenge alone. The stage is mounted only while near is true, so cards elsewhere on a
 * long page don't each run one. A note explains when the link shows nothing on air.
 */
import { useMemo, useRef } from 'react';
import { initialLiveState } from '@/core/live/liveState';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { emptyLiveStats } from '@/core/model/live/stats';
import { translate } from '@/core/model/text/translate';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { useNearView } from '@/overlay/editing/useNearView';
import { Stage } from '@/overlay/stage/Stage';
import { useStable } from '@/overlay/stage/useStable';
import { challengeKey } from '../rules';
import { shownAnyway } from '../shownAnyway';
import type { GiftChallengeCardProps } from './GiftChallengeCard';

/**
 * Fixed values for the stage's other props, made once so that they are the same objects at every
 * render.
 */
const { games, music } = initialLiveState;
const unread = { games, music, wheelSegments: [], automations: [] };

/** The challenge as its link shows it now; faded while the link shows nothing. */
export function ChallengePreview({
  challenge: { id, enabled },
  view,
  links,
  client,
}: Pick<GiftChallengeCardProps, 'challenge' | 'view' | 'links' | 'client'>) {
  const box = useRef<HTMLDivElement>(null);
  const near = useNearView(box, { margin: '100px 0px', leaves: true });
  const widget = useStable(useMemo(() => linkWidget({ links }, challengeKey(id)), [links, id]));
  // A new array at each render would look like a change to the stage, so it is made anew only with
  // the widget.
  const widgets = useMemo(() => (widget ? [widget] : []), [widget]);
  const stats = useMemo(() => statsWith(view && shownAnyway(view)), [view]);
  const done = view?.done === true;
  // Being done goes first, so a challenge that is also switched off speaks of the reset. For an
  // enabled one that isn't done this is false: no note and no data-off.
  const note = done
    ? translate('הושלם והוסתר. איפוס יחזיר אותו לשידור.')
    : !enabled && translate('כבוי: הלינק לא מציג כלום בשידור.');
  return (
    <div ref={box} className="gch-stage canvas-bg" data-off={note ? '' : undefined}>
      {near && (
        <div className="gch-stage-frame" inert>
          <Stage
            {...unread}
            widgets={widgets}
            stats={stats}
            client={client}
            orientation="portrait"
            preview={false}
            fill
          />
        </div>
      )}
      {note && <p className="gch-stage-note">{note}</p>}
    </div>
  );
}

const statsWith = (view: GiftChallengeView | undefined) => ({
  ...emptyLiveStats,
  giftChallenges: view ? [view] : [],
});
