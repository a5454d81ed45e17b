import { translate, translatedOnce } from '@/core/model/text/translate';
import { type QuizPack, quizDefaults } from '../rules';
import { earlierQuestions, generalQuestions } from './generalQuestions';

export interface Shelf {
  /** The streamer's own, and the built-in one as soon as it has been changed. */
  packs: readonly QuizPack[];
  /** The built-in pack was deleted. */
  withoutGeneral: boolean;
}

export const mostPacks = 50;

const generalId = quizDefaults.packId;

export const generalPack = translatedOnce(
  (): QuizPack => ({
    id: generalId,
    name: translate('ידע כללי'),
    questions: told(generalQuestions),
  }),
);

/** What the program itself has written into packs, now or earlier. */
export const packTexts = () => ({
  ...generalPack(),
  packName: generalPack().name,
  earlier: told(earlierQuestions),
});

const told = (questions: typeof generalQuestions): QuizPack['questions'] =>
  questions.map(([question, right, ...wrong]) => {
    // Any place that follows no pattern, and stays the same in all languages.
    const correct = question.length % 4;
    const answers = wrong.toSpliced(correct, 0, right).map(answer => translate(answer));
    return { q: translate(question), answers, correct };
  });

export const packsOn = ({ packs, withoutGeneral }: Shelf): readonly QuizPack[] =>
  withoutGeneral || packs.some(({ id }) => id === generalId) ? packs : [generalPack(), ...packs];

export const findPack = (shelf: Shelf, id: string): QuizPack | undefined =>
  packsOn(shelf).find(pack => pack.id === id);

/** A pack stays at its place. */
export function withPack(shelf: Shelf, pack: QuizPack): Shelf['packs'] {
  const { packs } = shelf;
  const place = packs.findIndex(({ id }) => id === pack.id);
  if (place >= 0) return packs.with(place, pack);
  return pack.id === generalId ? [pack, ...packs] : [...packs, pack];
}

export const withoutPack = ({ packs, withoutGeneral }: Shelf, id: string): Shelf => ({
  packs: packs.filter(pack => pack.id !== id),
  withoutGeneral: withoutGeneral || id === generalId,
});
