/*
 * Brings the live lists down to one viewer on show. Stats and settings give the candidates,
 * useTurn picks one of them by the clock, and ShowcaseTurn draws that one inside the FitBox.
 */
import { type CSSProperties, useMemo } from 'react';
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { readSettings } from '@/core/model/widgets/settingTable';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import { colorVars } from '@/overlay/art/colorVars';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sizeVars } from '@/overlay/looks/sizeVars';
import { sampleChatUser } from '@/overlay/text/sampleChatUser';
import { lookTransition, transitionMs } from '@/overlay/transitions/rules';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { type Candidate, candidatesOf } from './rules';
import { ShowcaseTurn } from './ShowcaseTurn';
import { showcaseSettings } from './settings';
import { showcaseColor, showcaseTheme } from './themes';
import { useTurn } from './useTurn';
import './viewerShowcase.css';

/** Puts one viewer at a time into the spotlight. */
export default function ViewerShowcaseWidget({ widget, stats, preview }: WidgetViewProps) {
  const { settings } = widget;
  const look = showcaseTheme(settings);
  const choice = lookTransition(settings, look);
  const { source, seconds } = readSettings(showcaseSettings, settings);
  // While the source is pinned, an empty handle gives no candidate.
  const handle = stringOr(settings.handle, '');
  const { topGifters, topLikers, chat } = stats;
  // useTurn compares candidates by identity. Without the memo a lone candidate would be a new
  // object on each render, and useTurn would set its state again and again.
  const candidates = useMemo(() => {
    const found = candidatesOf({ topGifters, topLikers, chat }, source, handle);
    return found.length === 0 && preview ? samples() : found;
  }, [topGifters, topLikers, chat, source, handle, preview]);
  // With 8 seconds and an exit of 300 ms, the viewer is shown for 7700 ms and leaves in the rest.
  const turn = useTurn(candidates, source, {
    periodMs: 1000 * seconds,
    exitMs: transitionMs(choice.out, choice.speed),
  });
  const size = useMemo(() => designSizeOf(widget), [widget]);
  // Comes after the last hook, because React needs the same hooks in each render.
  if (!turn) return null;
  // The key carries the turn, so each turn mounts a new ShowcaseTurn that enters afresh. The
  // user's id is added to it because a lone candidate stays at turn 0, and another one in that
  // place has to enter too.
  const { key, candidate, shown } = turn;
  const colors = colorVars(colorOr(settings.color, showcaseColor(look.id)));
  return (
    <FitBox size={size} whole={isLinkWidget(widget)}>
      <div className="vsh" data-theme={look.id} style={{ ...sizeVars(settings), ...colors } as CSSProperties}>
        <ShowcaseTurn key={`${key} ${candidate.user.id}`} {...{ candidate, shown, choice }} look={look.id} />
      </div>
    </FitBox>
  );
}

/**
 * Two of them, so that a preview without data takes turns as well.
 */
const samples = (): Candidate[] => [
  { user: sampleChatUser(0), why: translate('תומך/ת מוביל/ה') },
  { user: sampleChatUser(2), why: translate('פעיל/ה בצ׳אט') },
];
