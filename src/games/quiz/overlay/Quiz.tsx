import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { loadPlayFonts } from '@/overlay/party/loadPlayFonts';
import { usePartyOverlay } from '@/overlay/party/usePartyOverlay';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { quizDemo } from '../demo';
import { quizParty } from '../party';
import { QuizBoard } from './QuizBoard';

loadPlayFonts('cinzel', 'orbitron');

/** The question that the chat answers, who was right, and who leads in the end. */
export default function Quiz(view: WidgetViewProps) {
  const { quiz } = view.games.play ?? {};
  // Between two games there is nothing to show, also for a streamer who leaves the widget on the screen.
  const scene = usePartyOverlay(quizParty, view, quiz?.phase === 'idle' ? null : quiz, quizDemo);
  return (
    scene && (
      <FitBox size={designSizeOf(view.widget)}>
        <QuizBoard {...scene} showBoard={view.widget.settings.showBoard !== false} />
      </FitBox>
    )
  );
}
