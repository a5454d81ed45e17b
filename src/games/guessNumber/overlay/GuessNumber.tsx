/*
 * Draws the guessing game's widget. The widget's sample mode picks one of two demo scripts,
 * `usePartyOverlay` gets that script along with the live state, and the scene it returns is spread
 * into the board inside a box of the widget's design size. While there is no scene, nothing is
 * drawn.
 */
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { DemoScript } from '@/overlay/party/demoScript';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { guessDemo } from '../demo';
import { guessParty } from '../party';
import type { GuessState } from '../rules';
import { GuessBoard } from './GuessBoard';

loadPlayFonts('orbitron', 'russo');

/**
 * Made once outside the component, so that renders in the same mode pass on the same function.
 */
const giftDemo: DemoScript<GuessState> = (elapsed, start) => guessDemo(elapsed, start, 'gift');
const chatDemo: DemoScript<GuessState> = (elapsed, start) => guessDemo(elapsed, start, 'chat');

/** The secret number, and how close the audience has come. */
export default function GuessNumber(view: WidgetViewProps) {
  // A sample mode that is unset, or anything but `gift`, gets the chat demo.
  const script = view.widget.settings.sampleMode === 'gift' ? giftDemo : chatDemo;
  const scene = usePartyOverlay(guessParty, view, view.games.play?.guessNumber, script);
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <GuessBoard {...scene} />
      </FitBox>
    )
  );
}
