/*
 * Draws the health bar from the live state, a preview sample or a running demo. The chosen state
 * becomes a share from 0 to 1, and the theme picks the look that draws it. The same share tells
 * where hits rise from, so they start at the end of the bar. Hits, figures and the knock-out
 * banner are laid over the look in that order.
 */
import type { ComponentType } from 'react';
import { captionText, colorOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useFontLoad } from '@/overlay/art';
import { MeterArt } from '@/overlay/meters/drawing/MeterArt';
import { MeterDrawing } from '@/overlay/meters/drawing/MeterDrawing';
import { MeterText } from '@/overlay/meters/drawing/MeterText';
import { useTimedProgress } from '@/overlay/meters/drawing/useTimedProgress';
import { meterGlow } from '@/overlay/meters/meterGlow';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { Floats } from './Floats';
import { HealthText } from './HealthText';
import { HeartsLook, heartsFloatAt } from './HeartsLook';
import { HudLook, hudFloatAt } from './HudLook';
import type { HealthLookProps } from './healthLook';
import { demoHealth, demoMs, healthRules, healthShare, isLow, previewHealth } from './rules';
import { ShieldLook, shieldFloatAt } from './ShieldLook';
import { type HealthBarThemeId, healthBarTheme } from './themes';
import './healthBar.css';

interface HealthLook {
  Look: ComponentType<HealthLookProps>;
  /**
   * Each look has its own geometry, so each works out for itself where a share ends.
   */
  floatAt: (share: number) => { x: number; y: number };
  text: { y: number; left: number; right: number };
}

/**
 * A theme without an entry here fails the type check. The text of `hud` and `shield` starts at 60
 * to clear their emblems, which reach to 54 and 50; `hearts` has its text below the hearts.
 */
const looks: Record<HealthBarThemeId, HealthLook> = {
  hud: { Look: HudLook, floatAt: hudFloatAt, text: { y: 14, left: 60, right: 312 } },
  hearts: { Look: HeartsLook, floatAt: heartsFloatAt, text: { y: 56, left: 12, right: 308 } },
  shield: { Look: ShieldLook, floatAt: shieldFloatAt, text: { y: 12, left: 60, right: 314 } },
};

/**
 * A little longer than the 2500 ms after which the engine refills the bar, so the banner still
 * stands when the health comes back.
 */
const knockoutMs = 2600;

/** The one health bar of the stream, which viewers wear down and heal. */
export default function HealthBarWidget(view: WidgetViewProps) {
  const { widget, games, preview, sample, demoAt = 0 } = view;
  const { settings } = widget;
  useFontLoad('russo');
  useFontLoad('bungee');
  const live = games.goals?.healthBar;
  const demo = useTimedProgress(view, demoMs);
  // The third argument changes when live data first arrives, so that going from no data to 3
  // earlier knock-outs isn't taken for a new one.
  const knockedOut = useRiseFlag(live?.knockouts ?? 0, knockoutMs, live ? 'live' : '');
  // A sample ignores the live bar, while a preview gives way to it as soon as there is one.
  const real = sample || (preview && !live) ? previewHealth(healthRules(settings).max) : live;
  // A running demo replaces any other state, measured against the live maximum, or 1000 without
  // one.
  const state = demo === null ? real : demoHealth(demo, live?.max ?? 1000, demoAt);
  const id = useDrawingId('hp');
  // This has to stay below all the hooks, since React needs them called in the same order on each
  // render.
  if (!state) return null;

  const look = healthBarTheme(settings);
  const { Look, floatAt, text } = looks[look.id];
  const glow = meterGlow(view.glow);
  const share = healthShare(state);
  const title = captionText(settings.title, 'חיים');
  const hp = Math.max(0, state.hp);
  // The banner stands as long as the bar is empty, in a demo too. After a refill it stays only
  // while `knockedOut` is set and no demo runs. Its key is the count of knock-outs, so the next
  // one mounts it anew and its animation starts over.
  return (
    <MeterArt
      size={designSizeOf(widget)}
      className={`mt-hp mt-hp-${look.id}`}
      label={`${title} ${formatNumber(hp)} / ${formatNumber(state.max)}`}
      data-low={isLow(share) ? '' : undefined}
      data-empty={share === 0 ? '' : undefined}
    >
      <Look
        id={id}
        share={share}
        color={colorOr(settings.color, look.glow.color)}
        glow={glow.k}
        glowColor={glow.color}
      />
      {/* Behind the figures: on a lively stream there is always one. */}
      {settings.showHits !== false && <Floats hits={state.hits} at={floatAt(share)} />}
      <MeterDrawing>
        <HealthText
          {...text}
          title={title}
          hp={hp}
          max={state.max}
          showValue={settings.showValue !== false}
        />
      </MeterDrawing>
      {(share === 0 || (knockedOut && demo === null)) && (
        <Knockout key={state.knockouts} text={captionText(settings.koText, 'K.O.')} />
      )}
    </MeterArt>
  );
}

const Knockout = ({ text }: { text: string }) => (
  <div className="mt-layer hp-ko">
    <MeterDrawing>
      <MeterText className="mt-bungee hp-ko-text" x={160} y={44} size={34} room={300}>
        {text}
      </MeterText>
    </MeterDrawing>
  </div>
);
