/*
 * Joins the game to the widget: the shared hook turns the live state, or the demo, into a scene,
 * and the card draws it in a box of the widget's design size. Without a scene nothing is drawn.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { rocketDemo } from '../demo';
import { rocketParty } from '../party';
import { RocketCard } from './RocketCard';

// Runs once, when the module loads, and not with each drawing.
loadPlayFonts('orbitron', 'russo');

/** The rocket that climbs with the multiplier, and those who jump off it in time. */
export default function Rocket(view: WidgetViewProps) {
  // `play` may be missing from the live state, so the hook has to accept undefined here.
  const scene = usePartyOverlay(rocketParty, view, view.games.play?.rocketCrash, rocketDemo);
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <RocketCard {...scene} />
      </FitBox>
    )
  );
}
