/*
 * Puts the battle on the stream: usePartyOverlay gets the live state together with the sample and
 * gives the scene, which the card draws inside a box of the widget's design size. Without a scene
 * nothing is drawn.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { royaleDemo } from '../demo';
import { royaleParty } from '../party';
import { RoyaleCard } from './RoyaleCard';

// Runs once when the module loads, ahead of the first render.
loadPlayFonts('russo');

/** The arena, around which the storm closes until one is left. */
export default function Royale(view: WidgetViewProps) {
  const scene = usePartyOverlay(royaleParty, view, view.games.play?.battleRoyale, royaleDemo);
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <RoyaleCard {...scene} />
      </FitBox>
    )
  );
}
