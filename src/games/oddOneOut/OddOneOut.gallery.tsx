/*
 * Shows the odd-one-out widget in the gallery in three themes, fed by the demo round.
 */
import { WordRounds } from '@/gallery/WordRounds';
import { oddOneOutDemo } from './demo';

export const Designs = () => (
  <WordRounds
    kind="oddOneOut"
    orientation="landscape"
    themes={['conveyor', 'board', 'clean']}
    demo={oddOneOutDemo}
  />
);
