/*
 * Turns the live gift challenges and the widget's settings into one tile, a rotator or a bar. The
 * settings become a look, the look a tile renderer, and every layout draws its tiles through that
 * renderer. Challenges are calmed first, then replaced by demos if a preview has none. With
 * nothing to draw, a preview gets a note and a stream gets nothing at all.
 */
import { type ReactNode, useMemo } from 'react';
import { barChallenges, type GiftChallengeView, pickChallenge } from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { ChallengeStrip } from './bar/ChallengeStrip';
import { GiftTubes } from './bar/GiftTubes';
import { LanesBoard } from './bar/LanesBoard';
import { tileRenderer } from './ChallengeItem';
import './giftCounter.css';
import { ChallengeRotator } from './rotator/ChallengeRotator';
import { demoChallenges } from './samples';
import { giftChallengeSettings, giftChallengeVars } from './settings';

const calmMs = 250;
/**
 * One lasting array, so that an absent list does not make the memo below run anew on each render.
 */
const none: readonly GiftChallengeView[] = [];

/** The streamer's gift challenges: one of them, all in turn, or all at once. */
export default function GiftChallengeWidget({
  widget: { settings },
  stats: { giftChallenges },
  preview,
  demoAt,
}: WidgetViewProps) {
  const look = useMemo(() => giftChallengeSettings(settings), [settings]);
  const vars = useMemo(() => giftChallengeVars(look), [look]);
  // Stays the same function while the settings do, and so hands the memoised tiles an unchanged
  // look.
  const render = useMemo(() => tileRenderer(look), [look]);
  // On a busy stream they change with every gift, more often than anybody could read them.
  const live = useCalm(giftChallenges, calmMs);
  const views = live?.length || !preview ? (live ?? none) : demoChallenges;
  const items = useMemo(() => barChallenges(views), [views]);

  function content(): ReactNode {
    if (look.mode === 'single') {
      const view = pickChallenge(views, look.challengeId, look.legacyGift);
      // The key mounts a fresh box when another challenge is picked, so nothing measured or played
      // for the last one carries over.
      if (view) return <FitBox key={view.id}>{render(view, { demoAt })}</FitBox>;
      return note(look.challengeId ? translate('האתגר כבוי או הושלם') : translate('אין אתגר פעיל'));
    }
    if (items.length === 0) return note(translate('אין אתגרים פעילים בשורה'));
    const shared = { items, look, render, demoAt };
    if (look.mode === 'rotator') return <ChallengeRotator {...shared} />;
    if (look.barStyle === 'lanes') return <LanesBoard {...shared} />;
    return look.barStyle === 'tubes' ? <GiftTubes {...shared} /> : <ChallengeStrip {...shared} />;
  }
  /** For the streamer alone. */
  const note = (text: string) => preview && <div className="gc-empty">{text}</div>;

  // Outside a preview note gives false, which ends here, before the root element is made.
  const shown = content();
  if (!shown) return null;
  return (
    <div
      className="gc-root"
      data-gc-theme={look.theme.id}
      data-gc-mode={look.mode}
      data-fill={look.barDir === 'auto' ? undefined : look.barDir}
      style={vars}
    >
      {shown}
    </div>
  );
}
