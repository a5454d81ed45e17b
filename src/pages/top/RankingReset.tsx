/*
 * A button that resets one ranking of the current stream at the host, after a confirmation. The
 * question and the success message depend on which ranking it was given, while the rest of the
 * wording is shared.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { Ranking } from './cards';

/**
 * The texts sit in a function, so they are translated when words() is called in a render and not
 * while the module loads. The Record type makes the compiler demand both texts for every Ranking.
 */
const words = translatedOnce(
  (): Record<Ranking, { question: string; done: string }> => ({
    likes: {
      question: translate('לאפס את דירוג הלייקים של השידור?'),
      done: translate('דירוג הלייקים אופס'),
    },
    gifts: {
      question: translate('לאפס את דירוג התומכים של השידור?'),
      done: translate('דירוג התומכים אופס'),
    },
    shares: {
      question: translate('לאפס את דירוג המשתפים של השידור?'),
      done: translate('דירוג המשתפים אופס'),
    },
  }),
);

/** Lets a ranking of the stream begin anew; it asks first. */
export function RankingReset({ ranking }: { ranking: Ranking }) {
  const { question, done } = words()[ranking];
  const reset = async () => {
    // The viewers' points and the statistics stay as they are, and the dialog says so before the
    // user decides. A refusal ends here without a call or a message.
    const sure = await confirm({
      title: question,
      body: translate('הדירוג יתחיל מאפס. הנקודות של הצופים והסטטיסטיקה לא נפגעים.'),
      confirmLabel: translate('אפס'),
      danger: true,
    });
    if (sure)
      tellSaved(await api.resetHighlight(ranking), { done, failure: translate('האיפוס נכשל. נסה שוב.') });
  };
  return (
    <Button size="sm" variant="ghost" icon="refresh" onClick={() => void reset()}>
      {translate('אפס')}
    </Button>
  );
}
