/*
 * Turns the widget's poll state into a scene and draws it in a box of the widget's design size.
 * The theme is settled first, as it decides which demo script goes along to usePartyOverlay.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { momentTheme } from '@/overlay/looks/registerThemes';
import type { DemoScript } from '@/overlay/party/demoScript';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { pollDemo } from '../demo';
import { pollParty } from '../party';
import type { PollState } from '../rules';
import { pollThemes } from '../themes';
import { PollBoard } from './PollBoard';

loadPlayFonts('orbitron', 'bebas', 'cinzel');

/**
 * The versus design splits its field between exactly two options; with the demo of three it would
 * fall back to rows.
 */
const demoOfTwo: DemoScript<PollState> = (elapsed, start) => pollDemo(elapsed, start, 2);
const demoOfThree: DemoScript<PollState> = (elapsed, start) => pollDemo(elapsed, start, 3);

/** The running poll or prediction, and how it came out. */
export default function Poll(view: WidgetViewProps) {
  const { settings } = view.widget;
  const { poll } = view.games.play ?? {};
  const isVersus = momentTheme(pollThemes(), settings.theme).id === 'versus';
  const script = isVersus ? demoOfTwo : demoOfThree;
  // Before a round its question would ask for votes that nobody counts.
  const scene = usePartyOverlay(pollParty, view, poll?.status === 'idle' ? null : poll, script);
  // No scene, nothing drawn. Percents are shown unless the setting is exactly false, so a setting
  // that is absent counts as on.
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <PollBoard {...scene} showPct={settings.showPercent !== false} />
      </FitBox>
    )
  );
}
