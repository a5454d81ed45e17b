/*
 * Shows the bingo card on the stream: the live state, or the demo in its place, becomes a scene,
 * and the board is drawn from it in a box of the widget's design size.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { bingoDemo } from '../demo';
import { bingoParty } from '../party';
import { BingoBoard } from './BingoBoard';

// Runs once, when the module is imported, not on each render.
loadPlayFonts('luckiest');

/** The bingo card that the whole audience fills. */
export default function Bingo(view: WidgetViewProps) {
  // Without a scene nothing is drawn at all.
  const scene = usePartyOverlay(bingoParty, view, view.games.play?.bingo, bingoDemo);
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <BingoBoard {...scene} />
      </FitBox>
    )
  );
}
