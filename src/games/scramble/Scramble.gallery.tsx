/*
 * Shows the scramble overlay in the gallery, once for each named theme, fed by the demo round.
 */
import { WordRounds } from '@/gallery/WordRounds';
import { scrambleDemo } from './demo';

export const Designs = () => (
  <WordRounds kind="scramble" themes={['cosmic', 'keys', 'tubes']} demo={scrambleDemo} />
);
