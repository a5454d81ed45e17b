/*
 * Shows one gift at a time out of those that useHints finds, and passes on to the next after the
 * set number of seconds. The settings, the theme and the count sent so far are worked out here,
 * and GiftHintSlide only draws them. Its key holds the turn and the gift, so each change mounts a
 * new slide with fresh state.
 */
import { useMemo } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { readSettings } from '@/core/model/widgets/settingTable';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import { FitBox } from '@/overlay/fitting/FitBox';
import { sizeVars } from '@/overlay/looks/sizeVars';
import { useInTurn } from '@/overlay/time/useInTurn';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { GiftHintSlide } from './GiftHintSlide';
import { giftHintSettings } from './settings';
import { giftHintTheme } from './themes';
import { useHints } from './useHints';
import './giftHint.css';

/** What the counter of an editor shows before there is a stream. */
const sampleCount = 37;

/** Tells viewers which gift to send, and what it does. */
export default function GiftHint({ widget, stats, automations, preview }: WidgetViewProps) {
  const { settings } = widget;
  const { seconds, counters, value } = readSettings(giftHintSettings, settings);
  const hints = useHints(settings, automations, preview);
  // The setting is in seconds and the turn in milliseconds: 4 becomes 4000.
  const turn = useInTurn(hints.length, 1000 * seconds);
  const size = useMemo(() => designSizeOf(widget), [widget]);
  // With no hints this is undefined and nothing is drawn. The return must stay below the hooks.
  const hint = hints[turn];
  if (!hint) return null;
  // The sample stands in only for a missing count, in a preview with no stream started; a real 0
  // stays 0.
  const count = stats.giftCounts[hint.gift.toLowerCase()] ?? (preview && !stats.startedAt ? sampleCount : 0);
  return (
    <FitBox size={size} whole={isLinkWidget(widget)}>
      <div className="gh" data-theme={giftHintTheme(settings).id} style={sizeVars(settings)}>
        <GiftHintSlide
          key={`${turn} ${hint.gift}`}
          hint={hint}
          look={giftHintTheme(settings).id}
          count={counters ? count : null}
          value={value}
        />
      </div>
    </FitBox>
  );
}
