/*
 * Turns the live game into a scene through usePartyOverlay and draws the card from it, fitted to
 * the widget's design size. Without a scene nothing is drawn. The demo is handed over along with
 * the real state, which may be missing.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { potatoDemo } from '../demo';
import { potatoParty } from '../party';
import { PotatoCard } from './PotatoCard';

loadPlayFonts('russo');

/** The ticking bomb, and through whose hands it goes. */
export default function Potato(view: WidgetViewProps) {
  const scene = usePartyOverlay(potatoParty, view, view.games.play?.hotPotato, potatoDemo);
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <PotatoCard {...scene} />
      </FitBox>
    )
  );
}
