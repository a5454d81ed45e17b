/*
 * Puts the quiz's card together from the play state: a pill with the status, a preview with the
 * live controls, and the form for the next quiz. The form is there in every phase, so a new quiz
 * can be set up while one is running. Nothing is changed here; the live panel and the form get the
 * means to ask the host.
 */
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { useGameOp } from '@/core/games/useGameOp';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { PartyPreview } from '@/overlay/party/PartyPreview';
import { QuizForm } from './card/QuizForm';
import { QuizLivePanel } from './card/QuizLivePanel';
import type { QuizState } from './rules';

interface QuizSectionProps {
  data: AppData;
  quiz: QuizState | null | undefined;
}

/** The quiz's card on the games page. */
export default gameSection(({ play }) => ({ quiz: play?.quiz }), QuizSection);

function QuizSection({ data, quiz }: QuizSectionProps) {
  // Shared by the live panel and the form, so both send their requests through the same object.
  const game = useGameOp('quiz');
  return (
    <GameCard
      id="game-quiz"
      icon="help"
      title={translate('חידון')}
      description={translate(
        'שאלות עם ארבע תשובות. הצופים עונים בצ׳אט (A, B, C, D או 1 עד 4) ומקבלים נקודות על כל תשובה נכונה, ועוד בונוס על מהירות.',
      )}
      state={<QuizPill quiz={quiz} />}
      link="quiz"
      studio={<AddToStudioButton data={data} kind="quiz" what={translate('החידון')} />}
      live={
        <>
          <PartyPreview data={data} kind="quiz" state={quiz} />
          {quiz && quiz.phase !== 'idle' ? (
            <QuizLivePanel quiz={quiz} game={game} />
          ) : (
            <p className="muted">{translate('בחר חבילת שאלות והתחל.')}</p>
          )}
        </>
      }
      settingsTitle={translate('החידון הבא')}
      settings={<QuizForm quiz={quiz} hasPoints={data.points.enabled} game={game} />}
    />
  );
}

/**
 * No quiz at all and an idle one look the same. The final phase has to be sorted out before the
 * last return, which would still name a question; open, locked and revealed questions all count as
 * live there.
 */
function QuizPill({ quiz }: Pick<QuizSectionProps, 'quiz'>) {
  if (!quiz || quiz.phase === 'idle') return <StatusPill kind="idle">{translate('לא פעיל')}</StatusPill>;
  if (quiz.phase === 'final') return <StatusPill kind="ok">{translate('הסתיים')}</StatusPill>;
  // The index starts at 0: index 2 of 10 reads as question 3 of 10.
  return (
    <StatusPill kind="live">
      {translate('שאלה {0} מתוך {1}', formatHe(quiz.index + 1), formatHe(quiz.count))}
    </StatusPill>
  );
}
